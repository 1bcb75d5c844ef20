let answer: 0 | 1 | undefined

/** 1 when this browser can draw WebP pictures, else 0. Tried once. */
export function $checkWebp(): 0 | 1 {
  return answer ??= drawsWebp() ? 1 : 0
}

function drawsWebp(): boolean {
  try {
    return document.createElement('canvas').toDataURL('image/webp').startsWith('data:image/webp')
  } catch {
    return false
  }
}
