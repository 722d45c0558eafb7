/** Recording of the screen during a level, on hosts that bring a recorder. */
export interface ScreenRecorder {
  start(): void
  stop(): void
  /** A clip is there that may be shared for a reward. */
  hasClip(): boolean
  /** 1 means shared. */
  share(callback: (code: number) => void): void
}

export class screenTapCtrler {
  constructor(private recorder?: ScreenRecorder) {}

  start() {
    this.recorder?.start()
  }
  stop() {
    this.recorder?.stop()
  }
  checkReaward() {
    return this.recorder?.hasClip() ?? false
  }
  share(callback: (code: number) => void) {
    if (this.recorder) this.recorder.share(callback)
    else callback(0)
  }
}
