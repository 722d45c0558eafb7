/** Movements that run while their node is in sight, and reset it afterwards. Our views use `MyAnimationTool` instead. */
import {
  type Action,
  type Component,
  call,
  forever,
  type Node,
  repeat,
  scaleTo,
  seq,
  turnBy,
  type Vec,
  wait,
} from '../../engine/index.ts'

interface Common {
  /** Seconds of movement in one cycle. */
  duration: number
  /** Pauses at the beginning and the end of each cycle. */
  delayTime?: number
  waitTime?: number
  /** Cycles; for ever if left out. */
  repeat?: number
}
export type Loop = Common &
  (
    | { animationType: 'SCALE_ANIM'; scaleGoTo: Vec; scaleBackTo: Vec }
    /** `rotateTime`: how many times it wiggles to both sides. */
    | { animationType: 'SHAKE_ANIM'; rotateTime: number; rotateDegree: number }
    | { animationType: 'ROTATE_ANIM'; isClockwise?: boolean }
  )

export class AnimationComponent implements Component {
  constructor(private loop: Loop) {}

  onEnable(node: Node) {
    this.rest(node)
    const { delayTime = 0, waitTime = 0, repeat: times = Infinity } = this.loop
    const cycle = [wait(delayTime), this.movement(), wait(waitTime)]
    node.run(times === Infinity ? forever(...cycle) : repeat(times, ...cycle))
  }

  onDisable(node: Node) {
    this.rest(node)
  }

  copy() {
    return new AnimationComponent(this.loop)
  }

  private rest(node: Node) {
    node.stop()
    if (this.loop.animationType !== 'SCALE_ANIM') node.angle = 0
    else node.set({ scaleX: this.loop.scaleBackTo.x, scaleY: this.loop.scaleBackTo.y })
  }

  private movement(): Action {
    const { loop } = this
    const half = loop.duration / 2
    if (loop.animationType === 'SCALE_ANIM') {
      const { scaleGoTo, scaleBackTo } = loop
      return seq(scaleTo({ x: scaleGoTo.x, y: scaleGoTo.y }, half), scaleTo({ x: scaleBackTo.x, y: scaleBackTo.y }, half))
    }
    if (loop.animationType === 'SHAKE_ANIM') {
      const quarter = loop.duration / (4 * loop.rotateTime)
      const degrees = loop.rotateDegree
      return repeat(loop.rotateTime, ...[degrees, -degrees, -degrees, degrees].map(turn => turnBy(turn, quarter)))
    }
    const turn = loop.isClockwise === false ? -180 : 180
    const upright = call(node => {
      node.angle = 0
    })
    return seq(turnBy(turn, half), turnBy(turn, half), upright)
  }
}
