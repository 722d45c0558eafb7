/** All composed scenes by their names. Drawn by the build; the game itself knows only the names. */
import type { Composition } from './compose.ts'
import { early } from './early.ts'
import { homework } from './homework.ts'
import { late } from './late.ts'
import { middle } from './middle.ts'
import { modes } from './modes.ts'
import { special } from './special.ts'

const named: { [name: string]: Composition } = { ...early, ...middle, ...late, ...special, ...modes, ...homework }

export const scenes: { readonly [art: string]: Composition } = Object.fromEntries(
  Object.entries(named).map(([name, scene]) => [`scene/${scene.kind}/${name}`, scene]),
)
