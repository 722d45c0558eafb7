/** Turns the file of a picture into what can be drawn. */
import type { LoadedPicture } from '../page.ts'

export async function decode(file: Blob): Promise<LoadedPicture> {
  if (typeof createImageBitmap !== 'undefined') {
    return { image: await createImageBitmap(file, { premultiplyAlpha: 'premultiply' }), isPremultiplied: true }
  }
  // Safari before version 15, which shows WebP from version 14 on.
  const image = await decodeAsElement(file).catch(async () => {
    const { readWebp } = await import('./webp.ts')
    const { bytes, width, height } = readWebp(new Uint8Array(await file.arrayBuffer()))
    return new ImageData(bytes, width, height)
  })
  return { image, isPremultiplied: false }
}

async function decodeAsElement(file: Blob) {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await image.decode()
    return image
  } finally {
    URL.revokeObjectURL(image.src)
  }
}
