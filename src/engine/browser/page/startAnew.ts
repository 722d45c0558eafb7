/**
 * Browsers wait minutes for a script that hangs, though often only its connection is dead: so the page asks for the game's script
 * once more. Once that runs, the game itself retries.
 */
import { stopHanging } from './prefetch.ts'
import { follow, PATIENCE, waiting } from './silence.ts'

/** Silent seconds after which the player is told. */
const SILENCE = 20
const TRIES = 7

const pause = (milliseconds: number) => new Promise(done => setTimeout(done, milliseconds))

/** Past the browser's cache, where a wrong file may lie. */
async function fetchScript(signal: AbortSignal) {
  const { src } = document.querySelector<HTMLScriptElement>('script[type=module][src]')!
  await follow(await fetch(src, { cache: 'reload', signal }))
}

/** Whether the script has come. */
async function bringScript(signal: AbortSignal) {
  for (let tries = TRIES; tries > 0 && !signal.aborted; tries--) {
    try {
      await fetchScript(signal)
      return true
    } catch {
      await pause(1000)
    }
  }
  return false
}

/** Without a tap the page reloads only once, or it could do so without end. */
function mayReload() {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return visit?.type === 'navigate'
}

let newest = new AbortController()

window.startAnew = async isTapped => {
  if (isTapped) Object.assign(waiting, { isOver: false, quiet: PATIENCE })
  if (waiting.quiet >= PATIENCE) stopHanging()
  waiting.age = 0
  newest.abort()
  newest = new AbortController()
  const { signal } = newest
  // At once, the browser would drop the new file from its cache together with the stopped request.
  await pause(100)
  const hasCome = await bringScript(signal)
  if (signal.aborted || waiting.isOver) return
  if (hasCome && (isTapped || mayReload())) location.reload()
  else window.tellFailure!()
}

setInterval(() => {
  if (waiting.isOver) return
  waiting.age++
  waiting.quiet++
  if (waiting.quiet === PATIENCE) void window.startAnew!()
  if (waiting.quiet === SILENCE) window.tellFailure!()
}, 1000)
