/** Polyfills for browsers of some years ago, as far as the game needs them. The page loads this first. */

import { complete } from './language.ts'
import { structuredClone } from './withoutPage.ts'

const { webkitAudioContext: AudioContext, webkitOfflineAudioContext: OfflineAudioContext } = globalThis as Record<string, unknown>

complete(globalThis, { structuredClone })
complete(globalThis, { AudioContext, OfflineAudioContext })
complete(Blob.prototype, {
  text(this: Blob) {
    return new Response(this).text()
  },
  arrayBuffer(this: Blob) {
    return new Response(this).arrayBuffer()
  },
})
