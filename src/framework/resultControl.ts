/** A button that stands for a gesture: for devices without a second finger or without a motion sensor. */
import { INK } from '../art/palette.ts'
import { environment } from '../engine/environment.ts'
import { Node, type Shape } from '../engine/index.ts'
import { fw } from './fw.ts'

const labels = {
  twoFingers: '双指',
  together: '一起按',
  spread: '张开',
  pinch: '捏合',
  tilt: '倾斜',
  shake: '摇一摇',
  handstand: '倒过来',
}
export type DeviceGesture = keyof typeof labels
const motions: readonly DeviceGesture[] = ['tilt', 'shake', 'handstand']

/** Whether the device cannot sense the gesture. In test mode always true. */
export function deviceLacks(gesture: DeviceGesture) {
  if (fw.TestMode) return true
  if (gesture === 'tilt' && fw.sdk.hasMotion !== undefined) return !fw.sdk.hasMotion
  return environment.device.lacks(motions.includes(gesture) ? 'motion' : 'fingers')
}

export function resultControl(gesture: DeviceGesture, use: () => void) {
  const size = 96
  const shapes: Shape[] = [
    { circle: [0, -6, size / 2 - 4], fill: INK, alpha: 0.25 },
    { circle: [0, 0, size / 2 - 4], fill: '#8f7bea', stroke: INK, width: 4 },
  ]
  const control = new Node('resultControl', { kind: 'shapes', shapes })
  control.set({ width: size, height: size, z: 100, button: { call: use } })
  const label = new Node('label', {
    kind: 'text',
    text: labels[gesture],
    size: labels[gesture].length > 2 ? 25 : 32,
    colour: '#ffffff',
  })
  label.fitText()
  control.add(label)
  return control
}
