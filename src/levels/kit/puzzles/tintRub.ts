/** Rubbing a thing over a figure until its colour has changed, in as many strokes as one likes; taken elsewhere it is wrong. */
import type { Node } from '../../../engine/index.ts'
import { isNearMiss } from '../judge/aim.ts'
import { liesOn } from '../judge/liesOn.ts'
import type { SceneState } from '../presets/sceneState.ts'
import { NUDGE } from '../touch/finger.ts'
import { pickUp } from '../touch/pickUp.ts'
import { rubbing } from '../touch/wiped.ts'

type Colour = readonly [red: number, green: number, blue: number]

/** How many moves of a slow finger it takes to change the colour. */
const MOVES = 98
/** Px that the thing is moved before its rubbing counts. */
const WARM_UP = 100
/** The share of all rubbing after which the new colour shows plainly: letting go then is enough. */
const PLAIN = 0.7
/** A drag that rubs the figure for fewer px has only brushed it, and can be a wrong answer. */
const BRUSHED = 290

const hex = (colour: readonly number[]) => `#${colour.map(value => Math.floor(value).toString(16).padStart(2, '0')).join('')}`

export function tintRub(l: SceneState, prop: Node, figure: Node, from: Colour, to: Colour, done: () => void) {
  let way = 0
  let moves = 0
  let isLoud = false
  /** How far this stroke has gone over the figure. */
  let rubbed = 0
  const colour = (share: number) => {
    figure.tint = hex(from.map((value, i) => value + (to[i]! - value) * share))
  }
  const finish = () => {
    colour(1)
    l.isEnd = true
    prop.active = false
    done()
  }
  colour(0)
  pickUp(l, prop, figure)
  l.setTouch(prop, [], {
    top: true,
    grab() {
      rubbed = 0
    },
    after({ far }) {
      if (!l.isEnd && rubbed > 0 && moves >= MOVES * PLAIN) return finish()
      const isFree = rubbed >= BRUSHED || liesOn(prop, figure) || isNearMiss(l, prop, [figure], { nudged: far <= NUDGE })
      if (!isFree) l.after(0.2, () => l.isEnd || l.wrongOn(prop))
    },
    move(touch) {
      const gone = Math.hypot(touch.dx, touch.dy)
      way += gone
      if (!liesOn(prop, figure)) return
      rubbed += gone
      if (way <= WARM_UP) return
      moves += rubbing(touch)
      colour(Math.min(1, moves / MOVES))
      if (!isLoud) {
        isLoud = true
        l.sound('scrub')
        l.after(0.4, () => {
          isLoud = false
        })
      }
      if (moves >= MOVES) finish()
    },
  })
}

/** For tests: a stroke to and fro over the figure, long enough to change its colour. */
export const strokes = ({ x, y }: Node) => Array.from({ length: 20 }, (_, i) => [x + (i % 2 ? 80 : -80), y] as const)
