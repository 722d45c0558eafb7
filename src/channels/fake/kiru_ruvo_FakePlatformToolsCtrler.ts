/** Platform tools where there is no host: the motion sensor and clipboard of the browser itself. */
import { Tools } from '../core/tools.ts'

export class kiru_ruvo_FakePlatformToolsCtrler extends Tools {}
