/** The play screen from top to bottom. Levels stay in the middle, so the rows above and below are spaced separately. */
import { column } from '../../engine/ui/column.ts'
import { CARD } from '../../levels/levelCard.ts'

const top = CARD.y + CARD.height

export const aboveLevel = column(
  { bar: { height: 128, grow: 1 }, race: { height: 214, grow: 3 }, dots: { height: 30 } },
  { bottom: top },
)

export const belowLevel = column(
  {
    level: { height: CARD.height },
    /** Extends the level's ground downwards on tall screens. */
    floor: { height: 0, grow: 5 },
    buttons: { height: 172, grow: 1 },
  },
  { top },
)
