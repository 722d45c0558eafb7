/** What a browser itself offers. */
import { Tools } from '../core/tools.ts'

export class kiru_ruvo_FakePlatformToolsCtrler extends Tools {}
