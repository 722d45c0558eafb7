/** The scene that our engine and plain PixiJS both draw: things that circle and turn, all of them in every frame. */
export const SCENES = { level: { sprites: 60, labels: 10 }, busy: { sprites: 600, labels: 30 } }

export interface Mover {
  x: number
  y: number
  reach: number
  pace: number
  phase: number
}

export interface Bench {
  /** Draws frames in a row; returns the main thread's milliseconds for each. */
  run(frames: number): number
}

declare global {
  interface Window {
    bench: Bench
    /** How many textures the game has. */
    textures: number
  }
}

export function movers(count: number): Mover[] {
  return Array.from({ length: count }, (_, i) => ({
    x: 100 + ((i * 137) % 550),
    y: 100 + ((i * 211) % 1100),
    reach: 20 + (i % 7) * 10,
    pace: 1 + (i % 5) * 0.3,
    phase: i,
  }))
}

/** Sixteen different pictures, so that they cannot all be drawn with one texture. */
export function paintings(): HTMLCanvasElement[] {
  return Array.from({ length: 16 }, (_, i) => {
    const canvas = document.createElement('canvas')
    canvas.width = canvas.height = 128
    const context = canvas.getContext('2d')!
    context.fillStyle = `hsl(${i * 22} 80% 60%)`
    context.arc(64, 64, 60, 0, 7)
    context.fill()
    return canvas
  })
}

/** A small canvas has few pixels to paint: without a graphics card that is slow, and would hide what is measured. */
export const SCALE = 0.1

export function measure(gl: WebGL2RenderingContext, frame: () => void): Bench {
  return {
    run(frames) {
      for (let i = 0; i < frames; i++) frame()
      // What the graphics process still has to paint must not hold up the next frames.
      gl.finish()
      const start = performance.now()
      for (let i = 0; i < frames; i++) frame()
      return (performance.now() - start) / frames
    },
  }
}
