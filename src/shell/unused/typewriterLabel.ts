/** A label that writes itself, one character after the other. No screen has one yet. */
import type { Node } from '../../engine/index.ts'

const TICK = 0.05

export class typewriterLabel {
  private text = ''
  private stop = () => {}

  constructor(private label: Node) {
    this.text = label.text
    label.text = ''
  }

  /** Writes the label's text, or another one; the callback comes one tick after the last character. */
  showAnimation(callback?: () => void, text = this.label.text || this.text) {
    const { label } = this
    const letters = [...text]
    let count = 0
    this.text = text
    this.stop()
    label.text = ''
    this.stop = label.every(TICK, () => {
      if (count < letters.length) {
        label.text = letters.slice(0, ++count).join('')
        return
      }
      this.stop()
      callback?.()
    })
  }
}
