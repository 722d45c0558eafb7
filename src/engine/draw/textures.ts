/** Pictures as textures, each from a file of its own. */
import { ImageSource, Texture, type WebGLRenderer } from 'pixi.js'
import { addresses, pictures } from '../resources.ts'

async function fetchTexture(address: string) {
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  const resource = await createImageBitmap(await answer.blob(), { premultiplyAlpha: 'premultiply' })
  return new Texture({ source: new ImageSource({ resource, alphaMode: 'premultiplied-alpha' }) })
}

/** From now on pictures come as textures. */
export function drawPictures({ texture: onBoard }: WebGLRenderer) {
  pictures.plug({
    async load(name) {
      const texture = await fetchTexture(addresses.picture(name))
      // Handed over now, one by one, not all in the frame that shows them.
      onBoard.initSource(texture.source)
      return texture
    },
    weight: texture => ((texture as Texture).width * (texture as Texture).height * 4) / 1e6,
    unload: texture => (texture as Texture).destroy(true),
  })
}
