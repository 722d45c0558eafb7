/** Pictures as textures, each from a file of its own. */
import { ImageSource, Texture } from 'pixi.js'
import { addresses, pictures } from '../resources.ts'

async function fetchTexture(address: string) {
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  const resource = await createImageBitmap(await answer.blob(), { premultiplyAlpha: 'premultiply' })
  return new Texture({ source: new ImageSource({ resource, alphaMode: 'premultiplied-alpha' }) })
}

/** From now on pictures come as textures. */
export function drawPictures() {
  pictures.plug({
    load: name => fetchTexture(addresses.picture(name)),
    weight: texture => ((texture as Texture).width * (texture as Texture).height * 4) / 1e6,
    unload: texture => (texture as Texture).destroy(true),
  })
}
