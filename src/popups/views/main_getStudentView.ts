/** A new student. */
import { uiPath } from '../../shell/uiPath.ts'
import { newCharacter } from '../newCharacter.ts'

export default newCharacter('student', uiPath.uiName.main_getStudentView)
