import type { EditBox } from '../../engine/ui/editBox.ts'
import type { TextField } from '../../engine/ui/textFields.ts'
import type { PageRuntime } from './pageRuntime.ts'

/** The host's keyboard, opened by a tap on the edit box, which draws the text itself. */
export class Keyboard implements TextField {
  private isOpen = false

  constructor(
    private edit: EditBox,
    private host: PageRuntime,
  ) {
    edit.node.on('end', this.open)
  }

  place() {}

  remove() {
    this.edit.node.off('end', this.open)
    if (this.isOpen) this.host.hideKeyboard?.({})
    this.close()
  }

  private open = () => {
    if (this.isOpen) return
    this.isOpen = true
    const { text, options } = this.edit
    this.host.onKeyboardInput?.(this.write)
    this.host.onKeyboardComplete?.(this.close)
    const maxLength = options.maxLength ?? 100
    this.host.showKeyboard?.({ defaultValue: text, maxLength, multiple: false, confirmHold: false, confirmType: 'done' })
  }

  private write = ({ value }: { value: string }) => this.edit.write(value)

  private close = () => {
    if (!this.isOpen) return
    this.isOpen = false
    this.host.offKeyboardInput?.(this.write)
    this.host.offKeyboardComplete?.(this.close)
    this.edit.options.ended?.(this.edit.text)
  }
}
