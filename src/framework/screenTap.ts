/** Recording of the screen during a level, on hosts that bring a recorder. */
import { attempt } from './attempt.ts'

export interface ScreenRecorder {
  start(): void
  stop(): void
  /** Whether there is a clip that may be shared for a reward. */
  hasClip(): boolean
  share(callback: (isShared: boolean) => void): void
}

export class screenTapCtrler {
  constructor(private recorder?: ScreenRecorder) {}

  start() {
    attempt('[screenTap][start]', () => this.recorder?.start())
  }
  stop() {
    attempt('[screenTap][stop]', () => this.recorder?.stop())
  }
  checkReaward() {
    return attempt('[screenTap]', () => this.recorder?.hasClip()) ?? false
  }
  share(callback: (isShared: 0 | 1) => void) {
    const { recorder } = this
    const refuse = () => callback(0)
    if (recorder) attempt('[screenTap][share]', () => recorder.share(isShared => callback(isShared ? 1 : 0)), refuse)
    else refuse()
  }
}
