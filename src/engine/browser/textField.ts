/** Real text fields over the game's picture, so that phones bring up their keyboard and Chinese can be typed. */
import type { Box } from '../geometry.ts'
import type { EditBox } from '../ui/editBox.ts'
import type { TextField } from '../ui/textFields.ts'

export class DomField implements TextField {
  private input = document.createElement('input')
  private layout = ''

  constructor(
    private edit: EditBox,
    private onPage: (box: Box) => Box,
  ) {
    const { input } = this
    const { look, options } = edit
    input.type = 'text'
    input.value = edit.text
    input.placeholder = options.placeholder ?? ''
    input.inputMode = options.digits ? 'numeric' : 'text'
    input.enterKeyHint = 'done'
    input.autocomplete = 'off'
    Object.assign(input.style, {
      position: 'fixed',
      margin: '0',
      padding: '0',
      border: '0',
      outline: 'none',
      background: 'transparent',
      opacity: '0',
      color: look.colour ?? '#000',
      textAlign: look.align ?? 'center',
      fontFamily: 'inherit',
      touchAction: 'manipulation',
    })
    this.listen()
    document.body.append(input)
  }

  place(box: Box, isReachable: boolean) {
    const { input } = this
    const area = this.onPage(box)
    const display = isReachable || this.edit.isWriting ? 'block' : 'none'
    const [left, top, width, height] = [area.x, area.y, area.width, area.height].map(size => `${size.toFixed(1)}px`)
    const layout = [left, top, width, height, display].join()
    if (layout !== this.layout) {
      this.layout = layout
      // iOS zooms the page in when a text field's font is smaller than 16 px.
      const fontSize = `${Math.max(16, (this.edit.look.size * area.height) / box.height)}px`
      Object.assign(input.style, { left, top, width, height, fontSize, display })
    }
    if (!this.edit.isWriting && input.value !== this.edit.text) input.value = this.edit.text
  }

  remove() {
    document.removeEventListener('pointerdown', this.tapElsewhere, true)
    this.input.remove()
  }

  private listen() {
    const { input, edit } = this
    input.addEventListener('focus', () => {
      edit.isWriting = true
      input.style.opacity = '1'
      document.addEventListener('pointerdown', this.tapElsewhere, true)
    })
    input.addEventListener('blur', () => {
      document.removeEventListener('pointerdown', this.tapElsewhere, true)
      input.style.opacity = '0'
      this.take()
      edit.isWriting = false
    })
    // Half-written Chinese is longer than what it becomes: only whole characters count.
    input.addEventListener('input', event => (event as InputEvent).isComposing || this.take())
    input.addEventListener('compositionend', () => this.take())
    input.addEventListener('keydown', event => {
      if (event.key === 'Enter' && !event.isComposing) input.blur()
      event.stopPropagation()
    })
  }

  private take() {
    this.edit.write(this.input.value)
    if (this.input.value !== this.edit.text) this.input.value = this.edit.text
  }

  /** The canvas keeps touches from moving the focus, so the field gives it up by itself. */
  private tapElsewhere = (event: Event) => {
    if (event.target !== this.input) this.input.blur()
  }
}
