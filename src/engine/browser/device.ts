/** What the player's device can do besides picture and sound: tilt and shake, vibration, clipboard. */

import type { Device, Motion } from '../environment.ts'

const EARTH = 9.81

/** iOS reports motion only with the player's permission. */
type Asks = { requestPermission?: () => Promise<string> }
const sensor = () => (typeof DeviceMotionEvent === 'undefined' ? undefined : (DeviceMotionEvent as unknown as Asks))

/** Computers have the motion event as well, but no sensor. */
const canTilt = () => !!sensor() && navigator.maxTouchPoints > 0

/** Browsers on Apple's devices report every axis with the opposite sign. */
const isApple = () =>
  /iP(hone|ad|od)/.test(navigator.userAgent) || (/Mac/.test(navigator.userAgent) && navigator.maxTouchPoints > 1)

function watchMotion(tell: (motion: Motion) => void) {
  const asks = sensor()?.requestPermission
  if (!sensor()) return () => {}
  const side = isApple() ? 1 : -1
  const hear = ({ accelerationIncludingGravity: a }: DeviceMotionEvent) => {
    if (a && a.x !== null) tell({ x: (side * a.x) / EARTH, y: (side * (a.y ?? 0)) / EARTH, z: (side * (a.z ?? 0)) / EARTH })
  }
  window.addEventListener('devicemotion', hear)
  const stopAsking = asks ? askWithNextTouch(() => asks.call(sensor())) : () => {}
  return () => {
    window.removeEventListener('devicemotion', hear)
    stopAsking()
  }
}

/** Browsers ask the player for permission only during a touch. After an answer he is not asked again. */
let answered = false
function askWithNextTouch(ask: () => Promise<string>) {
  const gestures = ['touchend', 'click']
  const first = { capture: true }
  const stop = () => {
    for (const gesture of gestures) window.removeEventListener(gesture, put, first)
  }
  const put = () => {
    stop()
    ask().then(
      () => (answered = true),
      () => {},
    )
  }
  if (!answered) for (const gesture of gestures) window.addEventListener(gesture, put, first)
  return stop
}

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
    return what === 'motion' ? !canTilt() : navigator.maxTouchPoints < 2
  },
}
