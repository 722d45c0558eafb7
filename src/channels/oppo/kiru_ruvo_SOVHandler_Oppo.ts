/** Players of OPPO's quick games have nobody to share with. */
import type { SOVHandler } from '../../framework/sov.ts'

export class kiru_ruvo_SOVHandler_Oppo implements SOVHandler {
  cbShare(answer: (result?: unknown) => void) {
    answer('本平台暂不支持分享')
  }
}
