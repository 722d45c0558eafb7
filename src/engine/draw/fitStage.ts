/** How large the stage is on a page, and where it begins. */
import type { Surface } from '../environment.ts'
import { WIDTH } from '../stage.ts'

const MIN_HEIGHT = 1334
/** All screens leave this much free at the stage's upper edge, for the phone's clock. */
const FREE = 50

/**
 * `width`: of the stage, in the page's pixels. `height`: of the stage, in units. `above`: units above the stage, on phones whose
 * camera reaches deeper into the screen than what is free; only backgrounds are drawn there.
 */
export function fitStage(room: NonNullable<ReturnType<Surface['availableArea']>>) {
  const { covered } = room
  const width = Math.min(room.width, (room.height * WIDTH) / MIN_HEIGHT, ((room.height - covered) * WIDTH) / (MIN_HEIGHT - FREE))
  const above = Math.max(0, Math.round((covered * WIDTH) / width) - FREE)
  return { width, height: Math.max(MIN_HEIGHT, Math.round((room.height * WIDTH) / width) - above), above }
}
