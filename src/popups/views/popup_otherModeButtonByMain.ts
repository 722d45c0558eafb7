/** The choice of modes over the teacher's home screen. */
import { otherModeButton } from '../otherModeButton.ts'

export default otherModeButton('popup_otherModeButtonByMain')
