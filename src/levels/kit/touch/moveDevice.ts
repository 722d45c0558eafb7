/** Gestures made with the whole device, such as shaking it. */
import { cst, fw } from '../../../framework/index.ts'
import { deviceLacks } from '../../../framework/resultControl.ts'
import type { Level } from '../level.ts'
import { fallbackButton } from './fallbackButton.ts'

/** Gets each reading of the motion sensor; tests call it in place of a sensor. */
// biome-ignore lint/plugin: the sensor is the device's, the same in all levels.
export const device = { feel: (_happened: boolean) => {} }

/** A real shake has pauses: so many seconds without motion do not end it yet. */
const MAX_PAUSE = 0.15
/** After so many seconds without a reading the sensor counts as blocked, by the player or by the browser. */
const SENSOR_TIMEOUT = 6

/** How the on-screen button that replaces a gesture names it. */
const gestureNames: { [gesture in keyof typeof cst.AcceleType]?: 'shake' | 'handstand' } = {
  SHAKE: 'shake',
  HANDSTAND: 'handstand',
}

/** `done` runs once, when the gesture has lasted `duration` seconds. Players without a sensor get a control for it. */
export function moveDevice(l: Level, gesture: keyof typeof cst.AcceleType, duration: number, done: () => void) {
  let lasted = 0
  let pause = Infinity
  let isDone = false
  let isSilent = true
  const finish = () => {
    if (isDone || l.isEnd) return
    isDone = true
    fw.sdk.stopAccelerometerEvent()
    done()
  }
  const feel = (happened: boolean) => {
    isSilent = false
    if (happened) pause = 0
  }
  l.after(0.2, () => {
    device.feel = feel
    fw.sdk.addAccelerometerEvent(cst.AcceleType[gesture], feel)
  })
  l.each(seconds => {
    lasted = pause <= MAX_PAUSE ? lasted + seconds : 0
    pause += seconds
    if (lasted > duration) finish()
  })
  l.root.attach({ onDisable: () => isDone || fw.sdk.stopAccelerometerEvent() })
  const name = gestureNames[gesture] ?? 'tilt'
  if (deviceLacks(name)) l.createResult(finish, name)
  else fallbackButton(l, finish, { gesture: name, pause: SENSOR_TIMEOUT, isSilent: () => isSilent })
}
