/** What the player's device can do besides picture and sound: tilt and shake, vibration, clipboard. */
import type { Device } from '../environment.ts'
import { hasMotionSensor, watchMotion } from './motion.ts'

function vibrate(milliseconds = 200) {
  if (typeof navigator !== 'undefined') navigator.vibrate?.(milliseconds)
}

async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return copyBySelection(text)
  }
}

/** Fallback where the clipboard API is missing or refuses, as on pages without HTTPS. */
function copyBySelection(text: string) {
  if (typeof document === 'undefined') return false
  const area = document.createElement('textarea')
  area.value = text
  area.readOnly = true
  Object.assign(area.style, { position: 'fixed', opacity: '0' })
  document.body.append(area)
  area.select()
  const copied = document.execCommand('copy')
  area.remove()
  return copied
}

export const device: Device = {
  watchMotion,
  vibrate,
  copyText,
  /** Nothing is lacking in tests without a browser, which simulate fingers and sensors. */
  lacks(what) {
    if (typeof window === 'undefined') return false
    return what === 'motion' ? !hasMotionSensor() : navigator.maxTouchPoints < 2
  },
}
