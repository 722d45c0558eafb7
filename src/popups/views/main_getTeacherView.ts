/** A new teacher. */
import { uiPath } from '../../shell/uiPath.ts'
import { newCharacter } from '../newCharacter.ts'

export default newCharacter('teacher', uiPath.uiName.main_getTeacherView)
