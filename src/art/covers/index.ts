/** The covers of all chapters by their names in the chapter tables. Drawn by the build; the game itself knows only their names. */
import type { Cover } from './cover.ts'
import { early } from './early.ts'
import { late } from './late.ts'
import { middle } from './middle.ts'
import { special } from './special.ts'

export const covers: { readonly [name: string]: Cover } = { ...early, ...middle, ...late, ...special }
