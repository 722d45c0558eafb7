/** Platform tools of the browser itself. */
import { Tools } from '../core/tools.ts'

export class kiru_ruvo_FakePlatformToolsCtrler extends Tools {}
