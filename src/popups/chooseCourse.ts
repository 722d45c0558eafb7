/** What the screens that show courses share: each course's sign, and the tiles of the open course list. */
import type { Art } from '../art/index.ts'

/** Each course's sign, in the order of the course ids. */
export const courseSigns: readonly Art[] = [
  ...(['scroll', 'abacus', 'brain', 'input-latin-letters', 'paintbrush'] as const),
  ...(['atom-symbol', 'artist-palette', 'red-question-mark'] as const),
]

/** The tiles of the course list, by course, while it is open. */
export const chooseCourse = new Map<number, { initData(course: number): void }>()
