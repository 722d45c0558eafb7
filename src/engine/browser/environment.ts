/** The platform adapter for browsers. Nothing here runs before it is called: tests in Node have no page at all. */
import { unbundle } from '../bundle.ts'
import type { Environment, Order } from '../environment.ts'
import { storage } from '../storage.ts'
import { device } from './device.ts'
import { distrustCache, fetchFile } from './fetchFile.ts'
import { withFingerprint } from './fingerprints.ts'
import { checkForNewRelease, reloadIfOutdated } from './newRelease.ts'
import { decode } from './picture.ts'
import { sound } from './sound.ts'
import { openSurface } from './surface.ts'
import { DomField } from './textField.ts'

async function request(address: string, { method, body, type }: Order, limit: number) {
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(new Error(`No answer within ${limit} s from ${address}`)), limit * 1000)
  try {
    const headers = type ? { 'Content-Type': type } : undefined
    const answer = await fetch(address, { method, body, headers, signal: stop.signal })
    return { ok: answer.ok, status: answer.status, text: await answer.text() }
  } finally {
    clearTimeout(timer)
  }
}

/** Pictures are fetched at low priority: code chunks must come first, since they ask for further pictures. */
const fetchLast = (address: string) => fetchFile(address, { priority: 'low' })

const bundles = new Map<string, Promise<ReturnType<typeof unbundle>>>()
/** Fetches a bundle once for all pictures in it. */
function openBundle(file: string) {
  const known = bundles.get(file)
  if (known) return known
  const coming = fetchLast(file).then(async blob => unbundle(new Uint8Array(await blob.arrayBuffer())))
  bundles.set(file, coming)
  coming.catch(() => bundles.delete(file))
  return coming
}

async function pictureFile(address: string): Promise<Blob> {
  const [, file, name] = /^(.+\.bin)#(.+)$/.exec(address) ?? []
  if (!file || !name) return fetchLast(address)
  const opening = openBundle(file)
  const bytes = (await opening).get(name)
  if (bytes) return new Blob([bytes])
  // The cached copy may be of another release: a retry fetches the bundle anew.
  if (bundles.get(file) === opening) {
    bundles.delete(file)
    distrustCache(file)
  }
  throw new Error(`Nothing lies at ${address}`)
}

export const browserEnvironment: Environment = {
  openSurface,
  request,
  storage,
  sound,
  device,
  reloadIfOutdated,
  makeCanvas: () => document.createElement('canvas'),
  nextFrame: call => void requestAnimationFrame(call),

  watchPresence(tell) {
    if (typeof document === 'undefined') return () => {}
    let wasThere: boolean | undefined
    // Most browsers send two events when the page is hidden or shown: the second one is dropped.
    const hear = (isThere: boolean) => {
      if (isThere === wasThere) return
      wasThere = isThere
      tell(isThere)
    }
    const heard = () => hear(!document.hidden)
    const leave = () => hear(false)
    const comeBack = ({ persisted }: PageTransitionEvent) => persisted && heard()
    document.addEventListener('visibilitychange', heard)
    // Safari before version 14.5 sends only these when a page is left, reloaded or brought back.
    window.addEventListener('pagehide', leave)
    window.addEventListener('pageshow', comeBack)
    return () => {
      document.removeEventListener('visibilitychange', heard)
      window.removeEventListener('pagehide', leave)
      window.removeEventListener('pageshow', comeBack)
    }
  },

  watchClosing(save) {
    if (typeof document !== 'undefined') window.addEventListener('pagehide', save)
  },

  async loadPicture(address) {
    try {
      return await decode(await pictureFile(address))
    } catch (error) {
      void checkForNewRelease()
      throw error
    }
  },

  async loadFont(file, name, unicodeRange) {
    // The page has prefetched the first fonts, before there was any code.
    const known = [...document.fonts].find(font => font.family === name && font.status !== 'error')
    document.fonts.add(await (known ?? new FontFace(name, `url(${withFingerprint(file)})`, { unicodeRange })).load())
    return name
  },

  makeTextField: (edit, onPage) => new DomField(edit, onPage),

  showLoadingFailure: () => window.tellFailure?.(),

  hideLoadingScreen() {
    const welcome = document.getElementById('welcome')
    if (welcome)
      welcome.animate([{ opacity: 1 }, { opacity: 0 }], { duration: 200, fill: 'forwards' }).onfinish = () => welcome.remove()
  },
}
