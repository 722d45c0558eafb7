/** Well-known figures from old tales, by their names. */
import type { Picture } from '../homework/sheet.ts'
import { classmates } from './classmates.ts'
import type { Scenes } from './compose.ts'
import { fairyTales } from './fairyTales.ts'
import { heroes } from './heroes.ts'
import { journey } from './journey.ts'
import { myths } from './myths.ts'
import { novels } from './novels.ts'

/**
 * If two groups share a name, the later one in this list wins.
 */
const scenes: Scenes = { ...journey, ...heroes, ...myths, ...novels, ...fairyTales, ...classmates }

/**
 * Builds the scene only on demand; a name without a scene gives null.
 */
export const figure = (name: string, picture: Picture): string | null => scenes[name]?.(picture).join('') ?? null
