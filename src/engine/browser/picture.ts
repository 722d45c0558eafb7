/** Turns the file of a picture into what can be drawn. */
import type { LoadedPicture } from '../page.ts'

export async function decode(file: Blob): Promise<LoadedPicture> {
  const bitmap = await decodeAsBitmap(file)
  if (bitmap) return { image: bitmap, isPremultiplied: true }
  // Safari shows WebP from version 14 on.
  const image = await decodeAsElement(file).catch(async () => {
    const { readWebp } = await import('./webp.ts')
    const { bytes, width, height } = readWebp(new Uint8Array(await file.arrayBuffer()))
    return new ImageData(bytes, width, height)
  })
  return { image, isPremultiplied: false }
}

async function decodeAsBitmap(file: Blob) {
  // Safari knows it from version 15 on.
  if (typeof createImageBitmap === 'undefined') return undefined
  try {
    return await createImageBitmap(file, { premultiplyAlpha: 'premultiply' })
  } catch (error) {
    // Firefox before version 93 hears no wishes; a damaged picture is another kind of error.
    if (error instanceof TypeError) return undefined
    throw error
  }
}

function decodeAsElement(file: Blob) {
  const image = new Image()
  const address = URL.createObjectURL(file)
  const coming = new Promise<HTMLImageElement>((done, fail) => {
    // Some load what they cannot read, and show nothing.
    image.onload = () => (image.width > 0 ? done(image) : fail())
    image.onerror = fail
    image.src = address
  })
  return coming.finally(() => URL.revokeObjectURL(address))
}
