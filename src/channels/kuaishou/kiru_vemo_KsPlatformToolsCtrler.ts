/** Kuaishou's audio stutters with sound effects on iPhones: there only the music plays. */
import { audio } from '../../engine/audio.ts'
import { Tools } from '../core/tools.ts'
import { ifOnIphone, kuaishou } from './runtime.ts'

export class kiru_vemo_KsPlatformToolsCtrler extends Tools {
  constructor(host = kuaishou()) {
    super()
    ifOnIphone(host, () => {
      audio.playsEffects = false
    })
  }
}
