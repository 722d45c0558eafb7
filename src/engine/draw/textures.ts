/** Pictures as textures: each from a file of its own, small ones that are always needed from one common sheet. */
import { ImageSource, Rectangle, Texture } from 'pixi.js'
import { addresses, insist, pictures } from '../resources.ts'

interface Sheet {
  frames: Record<string, { frame: { x: number; y: number; w: number; h: number } }>
  meta: { image: string }
}

async function fetchFile(address: string) {
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  return answer
}

async function fetchTexture(address: string) {
  const file = await (await fetchFile(address)).blob()
  const resource = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' })
  return new Texture({ source: new ImageSource({ resource, alphaMode: 'premultiplied-alpha' }) })
}

async function fetchSheet(address: string): Promise<Map<string, Texture>> {
  const { frames, meta } = (await (await fetchFile(address)).json()) as Sheet
  const { source } = await fetchTexture(address.replace(/[^/]+$/, meta.image))
  return new Map(
    Object.entries(frames).map(([name, { frame }]) => [
      name,
      new Texture({ source, frame: new Rectangle(frame.x, frame.y, frame.w, frame.h) }),
    ]),
  )
}

/** From now on pictures come as textures. */
export function drawPictures() {
  let sheet = new Map<string, Texture>()
  let coming: Promise<unknown> | null = null
  if (addresses.sheet) {
    const { sheet: address } = addresses
    coming = insist(() => fetchSheet(address), { tries: 2 })
      .then(all => (sheet = all))
      .catch(error => console.warn('The sheet of small pictures did not load:', error))
      .finally(() => (coming = null))
  }
  const load = (name: string): Texture | Promise<Texture> => sheet.get(name) ?? fetchTexture(addresses.picture(name))
  pictures.plug({
    // Whoever is on the sheet is there at once; before it has come, nobody knows who is.
    load: name => (coming ? coming.then(() => load(name)) : load(name)),
    weight: texture => ((texture as Texture).width * (texture as Texture).height * 4) / 1e6,
    unload(texture, name) {
      if (texture !== sheet.get(name)) (texture as Texture).destroy(true)
    },
  })
}
