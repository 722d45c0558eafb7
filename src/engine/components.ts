/** Components: objects that a node calls from its first moment on a stage to its end. */
import type { Node } from './node.ts'

/** `onLoad` runs once when the node first comes to life, `start` before its first update. */
export interface Component {
  onLoad?(node: Node): void
  onEnable?(node: Node): void
  start?(node: Node): void
  update?(seconds: number, node: Node): void
  /** Runs as soon as the stage or the banner over it has another height, even while time stands still. */
  onResize?(node: Node): void
  onDisable?(node: Node): void
  onDestroy?(node: Node): void
  /** Makes the component for a copy of the node, whose children are there already. Without it the copy has no such component. */
  copy?(node: Node): Component
}

interface Hosted {
  component: Component
  loaded: boolean
  enabled: boolean
  started: boolean
}

/** A node's components in the order in which they were attached. */
export class Components {
  private hosted: Hosted[] = []

  constructor(private node: Node) {}

  add(component: Component) {
    const hosted = { component, loaded: false, enabled: false, started: false }
    this.hosted.push(hosted)
    if (this.node.activeInTree) this.setComponentAwake(hosted, true)
  }

  setAwake(awake: boolean) {
    for (const hosted of [...this.hosted]) this.setComponentAwake(hosted, awake)
  }

  private setComponentAwake(hosted: Hosted, awake: boolean) {
    const { node } = this
    if (hosted.enabled === awake || (awake && !node.active)) return
    hosted.enabled = awake
    if (!hosted.loaded) {
      hosted.loaded = true
      hosted.component.onLoad?.(node)
    }
    if (awake) hosted.component.onEnable?.(node)
    else hosted.component.onDisable?.(node)
  }

  update(seconds: number) {
    const { node } = this
    for (const hosted of [...this.hosted]) {
      if (!hosted.enabled) continue
      if (!hosted.started) {
        hosted.started = true
        hosted.component.start?.(node)
      }
      hosted.component.update?.(seconds, node)
    }
  }

  stageResized() {
    for (const { component, enabled } of [...this.hosted]) if (enabled) component.onResize?.(this.node)
  }

  destroy() {
    // A parent's `onDisable` may remove this node before its own `onDisable` has run: this calls it before `onDestroy`.
    this.setAwake(false)
    for (const { component, loaded } of this.hosted) if (loaded) component.onDestroy?.(this.node)
    this.hosted = []
  }

  find<C extends Component>(kind: new (...args: never[]) => C): C | undefined {
    return this.hosted.find(hosted => hosted.component instanceof kind)?.component as C | undefined
  }

  copyTo(copy: Node) {
    for (const { component } of this.hosted) if (component.copy) copy.attach(component.copy(copy))
  }
}
