// What an outside firm thinks of a coin. It reads its parameters from the query, although it is asked by POST.
import type { List } from './envelope'

/** Scores go from 0 to 100. */
interface RatingLevel {
  /** The grade, in the letters A to D. */
  levelResult?: string
  /** The outlook; a coin without one isn't rated. */
  anticipation?: string
  /** Address of the report. */
  pdfUrl?: string
  teamScore?: number
  subjectScore?: number
  ecologyScore?: number
}

export interface ScoreHistory {
  score?: number
  /** Per cent. */
  changed?: number
  /** Days are in milliseconds. */
  ecologyHistory?: List<{ updateDay: number, ecologyScore?: number }>
}

/** The firm's code of success is 30. */
interface OfFirm<Data> { data: Data, body: { code: number, data: Data | null } }

export interface Rating {
  selectLevelInfo: OfFirm<{ levelInfo?: RatingLevel | null }>
  selectEcologyScoreHistory: OfFirm<ScoreHistory>
}
