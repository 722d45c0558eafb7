/** The popup for a new teacher. */
import { newCharacter } from '../newCharacter.ts'

export default newCharacter('teacher')
