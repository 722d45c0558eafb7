/** Chinese characters as they were first written: on oracle bones, bronze vessels and seals. */
import { animals } from './animals.ts'
import { drawOldCharacter, type OldCharacter } from './brush.ts'
import { nature } from './nature.ts'
import { people } from './people.ts'
import { things } from './things.ts'

const characters: Record<string, OldCharacter> = { ...nature, ...animals, ...people, ...things }

/** Draws the ancient form of a modern Chinese character. */
export function oldCharacter(sign: string): string | null {
  const character = characters[sign]
  return character ? drawOldCharacter(character) : null
}
