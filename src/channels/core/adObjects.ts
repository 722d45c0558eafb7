/** Advertisements as most hosts give them: objects that load, show, and tell of it by events, by promises, or both. */
import { attempt } from '../../framework/index.ts'
import type { VideoRequest } from './videoRequests.ts'

export type CloseResult = { isEnded?: boolean } | undefined

export interface AdObject {
  load?(): unknown
  show?(): unknown
  hide?(): unknown
  destroy?(): unknown
  onLoad?(heard: () => void): void
  offLoad?(heard: () => void): void
  onError?(heard: (error?: unknown) => void): void
  offError?(heard: (error?: unknown) => void): void
  onClose?(heard: (result?: CloseResult) => void): void
  offClose?(heard: (result?: CloseResult) => void): void
}

const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof (value as Promise<unknown> | undefined)?.then === 'function'

/** Has it load, and is there when it has, whichever way the host tells. */
export function loaded(ad: AdObject) {
  return new Promise<void>((resolve, reject) => {
    const stop = () =>
      attempt('[ad]', () => {
        ad.offLoad?.(done)
        ad.offError?.(fail)
      })
    const done = () => {
      stop()
      resolve()
    }
    const fail = (error: unknown) => {
      stop()
      reject(error)
    }
    ad.onLoad?.(done)
    ad.onError?.(fail)
    const loading = ad.load?.()
    if (isPromise(loading)) loading.then(done, fail)
  })
}

export interface VideoManners {
  /** From the result of the close event; none at all counts as watched to the end. */
  isWatched?: (result: CloseResult) => boolean
  /** What an error event tells the player; the usual text if left out. */
  reason?: (error: unknown) => string | undefined
  /** It is there already: shown at once. */
  isLoaded?: boolean
}

/** Whose video each object loads, and whose it plays. Its events are heard from the first time on, so none is heard twice. */
const askers = new WeakMap<AdObject, VideoRequest>()
const players = new WeakMap<AdObject, VideoRequest>()

/** Loads a video and shows it, unless its request was given up meanwhile: then it stays loaded for the next one. */
export async function playVideo(ad: AdObject, request: VideoRequest, manners: VideoManners = {}) {
  const { isWatched = result => !result || !!result.isEnded, reason = () => undefined } = manners
  if (!askers.has(ad)) {
    ad.onClose?.(result => (isWatched(result) ? players.get(ad)?.watched() : players.get(ad)?.left()))
    ad.onError?.(error => askers.get(ad)?.troubled(reason(error)))
  }
  askers.set(ad, request)
  if (!manners.isLoaded) await loaded(ad)
  if (!request.isWanted) return
  // A close before this moment still tells of the last one.
  players.set(ad, request)
  request.opened()
  await ad.show?.()
}
