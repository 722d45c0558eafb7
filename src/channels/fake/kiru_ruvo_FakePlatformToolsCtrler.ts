/** What a browser itself offers: gestures made with the whole device. */
import type { fw_ruvo_IPlatformToolsCtrler } from '../../framework/index.ts'
import { cst } from '../../framework/index.ts'

/** In multiples of gravity. Lying on its back the device shows z = -1, standing upright y = -1, on its right side x = 1. */
export interface Sample {
  x: number
  y: number
  z: number
}

const { AcceleType } = cst
const strength = ({ x, y, z }: Sample) => Math.max(Math.abs(x), Math.abs(y), Math.abs(z))

export const gestures: Record<string, (sample: Sample) => boolean> = {
  [AcceleType.ADOWN]: ({ z }) => z > 0.7,
  [AcceleType.FRONT]: ({ z }) => z < -0.7,
  [AcceleType.HANDSTAND]: ({ y }) => y > 0.6,
  [AcceleType.SIDE_LIE_TOWARD_RIGHT]: ({ x }) => x > 0.6,
  [AcceleType.SHAKE]: sample => strength(sample) > 1.8,
  [AcceleType.THROW]: ({ x, y, z }) => Math.abs(x) < 0.5 && Math.abs(y) < 0.5 && Math.abs(z) > 1.3,
}

const GRAVITY = 9.81
/** Where leave has to be asked, only a touch of the player may ask for it. */
interface AskingMotion {
  requestPermission?(): Promise<string>
}

export class kiru_ruvo_FakePlatformToolsCtrler implements fw_ruvo_IPlatformToolsCtrler {
  private gesture = ''
  private callback?: (happened: boolean) => void
  private listens = false

  showKefu() {}

  /** A new gesture takes the place of the old one. */
  addAccelerometerEvent(gesture: string, callback: (happened: boolean) => void) {
    this.gesture = gesture
    this.callback = callback
    if (this.listens || typeof window === 'undefined' || !('DeviceMotionEvent' in window)) return
    this.listens = true
    const { requestPermission } = DeviceMotionEvent as AskingMotion
    if (requestPermission) {
      const ask = () => requestPermission.call(DeviceMotionEvent).catch(error => console.warn('[motion]', error))
      window.addEventListener('touchend', ask, { once: true })
    }
    window.addEventListener('devicemotion', event => this.hear(event))
  }

  stopAccelerometerEvent() {
    this.callback = undefined
  }

  finishAccelerometerEvent() {
    this.stopAccelerometerEvent()
  }

  private hear({ accelerationIncludingGravity: force }: DeviceMotionEvent) {
    if (!force || force.x === null) return
    // Apple's browsers point the axes the other way.
    const unit = (/iP(hone|ad|od)|Macintosh/.test(navigator.userAgent) ? 1 : -1) / GRAVITY
    const sample = { x: force.x * unit, y: (force.y ?? 0) * unit, z: (force.z ?? 0) * unit }
    this.callback?.(gestures[this.gesture]?.(sample) ?? false)
  }
}
