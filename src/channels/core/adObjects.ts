/** Advertisements as most hosts give them: objects that load, show, and tell of it by events, by promises, or both. */
import { attempt } from '../../framework/index.ts'
import type { VideoRequest } from './videoRequests.ts'

export type CloseResult = { isEnded?: boolean } | undefined

export interface AdObject {
  load?(): unknown
  show?(): unknown
  hide?(): unknown
  destroy?(): unknown
  onLoad?(listener: () => void): void
  offLoad?(listener: () => void): void
  onError?(listener: (error?: unknown) => void): void
  offError?(listener: (error?: unknown) => void): void
  onClose?(listener: (result?: CloseResult) => void): void
  offClose?(listener: (result?: CloseResult) => void): void
}

const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof (value as Promise<unknown> | undefined)?.then === 'function'

/** Loads an advertisement. Settles by the host's event or its promise, whichever comes first. */
export function loadAd(ad: AdObject) {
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

export interface VideoEventOptions {
  /** Reads the result of the close event. By default a missing result counts as watched to the end. */
  isWatched?: (result: CloseResult) => boolean
  /** The text that the player sees after an error event; the usual one if left out. */
  reason?: (error: unknown) => string | undefined
  /** Already loaded: shown at once. */
  isLoaded?: boolean
}

/** The request for which each video object loads, and the one for which it plays. Each object gets its listeners only once. */
const loadRequests = new WeakMap<AdObject, VideoRequest>()
const playRequests = new WeakMap<AdObject, VideoRequest>()

/** Loads a video and shows it, unless its request was given up meanwhile: then it stays loaded for the next one. */
export async function playVideo(ad: AdObject, request: VideoRequest, options: VideoEventOptions = {}) {
  const { isWatched = result => !result || !!result.isEnded, reason = () => undefined } = options
  if (!loadRequests.has(ad)) {
    ad.onClose?.(result => (isWatched(result) ? playRequests.get(ad)?.watched() : playRequests.get(ad)?.skipped()))
    ad.onError?.(error => loadRequests.get(ad)?.errored(reason(error)))
  }
  loadRequests.set(ad, request)
  if (!options.isLoaded) await loadAd(ad)
  if (!request.isWanted) return
  // A close event before this line still belongs to the previous request.
  playRequests.set(ad, request)
  request.opened()
  await ad.show?.()
}
