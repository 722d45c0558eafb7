/** PixiJS's WebGL renderer with only those parts that the game draws with. */
import 'pixi.js/unsafe-eval'
import 'pixi.js/graphics'
import 'pixi.js/filters'
import { WebGLRenderer } from 'pixi.js'

export async function startRenderer(canvas: HTMLCanvasElement, background: string): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, antialias: true, background, skipExtensionImports: true, hello: false })
  return renderer
}
