// Pictures that users have sent; they are served as they came for as long as the stand-in runs.
import { randomUUID } from 'node:crypto'
import { Refusal } from './params'

const MOST_BYTES = 5 * 1024 * 1024

const uploads = new Map<string, Blob>()

/** Keeps a picture, and returns the path at which it is served. */
export function keepUpload(file: unknown): string {
  if (!(file instanceof Blob)) throw new Refusal(400, '缺少参数：file')
  const [, ending] = file.type.match(/^image\/(jpeg|png|gif)$/) ?? []
  if (!ending) throw new Refusal(400, '不支持的图片格式')
  if (file.size > MOST_BYTES) throw new Refusal(400, '图片过大')
  const path = `static/upload/${randomUUID()}.${ending}`
  uploads.set(path, file)
  return path
}

export const uploadAt = (path: string) => uploads.get(path)
