/** The cut in a patient: how far it is open, and what is seen through it. */
import type { Node, Outline, Vec } from '../../../engine/index.ts'

/** The line along which the patient is cut; `width`: how far it opens to each side. */
export const CUT = { x: 40, top: -70, bottom: -290, middle: -180, length: 220, width: 84 }
/** Px around the line, or a thing, that still belong to it. */
export const TOUCH_MARGIN = 12

export class Opening {
  /** The height down to which it is open. */
  bottom = CUT.top

  /** `line`: the dashes that are still to be cut. */
  constructor(
    private inside: Node,
    private line: readonly Node[],
  ) {}

  /** Opens or closes the cut, so that it reaches down to this height. */
  reach(bottom: number) {
    this.bottom = Math.min(CUT.top, Math.max(CUT.bottom, bottom))
    this.inside.active = this.bottom < CUT.top
    this.inside.mask = { shapes: [{ outline: slit(this.bottom) }] }
    for (const dash of this.line) dash.active = dash.y < this.bottom
  }
}

/** Whether the scissors' last move went over the line: a quick one ends beyond it. */
export const crossesLine = ({ x, y }: Vec, dy: number) =>
  Math.abs(x - CUT.x) < CUT.width + TOUCH_MARGIN &&
  Math.min(y, y - dy) < CUT.top + TOUCH_MARGIN &&
  Math.max(y, y - dy) > CUT.bottom - TOUCH_MARGIN

/** The opening from the top of the cut down to a height, wider the longer it is. */
function slit(bottom: number): Outline {
  const length = CUT.top - bottom
  const width = CUT.width * Math.min(1, length / CUT.length)
  const side = (direction: number) => (i: number) =>
    [direction * width * Math.sin((Math.PI * i) / 12), CUT.top - CUT.middle - (length * i) / 12] as const
  const steps = Array.from({ length: 13 }, (_, i) => i)
  return [...steps.map(side(1)), ...steps.reverse().map(side(-1))]
}
