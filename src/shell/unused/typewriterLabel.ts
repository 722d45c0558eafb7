/** A label that writes itself, one character after the other. No screen has one yet. */
import type { Node } from '../../engine/index.ts'

const TICK = 0.05

export class typewriterLabel {
  private text = ''
  /** What it has written of the text so far. */
  private written = ''
  private stop = () => {}

  constructor(private label: Node) {
    this.text = label.text
    label.text = ''
  }

  /** Writes the label's text, or another one; the callback comes one tick after the last character. */
  showAnimation(callback?: () => void, text = this.ownText()) {
    const letters = [...text]
    let count = 0
    this.text = text
    this.stop()
    this.write('')
    this.stop = this.label.every(TICK, () => {
      if (count < letters.length) {
        this.write(letters.slice(0, ++count).join(''))
        return
      }
      this.stop()
      callback?.()
    })
  }

  /** All of the text that is being written, unless the label was given another one meanwhile. */
  private ownText() {
    const shown = this.label.text
    return shown && shown !== this.written ? shown : this.text
  }

  private write(text: string) {
    this.written = text
    this.label.text = text
  }
}
