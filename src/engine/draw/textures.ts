/** Loads pictures as textures, one file each. */
import { ImageSource, Texture, type WebGLRenderer } from 'pixi.js'
import { environment } from '../environment.ts'
import { addresses, pictures } from '../resources.ts'

async function fetchTexture(address: string) {
  const { image, isPremultiplied } = await environment.loadPicture(address)
  const alphaMode = isPremultiplied ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload'
  // WebGL takes `ImageData`, too, but PixiJS's types do not know that.
  return new Texture({ source: new ImageSource({ resource: image as ImageBitmap, alphaMode }) })
}

/** From now on pictures are loaded as textures. */
export function drawPictures({ texture: onBoard }: WebGLRenderer) {
  pictures.plug({
    async load(name) {
      const texture = await fetchTexture(addresses.picture(name))
      // Uploaded to the GPU now, one by one, not all in the frame that shows them.
      onBoard.initSource(texture.source)
      return texture
    },
    weight: texture => ((texture as Texture).width * (texture as Texture).height * 4) / 1e6,
    unload: texture => (texture as Texture).destroy(true),
  })
}
