/** PixiJS takes its canvas and WebGL from the browser. On hosts without a page, import this before the game starts. */
import { type Adapter, DOMAdapter } from 'pixi.js'
import { environment } from '../environment.ts'

/** For PixiJS's `instanceof`, which recognises a WebGL 1 context: only WebGL 2 has `texStorage2D`. */
const FirstWebGL = { [Symbol.hasInstance]: (context: object) => !('texStorage2D' in context) }

DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 1, height = 1) => Object.assign(environment.makeCanvas(), { width, height }),
  getWebGLRenderingContext: () => FirstWebGL as unknown as typeof WebGLRenderingContext,
} satisfies Adapter)
