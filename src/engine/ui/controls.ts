/** Small controls: toggles, and buttons that stay locked for a while. */
import type { Component } from '../components.ts'
import type { Node } from '../node.ts'

/** A box to tick: its child `mark` shows while it is checked. */
export class Toggle implements Component {
  private isChecked = false

  constructor(
    readonly node: Node,
    checked = false,
    /** Called after taps, not after changes made by code. */
    public changed?: (checked: boolean) => void,
  ) {
    this.checked = checked
    node.button = {
      call: () => {
        this.checked = !this.checked
        this.changed?.(this.checked)
      },
    }
  }

  get checked() {
    return this.isChecked
  }
  set checked(checked: boolean) {
    this.isChecked = checked
    const mark = this.node.child('mark')
    if (mark) mark.active = checked
  }

  copy(node: Node) {
    return new Toggle(node, this.checked, this.changed)
  }
}

export const toggle = (node: Node, checked?: boolean, changed?: (checked: boolean) => void) =>
  node.attach(new Toggle(node, checked, changed))

/** Ignores the first taps on a node that has just appeared: nobody can have read it yet. */
export function ignoreEarlyTaps(node: Node, seconds = 0.5) {
  if (node.stage) node.tappableFrom = node.stage.now + seconds
}

/** For buttons not to be pressed by accident, such as answers: a tap may slip a little, but a swipe does not count. */
export function takesTaps(...nodes: Node[]) {
  for (const { button } of nodes) if (button) button.tapSlop = 60
}

/** Locks a button for some seconds, even if its view closes and opens meanwhile; its copies stay locked as long. */
export function lockButton({ button, stage }: Node, seconds: number) {
  if (button && stage) button.lockedUntil = Math.max(button.lockedUntil ?? 0, stage.now + seconds)
}
