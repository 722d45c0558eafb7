/** Meizu's platform tools. */
import { QuickGameTools } from '../core/quickGameTools.ts'
import { meizu } from './runtime.ts'

export class kiru_vemo_MeizuPlatformToolsCtrler extends QuickGameTools {
  constructor(host = meizu()) {
    super(host)
  }
}
