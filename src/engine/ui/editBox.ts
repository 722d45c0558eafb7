/** A line of text that the player writes. The letters come from a real text field, which the browser lays over the node. */
import type { Component } from '../components.ts'
import type { Text } from '../look.ts'
import { Node } from '../node.ts'
import { type TextField, textFields } from './textFields.ts'

export interface EditBoxOptions {
  text?: string
  placeholder?: string
  /** In characters, as a reader counts them. */
  maxLength?: number
  /** Brings up the phone's keyboard for digits. */
  digits?: boolean
  /** Called after each change made by the player. */
  changed?: (text: string) => void
  /** Called when the player is done: after Enter, or a tap elsewhere. */
  ended?: (text: string) => void
}

/** Attached to the box's node, whose child `text`, made if missing, shows what was written. */
export class EditBox implements Component {
  readonly label: Node
  private written = ''
  private field?: TextField
  private writing = false
  private style: Text

  constructor(
    readonly node: Node,
    readonly options: EditBoxOptions = {},
  ) {
    node.blocks = true
    this.label = node.child('text') ?? node.add(new Node('text', { kind: 'text', text: '', size: 34, colour: '#5a4632' }))
    this.style = this.label.look as Text
    this.label.fitText()
    this.text = options.text ?? ''
  }

  get text() {
    return this.written
  }
  set text(text: string) {
    this.written = this.fit(text)
    this.show()
  }

  /** What a text becomes here: one line, not too long. */
  fit(text: string) {
    return [...text.replace(/[\r\n]+/g, ' ')].slice(0, this.options.maxLength).join('')
  }

  /** Takes over what the player has typed. */
  write(text: string) {
    const before = this.written
    this.text = text
    if (this.written !== before) this.options.changed?.(this.written)
  }

  /** True while the player writes: then the real text field shows the text, with its cursor. */
  get isWriting() {
    return this.writing
  }
  set isWriting(writing: boolean) {
    if (writing === this.writing) return
    this.writing = writing
    this.show()
    if (!writing) this.options.ended?.(this.written)
  }

  get look(): Readonly<Text> {
    return this.style
  }

  update() {
    this.field ??= textFields.create?.(this)
    if (!this.field) return
    const { x, y, width, height } = this.node.ownBox
    const low = this.node.toWorld({ x, y })
    const high = this.node.toWorld({ x: x + width, y: y + height })
    const middle = { x: (low.x + high.x) / 2, y: (low.y + high.y) / 2 }
    this.field.place({ ...low, width: high.x - low.x, height: high.y - low.y }, this.node.stage?.hit(middle) === this.node)
  }

  onDisable() {
    this.field?.remove()
    this.field = undefined
    this.isWriting = false
  }

  copy(node: Node) {
    return new EditBox(node, { ...this.options, text: this.written })
  }

  private show() {
    const hint = this.written === ''
    this.label.visible = !this.writing
    this.label.look = { ...this.style, text: hint ? (this.options.placeholder ?? '') : this.written }
    this.label.fitText()
    this.label.opacity = hint ? 130 : 255
  }
}

export const editBox = (node: Node, options?: EditBoxOptions) => node.attach(new EditBox(node, options))
