/** Records the levels; players publish the clips as videos. */
import { ClipRecorder } from '../core/clipRecorder.ts'
import { CallbackSharer } from '../core/sharers.ts'
import { type GameRecorder, toutiao } from './runtime.ts'
import { ttPindleCommon } from './ttPindleCommon.ts'
import { videoCard } from './videoCard.ts'

/** The longest clip that the host records, in seconds. */
const MAX_SECONDS = 300

export class ToutiaoRecorder extends ClipRecorder {
  private recorder?: GameRecorder
  private sharer

  constructor(
    host = toutiao()!,
    private promotion = ttPindleCommon,
  ) {
    super()
    this.sharer = new CallbackSharer(host)
    this.recorder = host.getGameRecorderManager?.()
    this.recorder?.onStop(clip => (clip?.videoPath ? this.written(clip.videoPath) : this.lost()))
    this.recorder?.onError(() => this.lost())
  }

  protected record() {
    if (this.recorder) this.recorder.start({ duration: MAX_SECONDS })
    else this.lost()
  }

  protected finish() {
    this.recorder?.stop()
  }

  protected publish(clip: string, answer: (isShared: boolean) => void) {
    this.sharer.share(videoCard(this.promotion, clip), failure => answer(!failure))
  }
}
