/** Prefetches what the first screens show while the code is still loading. */
import { withFingerprint } from '../fingerprints.ts'
import { readFirstFiles } from './firstFiles.ts'
import { prefetch } from './prefetch.ts'
import { waiting } from './silence.ts'
import './startAnew.ts'

/** Milliseconds after which the logo tells a slow network: there the code comes first, and the game asks for its pictures itself. */
const SLOW = 3000

const { code, pictures, forNewPlayers } = readFirstFiles()
const logo = document.querySelector<HTMLImageElement>('#welcome img')!

function isNewPlayer() {
  try {
    return !localStorage.teacher_gameData
  } catch {
    return false
  }
}
if (isNewPlayer()) pictures.push(...forNewPlayers)

/** One at a time, to leave the network to the code, which requests all the others once it has loaded. */
function prefetchNext() {
  const file = pictures.shift()
  if (file) prefetch(file).then(prefetchNext, prefetchNext)
}

window.prefetchAll = () => {
  while (pictures.length > 0) prefetchNext()
}

window.endWait = () => {
  waiting.isOver = true
  // The script has come after all.
  logo.parentElement!.className = ''
}

async function showLogo() {
  const begun = Date.now()
  logo.src = URL.createObjectURL(await prefetch('art/logo.webp'))
  if (Date.now() - begun > SLOW) pictures.length = 0
}

// Fallback for iPhones of 2020, whose pages show no WebP, and for servers whose security policy forbids blob: addresses.
logo.onerror = () => {
  logo.onerror = null
  logo.src = withFingerprint('art/logo.png')
}

for (const file of [...code, 'art/kuaile.woff2', 'art/letters.woff2']) prefetch(file).catch(() => {})
showLogo().then(prefetchNext, prefetchNext)
