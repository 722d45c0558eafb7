/** Sina's mini games, which have no advertisements. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_SOVHandler_sina } from './kiru_ruvo_SOVHandler_sina.ts'

export default {
  /** Creates the global object `wb`, through which the game reaches Sina's functions. */
  prepare() {
    const page = globalThis as { loadRuntime?(): unknown; wb?: unknown }
    page.wb = page.loadRuntime?.()
  },
  SOVHandler: kiru_ruvo_SOVHandler_sina,
} satisfies Host
