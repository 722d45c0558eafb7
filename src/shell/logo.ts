/** Each edition of the game may have a logo of its own. */
import type { Art } from '../art/index.ts'
import { buildSettings } from '../framework/buildSettings.ts'

const logos: Record<number, Art> = { 1: 'logo' }

export const logo = logos[buildSettings.edition] ?? logos[1]!
