/** How a level plays its scene: sounds, timelines, things that go home, and movements that many levels share. */
import {
  type Action,
  call,
  easeIn,
  fadeIn,
  moveBy,
  moveTo,
  type Node,
  type RunningAction,
  repeat,
  scaleTo,
  seq,
  tween,
  type Vec,
  wait,
} from '../../engine/index.ts'
import { common } from '../../framework/common.ts'
import { gameEvents } from '../../framework/events.ts'
import type { Clip } from '../../sound/index.ts'
import { isPerson } from './scene/looks.ts'
import { NewLooks } from './scene/newLooks.ts'
import { swing } from './scene/swing.ts'

export type Times = { [second: string]: () => void }

export class Acting {
  private homes = new Map<Node, Vec>()
  /** Animations: of things on their way home, of falling ones, and of speech bubbles. */
  private returns = new Map<Node, RunningAction>()
  private falls = new Map<Node, RunningAction>()
  private openings = new Map<Node, RunningAction>()
  protected newLooks: NewLooks

  constructor(readonly root: Node) {
    const walk = (node: Node) => {
      this.homes.set(node, node.pos)
      node.children.forEach(walk)
    }
    walk(root)
    this.newLooks = new NewLooks(root, [...this.homes.keys()])
  }

  /** Where a node stood when the level began, or the position that `setHome` has given it since. */
  home(node: Node): Vec {
    return this.homes.get(node) ?? node.pos
  }
  setHome(node: Node, position = node.pos) {
    this.homes.set(node, position)
  }
  goHome(node: Node, seconds = 0.1) {
    const { x, y } = this.home(node)
    this.halt(node)
    if (seconds === 0) node.at(x, y)
    else this.returns.set(node, node.run(moveTo(x, y, seconds)))
  }
  /** Stops a grabbed node that falls or is on its way home: animation and drag would both move it. Returns whether it went home. */
  halt(node: Node) {
    this.falls.get(node)?.stop()
    const isCaught = this.isOnWayHome(node)
    if (isCaught) this.returns.get(node)!.stop()
    this.returns.delete(node)
    return isCaught
  }
  isOnWayHome(node: Node) {
    const animation = this.returns.get(node)
    return !!animation && node.running.includes(animation)
  }

  // Sound

  /** Plays any sound of a level. Playing `WRONG_ANSWER` costs the player a heart: the host listens for that clip. */
  sound(clip: Clip) {
    this.play(clip, false)
  }
  private play(clip: Clip, loop: boolean) {
    return common.isSoundOn === 1 ? common.playEffect(clip, loop) : undefined
  }
  /** Repeats a sound until the returned function is called, the level is solved or leaves the screen. */
  loop(clip: Clip) {
    let playing: number | undefined
    const stop = () => {
      if (playing !== undefined) common.stopEffect(playing)
      gameEvents.off('game_success1', stop)
    }
    this.root.attach({
      start: () => {
        playing = this.play(clip, true)
      },
      onDisable: stop,
    })
    gameEvents.on('game_success1', stop)
    return stop
  }
  clickMusic() {
    this.sound('movra_dasp_btn')
  }

  // Time

  /** Runs `action` after so many seconds, even if nodes are hidden meanwhile. */
  after(seconds: number, action: () => void) {
    return this.root.after(seconds, action)
  }
  /** A timeline: runs each action at its second, counted from now. */
  at(times: Times) {
    for (const [second, action] of Object.entries(times)) {
      if (Number(second) === 0) action()
      else this.after(Number(second), action)
    }
  }

  // Movements

  /** Shows one thing in place of another. */
  swap(old: Node, fresh: Node) {
    old.active = false
    fresh.active = true
    // A group may stand anywhere beside its parts, which would slide apart.
    if (fresh.look && !isPerson(fresh)) fresh.run(tween({ from: 1.15, to: 1 }, 0.25, size => (fresh.visualScale = size)))
  }

  /** These people neither duck into new looks nor at a wrong answer: what lies on them would stay behind, or they merely look around. */
  staysCalm(...people: Node[]) {
    this.newLooks.keepCalm(people)
  }

  /** Fades in a hidden node. */
  appear(node: Node, seconds = 0.3) {
    node.active = true
    node.opacity = 0
    node.run(fadeIn(seconds))
  }

  /** Shows what was hidden, growing out of nothing after a pause. */
  pop(node: Node, seconds = 0.3, pause = 0) {
    node.active = true
    node.scale = 0
    node.run(wait(pause), scaleTo(1, seconds))
  }

  /** What was let go in the air comes down to the ground on which it stood, or to another one. */
  comeDown(node: Node, ground = this.home(node).y) {
    if (node.y > ground) this.falls.set(node, node.run(moveTo(node.x, ground, 0.2, easeIn(2))))
  }

  /** Hops on the spot, with a click at each hop; `seconds`: for one hop, up and down. */
  hop(
    times = 2,
    { height = 50, seconds = 0.2, silent = false }: { height?: number; seconds?: number; silent?: boolean } = {},
  ): Action {
    return repeat(
      times,
      call(() => silent || this.clickMusic()),
      moveBy(0, height, seconds / 2),
      moveBy(0, -height, seconds / 2),
    )
  }

  /** Grows to a size and back; `seconds`: for each time. */
  pulse(size = 1.2, { times = 1, seconds = 0.4 }: { times?: number; seconds?: number } = {}): Action {
    return swing(Array.from({ length: times }, () => [size, 1]).flat(), seconds / 2)
  }

  /** Goes aside and back; `seconds`: for each time. */
  shake(
    times = 4,
    { distance = 10, seconds = 0.2, axis = 'x' }: { distance?: number; seconds?: number; axis?: 'x' | 'y' } = {},
  ): Action {
    const [x, y] = axis === 'x' ? [distance, 0] : [0, distance]
    return repeat(times, moveBy(x, y, seconds / 2), moveBy(-x, -y, seconds / 2))
  }

  /** Opens a bubble, with other words if given, and closes it again after `hold` seconds. */
  say(bubble: Node, hold?: number, words?: string) {
    if (words !== undefined && bubble.children[0]) bubble.children[0].text = words
    // The bubble is open already, perhaps since this very step: a second animation would add up with the first.
    if (bubble.active && bubble.scaleY >= 0.1) return
    const { scaleX } = bubble
    const side = scaleX < 0 ? -1 : 1
    bubble.active = true
    bubble.scaleX = 0.1 * side
    bubble.scaleY = 0.1
    this.clickMusic()
    const open = scaleTo({ x: side, y: 1 }, 0.1)
    const close = seq(
      scaleTo({ x: 0.1 * side, y: 0.1 }, 0.1),
      call(() => {
        bubble.active = false
      }),
    )
    // Stops an earlier animation: the bubble may have been hidden while it was still opening.
    this.openings.get(bubble)?.stop()
    this.openings.set(bubble, bubble.run(open, ...(hold === undefined ? [] : [wait(hold), close])))
  }
}
