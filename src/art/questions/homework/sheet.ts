/** What a piece of homework shows, from top to bottom. Only the pupil's work is always there. */
import type { Icon } from '../../names.generated.ts'

export interface Sheet {
  /** Printed; "/" begins a new line. */
  task?: string
  /** Printed cards to choose from, parted by spaces. */
  cards?: string
  /** A printed picture: its name in `src/art/scenes/homework.ts`. */
  scene?: string
  /** Pictures, numbers or words in a row, with spaces between; what the pupil put there is in brackets: "sun cloud [sun]". */
  series?: string
  /** Scales in balance, as in "pig = ewe ewe / pig pig = ?". */
  balance?: string
  /** Squares to write in, as in "[晴]天 眼[睛]/[请]坐": what stands outside the brackets is printed. */
  squares?: string
  /** The pupil's writing on lines; "/" begins a new one. `_so_` underlines, `~so~` crosses out. */
  lines?: string
  /** Each character that the pupil writes is smaller than the one before. */
  shrinking?: boolean
  /** Poems have a box for every character; sums stand on small squares, English on four lines. */
  paper?: 'poem' | 'sums' | 'english'
  ink?: 'pen' | 'pencil'
  /** What the pupil drew where there was room, the largest first. */
  drawn?: Icon | readonly Icon[]
  /** What else lies on the paper. */
  beside?: 'eraser' | 'fold'
}

/** Draws any picture of the game. At x, y lies its middle, or a person's feet. */
export type Picture = (art: string, x: number, y: number, size: number) => string
