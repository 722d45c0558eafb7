/** Rubbing a thing over a figure until its colour has changed, in as many strokes as one likes; taken elsewhere it is wrong. */
import type { Node, Touch } from '../../../engine/index.ts'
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

/** Seconds between two sounds of rubbing. */
const SCRUB = 0.4

export interface TintRub {
  from: Colour
  to: Colour
  done: () => void
}

export function tintRub(l: SceneState, prop: Node, figure: Node, rules: TintRub) {
  new Rubbing(l, prop, figure, rules).start()
}

class Rubbing {
  private travelled = 0
  private moves = 0
  /** How far this stroke has gone over the figure. */
  private rubbed = 0
  private isLoud = false

  constructor(
    private l: SceneState,
    private prop: Node,
    private figure: Node,
    private rules: TintRub,
  ) {}

  start() {
    this.tint(0)
    pickUp(this.l, this.prop, this.figure)
    this.l.setTouch(this.prop, [], {
      top: true,
      grab: () => {
        this.rubbed = 0
      },
      move: touch => this.rub(touch),
      after: ({ maxDistance }) => this.letGo(maxDistance),
    })
  }

  private rub(touch: Touch) {
    const distance = Math.hypot(touch.dx, touch.dy)
    this.travelled += distance
    if (!liesOn(this.prop, this.figure)) return
    this.rubbed += distance
    if (this.travelled <= WARM_UP) return
    this.moves += rubbing(touch)
    this.tint(Math.min(1, this.moves / MOVES))
    this.scrub()
    if (this.moves >= MOVES) this.finish()
  }

  private letGo(far: number) {
    const { l, prop, figure } = this
    const isPlain = this.rubbed > 0 && this.moves >= MOVES * PLAIN
    if (isPlain && !l.isEnd) return this.finish()
    const isFree = this.rubbed >= BRUSHED || liesOn(prop, figure) || isNearMiss(l, prop, [figure], { nudged: far <= NUDGE })
    if (!isFree) l.after(0.2, () => l.isEnd || l.wrongOn(prop))
  }

  private finish() {
    this.tint(1)
    this.l.isEnd = true
    this.prop.active = false
    this.rules.done()
  }

  private tint(fraction: number) {
    const { from, to } = this.rules
    const colour = from.map((value, i) => Math.floor(value + (to[i]! - value) * fraction))
    this.figure.tint = `#${colour.map(value => value.toString(16).padStart(2, '0')).join('')}`
  }

  private scrub() {
    if (this.isLoud) return
    this.isLoud = true
    this.l.sound('scrub')
    this.l.after(SCRUB, () => {
      this.isLoud = false
    })
  }
}

/** For tests: a stroke to and fro over the figure, long enough to change its colour. */
export const strokes = ({ x, y }: Node) => Array.from({ length: 20 }, (_, i) => [x + (i % 2 ? 80 : -80), y] as const)
