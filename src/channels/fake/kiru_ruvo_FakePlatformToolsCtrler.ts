/** What a browser itself offers: gestures made with the whole device. */
import { copyText, type Motion, watchMotion } from '../../engine/device.ts'
import type { fw_ruvo_IPlatformToolsCtrler } from '../../framework/index.ts'
import { cst } from '../../framework/index.ts'

const { AcceleType } = cst
const strength = ({ x, y, z }: Motion) => Math.max(Math.abs(x), Math.abs(y), Math.abs(z))

export const gestures: Record<string, (sample: Motion) => boolean> = {
  [AcceleType.ADOWN]: ({ z }) => z > 0.7,
  [AcceleType.FRONT]: ({ z }) => z < -0.7,
  [AcceleType.HANDSTAND]: ({ y }) => y > 0.6,
  [AcceleType.SIDE_LIE_TOWARD_RIGHT]: ({ x }) => x > 0.6,
  [AcceleType.SHAKE]: sample => strength(sample) > 1.8,
  [AcceleType.THROW]: ({ x, y, z }) => Math.abs(x) < 0.5 && Math.abs(y) < 0.5 && Math.abs(z) > 1.3,
}

/** Milliseconds for which a gesture is played that nobody made. */
const PLAYED = 1000

export class kiru_ruvo_FakePlatformToolsCtrler implements fw_ruvo_IPlatformToolsCtrler {
  private stopWatching = () => {}
  private callback?: (happened: boolean) => void

  showKefu() {}

  /** A new gesture takes the place of the old one. */
  addAccelerometerEvent(gesture: string, callback: (happened: boolean) => void) {
    this.stopAccelerometerEvent()
    const shows = gestures[gesture] ?? (() => false)
    this.callback = callback
    this.stopWatching = watchMotion(motion => callback(shows(motion)))
  }

  stopAccelerometerEvent() {
    this.stopWatching()
    this.stopWatching = () => {}
    this.callback = undefined
  }

  /** As if the player had made the gesture: for makers whose device has no sensor. */
  finishAccelerometerEvent() {
    const { callback } = this
    const shaking = setInterval(() => callback === this.callback && callback?.(true), 50)
    setTimeout(() => clearInterval(shaking), PLAYED)
  }

  setClipboardData(text: string) {
    void copyText(text)
  }
}
