/** Real text fields, which lie over edit boxes and take the typing. */
import type { Box } from '../geometry.ts'
import type { EditBox } from './editBox.ts'

export interface TextField {
  /** Called every step; `box` in world units. `isReachable`: false while something covers the field, which then takes no taps. */
  place(box: Box, isReachable: boolean): void
  remove(): void
}

/** Set where the game has a screen. Without it, as in tests, `EditBox.write` stands for typing. */
export const textFields: { create?: (edit: EditBox) => TextField } = {}
