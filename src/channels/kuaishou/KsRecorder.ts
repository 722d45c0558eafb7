/** Records the levels, except on iPhones; players publish the clips as videos. */
import { ClipRecorder } from '../core/clipRecorder.ts'
import { CallbackSharer } from '../core/sharers.ts'
import { ifOnIphone, kuaishou, type KsRecorder as Recorder } from './runtime.ts'

export class KsRecorder extends ClipRecorder {
  private recorder?: Recorder
  private sharer = new CallbackSharer({ shareAppMessage: answers => this.recorder!.publishVideo(answers) })

  constructor(host = kuaishou()) {
    super()
    this.recorder = host?.createMediaRecorder?.()
    ifOnIphone(host, () => {
      this.recorder = undefined
      this.lost()
    })
  }

  protected record() {
    if (this.recorder) this.recorder.start({ success() {}, fail: () => this.lost() })
    else this.lost()
  }

  protected finish() {
    this.recorder?.stop({ success: () => this.written('latest'), fail: () => this.lost() })
  }

  protected publish(_clip: string, answer: (isShared: boolean) => void) {
    this.sharer.share({}, failure => answer(!failure))
  }
}
