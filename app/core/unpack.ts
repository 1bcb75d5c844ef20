import { Decompress, decompressSync } from 'fflate'

const room = new Uint8Array(65_536)

/** Bytes that are unpacked at a time: they can't become more than a thousand times as many. */
const BITE = 4096
/** No push is as large as this. */
const MOST = 4 * 1024 * 1024

/** Unpacks into the same room each time: a new one for every frame costs more than all the rest. */
export function unpack(frame: Uint8Array): Uint8Array {
  if (frame.length > BITE) return unpackInBites(frame)
  const unpacked = decompressSync(frame, { out: room })
  return unpacked.length < room.length ? unpacked : decompressSync(frame)
}

/** Stops as soon as more comes out than a push can hold: unpacking a gigabyte would stop the window for seconds. */
function unpackInBites(frame: Uint8Array): Uint8Array {
  const unpacked = new Uint8Array(MOST)
  let size = 0
  const unpacker = new Decompress((part) => {
    if (size + part.length > MOST) throw new RangeError('The frame is too large')
    unpacked.set(part, size)
    size += part.length
  })
  for (let at = 0; at < frame.length; at += BITE) unpacker.push(frame.subarray(at, at + BITE), at + BITE >= frame.length)
  return unpacked.subarray(0, size)
}
