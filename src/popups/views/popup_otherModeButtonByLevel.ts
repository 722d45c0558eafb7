/** The choice of modes over the chapter list. */
import { otherModeButton } from '../otherModeButton.ts'

export default otherModeButton('popup_otherModeButtonByLevel')
