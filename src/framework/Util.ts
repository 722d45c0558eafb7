/** Small tools of the framework. */
import { formText } from '../engine/http.ts'
import { getHumanDate } from './MyTimeTool.ts'

export const fw_ruvo_Util = { objToPath: formText, getHumanDate }
