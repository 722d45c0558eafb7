/** Showers of small pictures. They stand hidden in the scene and start when they are shown. */
import { useArt } from '../../art/index.ts'
import type { More, Particles } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'

const stars: Particles = {
  kind: 'particles',
  art: [useArt('glowing-star', 60), useArt('sparkles', 60)],
  rate: 40,
  duration: 0.5,
  life: [0.5, 1],
  speed: [180, 420],
  direction: 90,
  spread: 180,
  gravity: { x: 0, y: -500 },
  size: [50, 10],
  spin: 180,
  fade: true,
}

/** Stars that burst from a place. */
export const starBurst = (x: number, y: number, more?: More) => spec(stars, x, y, [0, 0], { hidden: true, z: 20, ...more })
