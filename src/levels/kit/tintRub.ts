/** Rubbing a thing over a figure until its colour has changed; letting go earlier is wrong, but what was done stays done. */
import type { Node } from '../../engine/index.ts'
import { liesOn } from './liesOn.ts'
import type { SceneState } from './sceneState.ts'

type Colour = readonly [red: number, green: number, blue: number]

/** Moves of the finger over the figure. */
const MOVES = 98
/** The first strokes only show that it can be rubbed. */
const WARM_UP = 100

const hex = (colour: readonly number[]) => `#${colour.map(value => Math.floor(value).toString(16).padStart(2, '0')).join('')}`

export function tintRub(l: SceneState, prop: Node, figure: Node, from: Colour, to: Colour, done: () => void) {
  let way = 0
  let moves = 0
  let isLoud = false
  figure.tint = hex(from)
  l.setTouch(prop, [], {
    ...{ miss: 'wrong', top: true },
    move({ dx, dy }) {
      way += Math.hypot(dx, dy)
      if (way <= WARM_UP || !liesOn(prop, figure)) return
      const share = moves++ / 100
      figure.tint = hex(from.map((value, i) => value + (to[i]! - value) * share))
      if (!isLoud) {
        isLoud = true
        l.sound('scrub')
        l.after(0.4, () => {
          isLoud = false
        })
      }
      if (moves < MOVES) return
      l.state = l.solved
      prop.active = false
      done()
    },
  })
}

/** For tests: to and fro over the figure, long enough. */
export const strokes = ({ x, y }: Node) => Array.from({ length: 20 }, (_, i) => [x + (i % 2 ? 80 : -80), y] as const)
