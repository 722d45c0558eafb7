/** What lies over an edit box and takes the letters. */
import type { Box } from '../geometry.ts'
import type { EditBox } from './editBox.ts'

export interface TextField {
  /** Called every step; `box` in world units. What lies under something else takes no taps. */
  place(box: Box, isReachable: boolean): void
  remove(): void
}

/** Filled by the browser. Without it, the box's `write` types. */
export const textFields: { lay?: (edit: EditBox) => TextField } = {}
