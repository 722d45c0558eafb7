/** Turns the file of a picture into what can be drawn. */
import type { LoadedPicture } from '../environment.ts'

export async function decode(file: Blob): Promise<LoadedPicture> {
  const bitmap = await decodeAsBitmap(file)
  if (bitmap) return { image: bitmap, isPremultiplied: true }
  // Fallback for Safari before version 14, which cannot read WebP.
  const image = await decodeAsElement(file).catch(async () => {
    const { readWebp } = await import('./webp/readWebp.ts')
    const { bytes, width, height } = readWebp(new Uint8Array(await file.arrayBuffer()))
    return new ImageData(bytes, width, height)
  })
  return { image, isPremultiplied: false }
}

async function decodeAsBitmap(file: Blob) {
  // Missing in Safari before version 15.
  if (typeof createImageBitmap === 'undefined') return undefined
  try {
    return await createImageBitmap(file, { premultiplyAlpha: 'premultiply' })
  } catch (error) {
    // Firefox before version 93 throws a TypeError if any options are given. A damaged picture causes another kind of error.
    if (error instanceof TypeError) return undefined
    throw error
  }
}

function decodeAsElement(file: Blob) {
  const image = new Image()
  const address = URL.createObjectURL(file)
  const coming = new Promise<HTMLImageElement>((done, fail) => {
    // Some browsers report a picture that they cannot read as loaded, but without a width.
    image.onload = () => (image.width > 0 ? done(image) : fail())
    image.onerror = fail
    image.src = address
  })
  return coming.finally(() => URL.revokeObjectURL(address))
}
