/** PixiJS's WebGL renderer with only those parts that the game draws with. */
import 'pixi.js/unsafe-eval'
import 'pixi.js/graphics'
import 'pixi.js/filters'
import { ImageSource, Texture, WebGLRenderer } from 'pixi.js'
import { addresses, pictures } from '../resources.ts'

export async function startRenderer(canvas: HTMLCanvasElement): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, antialias: true, backgroundAlpha: 1, skipExtensionImports: true, hello: false })
  return renderer
}

async function loadTexture(name: string): Promise<Texture> {
  const address = addresses.picture(name)
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  const resource = await createImageBitmap(await answer.blob(), { premultiplyAlpha: 'premultiply' })
  return new Texture({ source: new ImageSource({ resource, alphaMode: 'premultiplied-alpha' }) })
}

/** From now on pictures come as textures. */
export function drawPictures() {
  pictures.plug({ load: loadTexture, unload: texture => (texture as Texture).destroy(true) })
}
