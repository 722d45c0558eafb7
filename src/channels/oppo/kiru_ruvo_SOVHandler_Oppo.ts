/** OPPO's quick games have no sharing. */
import type { SOVHandler } from '../../framework/sov.ts'
import { NO_SHARING } from '../core/fallback.ts'

export class kiru_ruvo_SOVHandler_Oppo implements SOVHandler {
  cbShare(answer: (result?: unknown) => void) {
    answer(NO_SHARING)
  }
}
