/** The platform adapter's sound for browsers: Web Audio. */
import type { Sound } from '../environment.ts'
import { fetchFile } from './fetchFile.ts'

const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown']

export const sound: Sound = {
  isThere: () => typeof AudioContext !== 'undefined',

  open(changed) {
    const context = new AudioContext()
    context.addEventListener('statechange', changed)
    return context
  },

  async load(address) {
    const file = await fetchFile(address)
    const bytes = await file.arrayBuffer()
    // Safari before version 14.1 gives no promise.
    return new Promise((done, fail) => new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes, done, fail)?.catch(fail))
  },

  onGesture(wake) {
    if (typeof document !== 'undefined') for (const gesture of GESTURES) window.addEventListener(gesture, wake, true)
  },
}
