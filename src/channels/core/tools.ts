/** Platform tools (motion sensor, clipboard) as in a browser. Hosts override what they do in another way. */
import { environment, type Motion } from '../../engine/environment.ts'
import { attempt, cst, type fw_ruvo_IPlatformToolsCtrler } from '../../framework/index.ts'

const { AcceleType } = cst

/** For each gesture, whether a reading of the motion sensor shows it. */
export type Gestures = Record<string, (sample: Motion) => boolean>

export interface MotionSensor {
  /** For the log. */
  name: string
  /** Calls `read` with each reading until the returned function is called. */
  watch(read: (sample: Motion) => void): () => void
  gestures: Gestures
  /** Without a sensor, levels that need one show a button as a fallback. */
  isThere(): boolean
}

const strength = ({ x, y, z }: Motion) => Math.max(Math.abs(x), Math.abs(y), Math.abs(z))

/** Detects a shake: the acceleration along at least one axis is above `threshold`. */
export const shaken = (threshold: number) => (sample: Motion) => strength(sample) > threshold

const thrown = ({ x, y, z }: Motion) => Math.abs(x) < 0.5 && Math.abs(y) < 0.5 && Math.abs(z) > 1.3

type Range = readonly [above: number, below: number]
/** Detects how the phone is held: each axis lies strictly between its two bounds. */
export const held = (x: Range, y: Range, z: Range) => (sample: Motion) =>
  [x, y, z].every(([above, below], axis) => {
    const value = [sample.x, sample.y, sample.z][axis]!
    return value > above && value < below
  })

/** How the motion sensors of most hosts show each gesture; `shake` is the threshold of a shake, which differs between hosts. */
export const phoneGestures = (shake = 1.8): Gestures => ({
  [AcceleType.ADOWN]: held([-0.8, 0.8], [-0.5, 0.2], [0.5, 1.1]),
  [AcceleType.FRONT]: held([-0.15, 0.05], [-0.15, 0.05], [-1.15, 0.05]),
  [AcceleType.HANDSTAND]: held([-0.4, 0.4], [0.1, 1], [-1, 0]),
  [AcceleType.SHAKE]: shaken(shake),
  [AcceleType.SIDE_LIE_TOWARD_RIGHT]: held([0.3, 1], [-0.3, 1], [-1, 0]),
  [AcceleType.THROW]: thrown,
})

export interface Accelerometer {
  startAccelerometer?(options: object): void
  onAccelerometerChange?(listener: (sample: Motion) => void): void
  stopAccelerometer?(options: object): void
}

/** The host's own sensor. Its listener is added only once, since hosts cannot remove it. */
export function hostSensor(host: Accelerometer | undefined, name: string, gestures: Gestures): MotionSensor {
  let read: ((sample: Motion) => void) | undefined
  let hasListener = false
  return {
    name,
    gestures,
    isThere: () => !!host?.onAccelerometerChange,
    watch(next) {
      read = next
      if (!hasListener) host?.onAccelerometerChange?.(sample => read?.(sample))
      hasListener = true
      host?.startAccelerometer?.({})
      return () => {
        read = undefined
        host?.stopAccelerometer?.({})
      }
    },
  }
}

const browserSensor: MotionSensor = {
  name: 'PlatformToolsCtrler',
  watch: read => environment.device.watchMotion(read),
  isThere: () => !environment.device.lacks('motion'),
  gestures: {
    [AcceleType.ADOWN]: ({ z }) => z > 0.7,
    [AcceleType.FRONT]: ({ z }) => z < -0.7,
    [AcceleType.HANDSTAND]: ({ y }) => y > 0.6,
    [AcceleType.SIDE_LIE_TOWARD_RIGHT]: ({ x }) => x > 0.6,
    [AcceleType.SHAKE]: shaken(1.8),
    [AcceleType.THROW]: thrown,
  },
}

/** Milliseconds for which a simulated gesture lasts. */
const SIMULATION_TIME = 1000

export class Tools implements fw_ruvo_IPlatformToolsCtrler {
  private stopWatching = () => {}
  private callback?: (happened: boolean) => void

  constructor(private sensor = browserSensor) {}

  get hasMotion() {
    return this.sensor.isThere()
  }

  showKefu() {}

  /** A new gesture takes the place of the old one. */
  addAccelerometerEvent(gesture: string, callback: (happened: boolean) => void) {
    this.stopAccelerometerEvent()
    const shows = this.sensor.gestures[gesture]
    if (!shows) console.error(`[${this.sensor.name}][_onAccelerometerEvents]typeError:${gesture}`)
    this.callback = callback
    this.stopWatching = this.sensor.watch(sample => callback(shows?.(sample) ?? false))
  }

  stopAccelerometerEvent() {
    const { stopWatching, sensor } = this
    this.stopWatching = () => {}
    this.callback = undefined
    attempt(`[${sensor.name}]`, stopWatching)
  }

  /** Simulates the gesture, for developers whose device has no sensor. */
  finishAccelerometerEvent() {
    const { callback } = this
    const shaking = setInterval(() => callback === this.callback && callback?.(true), 50)
    setTimeout(() => clearInterval(shaking), SIMULATION_TIME)
  }

  setClipboardData(text: string) {
    void environment.device.copyText(text)
  }
}
