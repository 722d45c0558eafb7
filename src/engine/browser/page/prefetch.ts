/** Prefetches files for the game, which takes them from here: src/engine/browser/fetchFile.ts. */
import { withFingerprint } from '../fingerprints.ts'
import type { Asked } from './contract.ts'
import { follow } from './silence.ts'

/** Browsers open only a few connections at a time, and a stalled request would block one: so it ends after these milliseconds. */
const TIMEOUT = 60_000

const prefetched: Record<string, Asked | undefined> = {}
window.prefetched = prefetched
const finished = new Set<Asked | undefined>()

async function ask(address: string, { signal }: AbortController) {
  const answer = await fetch(address, { priority: 'low', signal })
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  return answer
}

/** The whole file. The game reads the answer itself, and so sees whether anything comes. */
export async function prefetch(file: string) {
  const address = withFingerprint(file)
  const stop = new AbortController()
  setTimeout(() => stop.abort(), TIMEOUT)
  const request = { answer: ask(address, stop), stop }
  prefetched[address] = request
  try {
    const answer = await request.answer
    follow(answer.clone()).catch(() => {})
    return await answer.clone().blob()
  } finally {
    finished.add(request)
  }
}

/** Requests that hang would take up all connections, and a new one would not even be sent. */
export function stopHanging() {
  for (const address of Object.keys(prefetched)) {
    if (finished.has(prefetched[address])) continue
    prefetched[address]!.stop.abort()
    delete prefetched[address]
  }
}
