/** The popup for a new pupil. */
import { newCharacter } from '../newCharacter.ts'

export default newCharacter('student')
