/** What browsers of some years ago lack, as far as the game uses it. The page loads this first. */
import { structuredClone } from '../missing.ts'
import { complete } from '../olderLanguage.ts'

complete(globalThis, { structuredClone })
complete(Blob.prototype, {
  text(this: Blob) {
    return new Response(this).text()
  },
  arrayBuffer(this: Blob) {
    return new Response(this).arrayBuffer()
  },
})
