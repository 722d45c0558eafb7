/** Characters as they were first written: forms of oracle bones, bronze vessels and seals. */
import { animals } from './animals.ts'
import { drawOldCharacter, type OldCharacter } from './brush.ts'
import { nature } from './nature.ts'
import { people } from './people.ts'
import { things } from './things.ts'

const characters: Record<string, OldCharacter> = { ...nature, ...animals, ...people, ...things }

/** The old form of a modern character. */
export function oldCharacter(sign: string): string | null {
  const character = characters[sign]
  return character ? drawOldCharacter(character) : null
}
