/** Each edition of the game may have a logo of its own. */
import type { Art } from '../art/index.ts'
import { setting } from '../framework/buildSettings.ts'

const logos: Record<number, { logo: Art; wide: Art }> = { 1: { logo: 'logo', wide: 'logo-wide' } }

/** `wide` is for the narrow space above the chapter list. */
export const { logo, wide: wideLogo } = logos[Number(setting('EDITION'))] ?? logos[1]!
