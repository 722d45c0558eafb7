/** PixiJS's WebGL renderer with only those parts that the game draws with. */
import 'pixi.js/unsafe-eval'
import { extensions, FilterPipe, FilterSystem, GraphicsContextSystem, GraphicsPipe, Texture, WebGLRenderer } from 'pixi.js'

// PixiJS's own `pixi.js/graphics` and `pixi.js/filters` would also load what draws without WebGL.
extensions.add(GraphicsPipe, GraphicsContextSystem, FilterSystem, FilterPipe)

export async function startRenderer(canvas: HTMLCanvasElement, background: string): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, antialias: true, background, skipExtensionImports: true, hello: false })
  leaveNoGaps(renderer)
  return renderer
}

/** Binds an empty texture in place of a removed one: older browsers print a warning at each draw call while there is none. */
function leaveNoGaps({ texture }: WebGLRenderer) {
  const { unbind } = texture
  const slots = texture as unknown as { _boundTextures: (object | null)[] }
  texture.unbind = gone => {
    unbind.call(texture, gone)
    for (const [slot, bound] of slots._boundTextures.entries()) if (!bound) texture.bind(Texture.EMPTY, slot)
  }
}

/** Whether render textures can have smooth edges. Some GPUs cannot antialias them, and would leave them empty. */
export function canSmooth({ gl, context }: WebGLRenderer) {
  if (context.webGLVersion < 2) return false
  const samples: Int32Array | null = gl.getInternalformatParameter(gl.RENDERBUFFER, gl.DEPTH24_STENCIL8, gl.SAMPLES)
  return !!samples?.length
}
