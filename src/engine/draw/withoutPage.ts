/** PixiJS asks browsers for a few things by itself. On hosts without a page, import this before the game starts. */
import { type Adapter, DOMAdapter } from 'pixi.js'
import { environment } from '../environment.ts'

/** WebGL's contexts can be told apart by what only the second version knows. */
const FirstWebGL = { [Symbol.hasInstance]: (context: object) => !('texStorage2D' in context) }

DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 1, height = 1) => Object.assign(environment.makeCanvas(), { width, height }),
  getWebGLRenderingContext: () => FirstWebGL as unknown as typeof WebGLRenderingContext,
} satisfies Adapter)
