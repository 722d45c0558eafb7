/** A balloon's way: from edge to edge of a box, never stopping. */
import { randomInt, type Vec } from '../../engine/index.ts'

const BOX = { minX: -300, maxX: 300, minY: -400, maxY: 300 }
const SPEED = 100
/** A frame longer than this comes after a pause, and counts as a short one: the balloon must not jump. */
const LONG_FRAME = 0.5
const SHORT_FRAME = 0.02

/** The next target: a random point on the opposite side or, as often, on the opposite upper or lower edge. */
export function refreshTargetPos({ x, y }: Vec): Vec {
  const far = { x: x < 0 ? BOX.maxX : BOX.minX, y: y < 0 ? BOX.maxY : BOX.minY }
  const any = { x: randomInt(BOX.minX, BOX.maxX), y: randomInt(BOX.minY, BOX.maxY) }
  if (x === 0 || y === 0) return any
  return randomInt(1, 2) === 1 ? { x: far.x, y: any.y } : { x: any.x, y: far.y }
}

export function drift() {
  let target = { x: 0, y: 0 }
  return (from: Vec, seconds: number): Vec => {
    const stride = SPEED * (seconds > LONG_FRAME ? SHORT_FRAME : seconds)
    if (Math.abs(target.x - from.x) <= stride && Math.abs(target.y - from.y) <= stride) target = refreshTargetPos(from)
    const distance = Math.hypot(target.x - from.x, target.y - from.y) || 1
    return { x: from.x + ((target.x - from.x) / distance) * stride, y: from.y + ((target.y - from.y) / distance) * stride }
  }
}
