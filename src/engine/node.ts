/** A node of the scene graph: a place in the tree with a size, a look, touches, timers and actions. */
import { type Action, type Step, seq } from './actions.ts'
import { type Component, Components } from './components.ts'
import { faults } from './faults.ts'
import type { Look, Text } from './look.ts'
import type { Stage } from './stage.ts'
import { textSize } from './textSize.ts'
import type { ListenerMode, Touch, TouchEventName, TouchListener } from './touch.ts'
import { TouchArea } from './touchArea.ts'

export interface Button {
  /** A function, or the name of a method of the nearest script above. */
  call: string | ((touch: Touch, code?: string) => void)
  code?: string
  /** Takes touches, but does not click. */
  locked?: boolean
  /** Does not click until this moment of the stage's clock. */
  lockedUntil?: number
  /** The mouse cursor becomes a hand over the button. Not in puzzles, where finding the button is the point. */
  handCursor?: boolean
  /** Tap slop: how far a finger may move for its press to count as a tap; lifting it just outside the button then counts, too. */
  tapSlop?: number
}

/** All times are seconds of the stage's clock. */
export interface Timer {
  due: number
  since: number
  every?: number
  /** How often it will still run. */
  times: number
  call: () => void
}

/** An action that a node runs. */
export interface RunningAction {
  /** Set once it has begun. */
  step?: Step
  action: Action
  /** Stage time up to which it has run. */
  time: number
  stop(): void
}

export class Node extends TouchArea {
  /** Counts all changes of node trees: a list made from a tree can be kept until the next change. */
  static changes = 0
  parent: Node | null = null
  readonly children: Node[] = []
  /** 0..255, passed on to the children. */
  opacity = 255
  /** Drawn over siblings with a smaller `z`; those with the same `z` keep their order. */
  z = 0
  /** False: out of sight and reach, while time goes on. */
  visible = true
  tint = '#ffffff'
  frames: readonly Look[] = []
  /** Scales the drawing only; rules, boxes and touches do not see it. */
  visualScale = 1
  /** How much taller a breathing figure is drawn, from the feet up, as a fraction; rules do not see it. */
  visualStretch = 0
  button: Button | null = null
  isPressed = false
  /** Stage time before which touches are ignored, set on what has just appeared. The innermost node that has one decides. */
  tappableFrom?: number
  /** Listens to touches without doing anything, so that nothing beneath gets them. */
  blocks = false
  /** The level or view whose root this is: gets the clicks of buttons by name. */
  script: object | null = null
  touchListeners: TouchListener[] = []
  timers: Timer[] = []
  running: RunningAction[] = []
  /** Removed for good. */
  removed = false
  /** Filled by whatever draws the node. */
  view: unknown = null
  private fitsText = false
  private isActive = true
  private isFrozen = false
  private components: Components | null = null
  private stageHere: Stage | null = null
  /** When time last stopped or went on for the node: its timers and actions do not run while it is hidden or frozen. */
  private timeSwitchedAt = -Infinity

  constructor(
    public name = '',
    look: Look | null = null,
  ) {
    super()
    this.look = look
  }

  get stage(): Stage | null {
    let node: Node = this
    while (node.parent) node = node.parent
    return node.stageHere
  }

  /** Makes this node the top of a stage's tree. */
  setStage(stage: Stage) {
    this.stageHere = stage
  }

  get active() {
    return this.isActive
  }
  set active(active: boolean) {
    if (active === this.isActive) return
    this.isActive = active
    Node.changes++
    if (this.parent ? this.parent.activeInTree : this.stageHere) this.setAwake(active)
  }

  /** Active, as all nodes above it are, and on a stage. */
  get activeInTree(): boolean {
    let node: Node = this
    while (node.isActive && node.parent) node = node.parent
    return node.isActive && !!node.stageHere
  }

  /** Time stands still for the node and all below it, which stay in sight. */
  get frozen() {
    return this.isFrozen
  }
  set frozen(frozen: boolean) {
    if (frozen === this.isFrozen) return
    if (this.activeInTree) this.switchTime(this.stage!.now)
    this.isFrozen = frozen
    Node.changes++
  }

  /** Whether it is frozen, itself or with a node above it. */
  get frozenInTree(): boolean {
    return this.isFrozen || !!this.parent?.frozenInTree
  }

  // The tree

  add<N extends Node>(child: N, index = this.children.length): N {
    if (child.removed) throw new Error(`"${child.name}" was removed and cannot be added again`)
    const lived = child.activeInTree
    child.parent?.children.splice(child.parent.children.indexOf(child), 1)
    child.parent = this
    this.children.splice(index, 0, child)
    Node.changes++
    if (child.isActive && this.activeInTree !== lived) child.setAwake(!lived)
    return child
  }

  /** Adds the child without moving it on the screen. */
  adopt<N extends Node>(child: N, index?: number): N {
    const p = this.fromWorld(child.toWorld())
    child.at(p.x, p.y)
    return this.add(child, index)
  }

  /** Takes the node out of the tree; it can be added again. */
  detach() {
    if (!this.parent) return
    const { activeInTree, stage } = this
    this.parent.children.splice(this.parent.children.indexOf(this), 1)
    this.parent = null
    Node.changes++
    if (activeInTree) this.setAwake(false, stage!.now)
  }

  /** Teardown: takes the node out for good, with its timers, actions and listeners. */
  remove() {
    if (this.removed) return
    this.detach()
    this.destroy()
  }

  removeChildren() {
    for (const child of [...this.children]) child.remove()
  }

  private destroy() {
    this.removed = true
    this.components?.destroy()
    this.timers = []
    this.running = []
    this.touchListeners = []
    for (const child of this.children) child.destroy()
  }

  /** Place among the siblings; a number too large means the top. */
  get order() {
    return this.parent ? this.parent.children.indexOf(this) : 0
  }
  set order(order: number) {
    const siblings = this.parent?.children
    if (!siblings) return
    siblings.splice(siblings.indexOf(this), 1)
    siblings.splice(order, 0, this)
    Node.changes++
  }

  /** The children as they are drawn, the topmost last. */
  get drawOrder(): readonly Node[] {
    // Runs for every node in every frame: so the list is copied only if it must be sorted.
    const { children } = this
    for (let i = 0; i < children.length; i++) if (children[i]!.z !== 0) return [...children].sort((a, b) => a.z - b.z)
    return children
  }

  child(name: string) {
    return this.children.find(child => child.name === name)
  }

  /** Whether this node is `outer` or lies somewhere inside it. */
  isIn(outer: Node) {
    for (let node: Node | null = this; node; node = node.parent) if (node === outer) return true
    return false
  }

  /** By path from this node: 'a/b/c'. */
  find(path: string): Node | undefined {
    let node: Node | undefined = this
    for (const name of path.split('/')) node = node?.child(name)
    return node
  }

  /** What must be there, by name or by path. */
  part(path: string): Node {
    const node = this.find(path)
    if (node) return node
    throw new Error(`"${this.name}" has no part "${path}", only ${this.children.map(({ name }) => `"${name}"`).join(', ')}`)
  }

  /**
   * A copy of the node and all below it, with the components that can be copied. It begins a life of its own: all that is not
   * named here, such as listeners, timers and actions, is as in a new node.
   */
  copy(): Node {
    const { x, y, angle, scaleX, scaleY, width, height, anchorX, anchorY } = this
    const { name, look, mask, frames, tint, opacity, z, visible, isActive, fitsText } = this
    const { area, exactTouch, tappableFrom, blocks, button } = this
    const copy: Node = Object.assign(
      new Node(),
      { x, y, angle, scaleX, scaleY, width, height, anchorX, anchorY },
      { name, look, mask, frames, tint, opacity, z, visible, isActive, fitsText },
      { area, exactTouch, tappableFrom, blocks, button: button && { ...button } },
    )
    for (const child of this.children) copy.add(child.copy())
    this.components?.copyTo(copy)
    return copy
  }

  // Components, and waking up

  attach<C extends Component>(component: C): C {
    this.components ??= new Components(this)
    this.components.add(component)
    return component
  }

  private setAwake(awake: boolean, now = this.stage?.now ?? 0, stoodStill = awake || this.frozenInTree) {
    if (stoodStill) this.catchUp(now)
    this.timeSwitchedAt = now
    this.components?.setAwake(awake)
    for (const child of [...this.children]) if (child.isActive && child.parent === this) child.setAwake(awake, now, stoodStill)
  }

  /** Called whenever time stops or goes on for the node and all below it. */
  private switchTime(now: number, stoodStill = this.frozenInTree) {
    if (stoodStill) this.catchUp(now)
    this.timeSwitchedAt = now
    for (const child of this.children) if (child.isActive) child.switchTime(now, stoodStill)
  }

  /** Postpones timers and actions by the time in which they stood still. */
  private catchUp(now: number) {
    for (const timer of this.timers) timer.due += now - Math.max(this.timeSwitchedAt, timer.since)
    for (const running of this.running) running.time = now
  }

  /** Called by the stage once a step. */
  update(seconds: number) {
    this.components?.update(seconds)
  }

  /** Called by the stage when its height or that of its banner has changed. */
  stageResized() {
    this.components?.stageResized()
  }

  get hasComponents() {
    return !!this.components
  }

  component<C extends Component>(kind: new (...args: never[]) => C): C | undefined {
    return this.components?.find(kind)
  }

  // Looks

  show(look: Look | null) {
    this.look = look
  }

  frame(index: number) {
    if (!this.frames[index]) faults.report(new Error(`"${this.name}" has no look ${index} among its frames`), this.name)
    this.look = this.frames[index] ?? null
  }

  get text() {
    return this.look?.kind === 'text' ? this.look.text : ''
  }
  set text(text: string) {
    if (this.text !== text) this.restyle({ text })
  }

  /** Changes how its text is drawn, and the size that follows from it. */
  restyle(style: Partial<Omit<Text, 'kind'>>) {
    if (this.look?.kind !== 'text') return
    this.look = { ...this.look, ...style }
    if (this.fitsText) this.fitText()
  }

  /** The node's size follows its text. */
  fitText() {
    this.fitsText = true
    if (this.look?.kind === 'text') Object.assign(this, textSize(this.look))
  }

  // Touches

  on(event: TouchEventName, call: (touch: Touch) => void, mode?: ListenerMode) {
    this.touchListeners.push({ event, call, mode })
    return this
  }

  /** Removes listeners; without arguments all of them. */
  off(event?: TouchEventName, call?: (touch: Touch) => void) {
    this.touchListeners = this.touchListeners.filter(l => (event && l.event !== event) || (call && l.call !== call))
  }

  get listens() {
    return this.blocks || !!this.button || this.touchListeners.some(listener => listener.mode !== 'capture')
  }

  /** Whether all its listeners leave touches to what lies beneath. */
  get passesTouches() {
    return !this.blocks && !this.button && this.touchListeners.every(listener => listener.mode)
  }

  // Its button

  /** Whether the node has a button that is not locked now. */
  get canClick() {
    const { button } = this
    return !!button && !button.locked && (this.stage?.now ?? 0) >= (button.lockedUntil ?? 0) - 1e-6
  }

  /** What the node's button does when it is pressed. */
  click(touch: Touch) {
    const { button } = this
    if (!button) return
    if (typeof button.call === 'function') {
      button.call(touch, button.code)
      return
    }
    for (let node: Node | null = this; node; node = node.parent) {
      const method = (node.script as Record<string, unknown> | null)?.[button.call]
      if (typeof method === 'function') {
        method.call(node.script, touch, button.code)
        return
      }
    }
    throw new Error(`The button "${this.name}" calls "${button.call}", which no script above it has`)
  }

  // Time

  /** Runs the actions one after the other, beside what already runs on the node. */
  run(...actions: Action[]): RunningAction {
    const running: RunningAction = {
      action: actions.length === 1 ? actions[0]! : seq(...actions),
      time: this.stage?.now ?? 0,
      stop: () => {
        this.running = this.running.filter(other => other !== running)
      },
    }
    if (!this.removed) this.running = [...this.running, running]
    return running
  }

  /** Stops all actions, where they are. */
  stop() {
    this.running = []
  }

  /** Calls `call` once after `seconds`; 0 means in the next step. The returned function cancels it. */
  after(seconds: number, call: () => void) {
    return this.addTimer({ seconds, times: 1, call })
  }

  /** Calls `call` after each interval, at most once a step. The returned function cancels it. */
  every(seconds: number, call: () => void, times = Infinity) {
    return this.addTimer({ seconds, every: seconds, times, call })
  }

  private addTimer({ seconds, every, times, call }: { seconds: number; every?: number; times: number; call: () => void }) {
    const since = this.stage?.now ?? 0
    const due = seconds > 0 ? since + seconds : (this.stage?.nextStep ?? 0)
    const timer: Timer = { due, since, every, times, call }
    if (!this.removed) this.timers.push(timer)
    return () => {
      this.timers = this.timers.filter(other => other !== timer)
    }
  }

  /** Ends all timers. */
  cancelTimers() {
    this.timers = []
  }
}
