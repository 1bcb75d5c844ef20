// The codes by which the directory lists its DApps, and under which a new one is submitted.
import type { Choice } from '@/components/controls/choice'

export const choices = (...pairs: [value: string, text: string][]): Choice[] => pairs.map(([value, text]) => ({ value, text }))

export const platforms = choices(
  ['ethereum', 'ETH-以太坊'], ['eos', 'EOS-柚子'], ['neo', 'NEO-小蚁'], ['qtum', 'Qtum-量子链'],
  ['nebulas', 'Nas-星云链'], ['steem', 'Steem-斯蒂姆'], ['ethereum-classic', 'ETC-以太经典'], ['tron', 'TRX-波场'],
)
