/** OPPO's platform tools. */
import { QuickGameTools } from '../core/quickGameTools.ts'
import { oppo } from './runtime.ts'

export class kiru_vemo_OppoPlatformToolsCtrler extends QuickGameTools {
  constructor(host = oppo()) {
    super(host)
  }
}
