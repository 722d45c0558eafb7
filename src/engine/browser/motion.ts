/** The motion sensor of phones, which feels tilting and shaking. */
import type { Motion } from '../environment.ts'

const EARTH_GRAVITY = 9.81

/** iOS reports motion only with the player's permission. */
interface MotionEvents {
  requestPermission?(): Promise<string>
}
const motionEvents = () => (typeof DeviceMotionEvent === 'undefined' ? undefined : (DeviceMotionEvent as unknown as MotionEvents))

/** Computers have the motion event as well, but no sensor. */
export const hasMotionSensor = () => !!motionEvents() && navigator.maxTouchPoints > 0

/** Browsers on Apple's devices report every axis with the opposite sign. */
const isApple = () =>
  /iP(hone|ad|od)/.test(navigator.userAgent) || (/Mac/.test(navigator.userAgent) && navigator.maxTouchPoints > 1)

export function watchMotion(read: (motion: Motion) => void) {
  const events = motionEvents()
  if (!events) return () => {}
  const unit = isApple() ? EARTH_GRAVITY : -EARTH_GRAVITY
  const listener = ({ accelerationIncludingGravity: a }: DeviceMotionEvent) => {
    if (a && a.x !== null) read({ x: a.x / unit, y: (a.y ?? 0) / unit, z: (a.z ?? 0) / unit })
  }
  window.addEventListener('devicemotion', listener)
  const stopAsking = askAtNextTouch(events)
  return () => {
    window.removeEventListener('devicemotion', listener)
    stopAsking()
  }
}

/** The player has allowed or refused it, and is not asked again. */
let hasAnswered = false

/** Browsers ask the player for permission only during a touch. The returned function stops waiting for one. */
function askAtNextTouch(events: MotionEvents) {
  if (!events.requestPermission || hasAnswered) return () => {}
  const gestures = ['touchend', 'click']
  const options = { capture: true }
  const stop = () => {
    for (const gesture of gestures) window.removeEventListener(gesture, ask, options)
  }
  const ask = () => {
    stop()
    events.requestPermission!().then(
      () => {
        hasAnswered = true
      },
      () => {},
    )
  }
  for (const gesture of gestures) window.addEventListener(gesture, ask, options)
  return stop
}
