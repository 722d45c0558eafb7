/** The popup for a new student. */
import { newCharacter } from '../newCharacter.ts'

export default newCharacter('student')
