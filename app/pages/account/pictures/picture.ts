/** What a chosen picture must keep to; whatever isn't told is free. */
export interface PictureLimits {
  /** What the file's name must match; another has the wrong type. */
  name?: RegExp
  bytes?: number
  /** Content types, as "image/png". */
  types?: readonly string[]
  /** Most pixels of either side. With it, a file that is no picture has the wrong type. */
  pixels?: number
}

/** The first limit that a file breaks; they are tested in this order. */
export type PictureFault = 'bytes' | 'type' | 'width' | 'height'

export interface Picture {
  file: File
  /** The whole file as a data address. */
  address: string
}

export async function readPicture(file: File, { name, bytes = Infinity, types, pixels }: PictureLimits): Promise<Picture | PictureFault> {
  if (name && !name.test(file.name)) return 'type'
  if (file.size > bytes) return 'bytes'
  if (types && !types.includes(file.type)) return 'type'
  try {
    const address = await addressOf(file)
    return (pixels && await oversize(address, pixels)) || { file, address }
  } catch {
    return 'type'
  }
}

const addressOf = (file: File) => new Promise<string>((resolve, reject) => {
  const reader = Object.assign(new FileReader(), { onload: () => resolve(String(reader.result)), onerror: reject })
  reader.readAsDataURL(file)
})

async function oversize(src: string, pixels: number): Promise<PictureFault | undefined> {
  const image = Object.assign(new Image(), { src })
  await image.decode()
  if (image.naturalWidth > pixels) return 'width'
  return image.naturalHeight > pixels ? 'height' : undefined
}
