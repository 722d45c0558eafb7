/** Fingers: who gets a touch, and what it tells. A tap that was meant for what has just gone is nobody's. */
import { type Box, boxHolds, type Vec } from './geometry.ts'
import { BESIDE, type Node } from './node.ts'

export type Phase = 'start' | 'move' | 'end' | 'cancel'
/** `up` hears both ends of a touch: lifted over the node (`end`) and elsewhere (`cancel`). */
export type Hear = Phase | 'up'
/**
 * `capture`: hears first, before the node that owns the touch, even when that one stops the event.
 * `through`: hears the touch and leaves it to what lies beneath.
 */
export type How = 'capture' | 'through'

export interface Touch extends Vec {
  phase: Phase
  id: number
  startX: number
  startY: number
  /** The farthest that the finger has been from where it came down. */
  far: number
  /** Since the last event of this finger. */
  dx: number
  dy: number
  /** The node that owns the touch, and the one whose listener is running. */
  target: Node
  node: Node
  /** All fingers of this moment, this one included. */
  all: Touch[]
  /** No other node hears this event. */
  stop(): void
  /** The button under the finger is let go: it does not click any more. */
  unpress(): void
  /** Takes the touch away from its owner, who is told `cancel`; all further events go to `by`. */
  claim(by: Node): void
}

export type Listener = { hear: Hear; call: (touch: Touch) => void; how?: How }

interface Finger {
  touch: Touch
  owners: Node[]
  since: number
  /** What was pressed and clicks when the finger is lifted over it. */
  pressed?: Node
}

/** Seconds and distance between the two taps of a double tap, at most. */
const DOUBLE = { seconds: 0.35, way: 60 }
/** Seconds from a look to the touch: who aims at a button that goes meanwhile does not mean what lay beneath it. */
const AIMED = 0.3
/** What a tap was meant for that nobody got. */
const LOST = {}
/** Whoever still hammers after so many seconds has seen what he hits. */
const SEEN = 1.5

interface Told {
  phase: Phase
  id: number
  x: number
  y: number
}

export class Touches {
  private fingers = new Map<number, Finger>()
  private told: Told[] = []
  /** Where buttons stood a moment ago. */
  private left: { box: Box; until: number }[] = []
  private lastTap = { x: 0, y: 0, at: -Infinity, on: undefined as object | undefined, lostAt: 0 }

  constructor(
    private top: () => Node,
    private guard: (node: Node, action: () => void) => void,
  ) {}

  /** Keeps what a finger does until the next step; of several moves in a step the last one counts. */
  tell(phase: Phase, id: number, x: number, y: number) {
    const last = this.told.findLast(t => t.id === id)
    if (phase === 'move' && last?.phase === 'move') Object.assign(last, { x, y })
    else this.told.push({ phase, id, x, y })
  }

  isDown = (id: number) => this.fingers.has(id)

  /** Who would get a touch at this point. */
  hit = (point: Vec): Node | null => hits(this.top(), point)[0] ?? null

  /** The view goes by itself: fingers that are on their way to its buttons find nobody. */
  leave(view: Node) {
    const until = this.top().stage!.now + AIMED
    const visit = (node: Node) => {
      if (!node.active || !node.visible) return
      if (node.clicks) this.left.push({ box: node.box, until })
      node.children.forEach(visit)
    }
    visit(view)
  }

  deliver() {
    const told = this.told
    this.told = []
    for (const one of told) {
      if (one.phase === 'start') this.start(one)
      else this.goOn(one)
    }
  }

  private start({ id, x, y }: Told) {
    if (this.fingers.has(id)) return
    const owners = hits(this.top(), { x, y })
    if (!this.isMeant(owners[0], { x, y })) return
    const touch: Touch = {
      ...{ phase: 'start', id, x, y, startX: x, startY: y, far: 0, dx: 0, dy: 0, all: [] },
      target: owners[0] ?? this.top(),
      node: this.top(),
      stop() {},
      unpress() {},
      claim() {},
    }
    const finger: Finger = { touch, owners, since: this.top().stage!.now }
    touch.unpress = () => {
      if (finger.pressed) finger.pressed.isPressed = false
      finger.pressed = undefined
    }
    touch.claim = by => this.claim(finger, by)
    this.fingers.set(id, finger)
    this.send(finger)
  }

  /** Quick taps in a row belong to the view or level that got the first one, and are lost with it. */
  private isMeant(owner: Node | undefined, { x, y }: Vec) {
    const { now } = this.top().stage!
    const { lastTap } = this
    const on = screenOf(owner)
    const isDouble = now - lastTap.at < DOUBLE.seconds && Math.hypot(x - lastTap.x, y - lastTap.y) < DOUBLE.way
    const lostAt = isDouble && lastTap.on === LOST ? lastTap.lostAt : now
    const isSame = !isDouble || !on || !lastTap.on || on === lastTap.on
    this.left = this.left.filter(({ until }) => now < until)
    const isLate = this.left.some(({ box }) => boxHolds(box, { x, y }))
    const isMeant = now >= restOf(owner) && !isLate && (isSame || now - lostAt >= SEEN)
    this.lastTap = { x, y, at: now, on: isMeant ? on : LOST, lostAt }
    return isMeant
  }

  private goOn({ phase, id, x, y }: Told) {
    const finger = this.fingers.get(id)
    if (!finger) return
    const { touch } = finger
    Object.assign(touch, { phase, dx: x - touch.x, dy: y - touch.y, x, y })
    if (phase === 'move' && touch.dx === 0 && touch.dy === 0) return
    touch.far = Math.max(touch.far, Math.hypot(x - touch.startX, y - touch.startY))
    if (phase !== 'move') {
      this.fingers.delete(id)
      if (finger.pressed) finger.pressed.isPressed = false
    }
    this.send(finger)
  }

  private claim(finger: Finger, by: Node) {
    if (finger.owners[0] === by) return
    const { phase } = finger.touch
    const owners = finger.owners
    finger.owners = owners.filter(owner => owner !== by)
    finger.touch.phase = 'cancel'
    this.send(finger, by)
    finger.touch.phase = phase
    finger.touch.target = by
    finger.owners = [by]
  }

  /** Each owner and its ancestors hear the event; a hidden or removed owner hears nothing any more. */
  private send(finger: Finger, except?: Node) {
    const { touch, owners } = finger
    const lifted = touch.phase === 'end'
    for (const owner of [...owners]) {
      if (!finger.owners.includes(owner) || !owner.lives) continue
      touch.target = owner
      touch.phase = lifted && !owner.holds(touch) && !owner.isBeside(touch) ? 'cancel' : touch.phase
      this.sendTo(finger, owner, except)
      if (lifted) touch.phase = 'end'
    }
    if (owners[0]) touch.target = owners[0]
  }

  private sendTo(finger: Finger, owner: Node, except?: Node) {
    const { touch } = finger
    const line: Node[] = []
    for (let node: Node | null = owner; node; node = node.parent) line.push(node)
    let stopped = false
    touch.stop = () => {
      stopped = true
    }
    for (const node of [...line].reverse()) {
      if (stopped || finger.touch.target !== owner) return
      if (node !== except) this.hear(node, finger, 'capture')
    }
    for (const node of line) {
      if (stopped || finger.touch.target !== owner) return
      if (node === except) continue
      this.hear(node, finger, undefined)
      if (!node.button || !node.lives) continue
      this.press(node, finger)
      return
    }
  }

  private hear(node: Node, { touch }: Finger, how: How | undefined) {
    const { phase } = touch
    touch.all = [...this.fingers.values()].map(finger => finger.touch)
    if (!touch.all.includes(touch)) touch.all.push(touch)
    for (const listener of [...node.touchListeners]) {
      const fits = listener.hear === phase || (listener.hear === 'up' && (phase === 'end' || phase === 'cancel'))
      if (!fits || (how === 'capture') !== (listener.how === 'capture')) continue
      if (!node.touchListeners.includes(listener)) continue
      touch.node = node
      this.guard(node, () => listener.call(touch))
    }
  }

  /** Another finger has opened a view over it: nobody presses what he cannot see any more. */
  private isCovered({ touch, owners }: Finger) {
    const script = screenOf(this.hit({ x: touch.startX, y: touch.startY }))
    for (let node = owners[0] ?? null; node; node = node.parent) if (node.script === script) return false
    return !!script
  }

  /** A button takes the touch for itself: what lies above it in the tree does not hear it. */
  private press(node: Node, finger: Finger) {
    const { touch } = finger
    const slip = node.button?.slip
    // It lay there before there was anything to answer.
    if (finger.since < restOf(node) || touch.far > (slip ?? Infinity)) touch.unpress()
    if (touch.phase === 'start') {
      finger.pressed = node
      node.isPressed = node.clicks
    } else if (touch.phase === 'move') {
      node.isPressed = finger.pressed === node && node.clicks && (node.holds(touch) || node.isBeside(touch))
    } else {
      node.isPressed = false
      const isTap = touch.phase === 'end' || (slip !== undefined && !node.holds(touch))
      if (finger.pressed !== node || !isTap || !node.clicks || this.isCovered(finger)) return
      touch.node = node
      this.guard(node, () => node.click(touch))
    }
  }
}

function screenOf(node: Node | null | undefined) {
  for (let one = node; one; one = one.parent) if (one.script) return one.script
  return undefined
}

function restOf(node: Node | undefined) {
  for (let one: Node | null | undefined = node; one; one = one.parent) if (one.restsUntil !== undefined) return one.restsUntil
  return 0
}

/**
 * The topmost node that listens, first; with it those that hear the touch and let it through. On bare ground, be it the screen's or that of
 * a scene that listens itself, whose hat or hand it is; where nothing is at all, what ends right there.
 */
function hits(top: Node, point: Vec): Node[] {
  const found = hitsBy(top, point, node => node.areaHolds(point))
  const ground = found.find(node => !node.script)
  const people = hitsBy(top, point, node => !node.script && node.reaches(point))
  if (people[0] && (!ground || isWithin(people[0], ground))) return people
  if (ground || found[0]?.look) return seenAtCorner(top, point, found[0]) ?? found
  // Between two things the nearer one is meant.
  let near: Node[] = []
  for (let far = 2; far <= BESIDE && !near[0]; far += 2)
    near = hitsBy(top, point, node => !node.script && node.isBeside(point, far))
  return near[0] && (!found[0] || isWithin(near[0], found[0])) ? near : found
}

/** At the empty corner of a picture one means what is drawn there, if that stands beside it and not behind it. */
function seenAtCorner(top: Node, point: Vec, owner: Node | undefined) {
  const isSeen = (node: Node) => node.look?.kind === 'picture' && node.opacity > 0 && node.draws(point)
  if (owner?.look?.kind !== 'picture' || isSeen(owner)) return null
  const seen = hitsBy(top, point, node => node.areaHolds(point) && isSeen(node))
  // What another view shows there lies under this one.
  const isBesideIt = seen[0] && screenOf(seen[0]) === screenOf(owner) && !holdsBox(seen[0], owner)
  return isBesideIt ? seen : null
}

function holdsBox({ box: outer }: Node, { box: inner }: Node) {
  const [right, top] = [inner.x + inner.width, inner.y + inner.height]
  return inner.x >= outer.x && inner.y >= outer.y && right <= outer.x + outer.width && top <= outer.y + outer.height
}

function isWithin(node: Node, outer: Node) {
  for (let one = node.parent; one; one = one.parent) if (one === outer) return true
  return false
}

function hitsBy(top: Node, point: Vec, holds: (node: Node) => boolean): Node[] {
  const found: Node[] = []
  const visit = (node: Node): boolean => {
    if (!node.active || !node.visible || !node.maskHolds(point)) return false
    const children = node.drawn
    for (let i = children.length - 1; i >= 0; i--) if (visit(children[i]!)) return true
    if (!node.listens || !holds(node)) return false
    found.push(node)
    return !node.lets
  }
  visit(top)
  const owner = found.findIndex(node => !node.lets)
  if (owner > 0) found.unshift(...found.splice(owner, 1))
  return found
}
