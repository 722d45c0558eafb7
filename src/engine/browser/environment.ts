/** The platform adapter for browsers. Nothing here runs before it is called: tests in Node have no page at all. */
import type { Environment, HttpRequest } from '../environment.ts'
import { inTime } from '../retry.ts'
import { storage } from '../storage.ts'
import { device } from './device.ts'
import { distrustCache, fetchFile } from './fetchFile.ts'
import { checkForNewRelease, reloadIfOutdated } from './newRelease.ts'
import { decode } from './picture.ts'
import { fetchPicture } from './pictureFile.ts'
import { watchPresence } from './presence.ts'
import { sound } from './sound.ts'
import { PageSurface } from './surface.ts'
import { DomField } from './textField.ts'

/** Seconds in which the page must have brought the first fonts: as long as it waits for its other files. */
const PAGE_TIMEOUT = 60

async function request(address: string, { method, body, type }: HttpRequest, timeout: number) {
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(new Error(`No answer within ${timeout} s from ${address}`)), timeout * 1000)
  try {
    const headers = type ? { 'Content-Type': type } : undefined
    const answer = await fetch(address, { method, body, headers, signal: stop.signal })
    return { ok: answer.ok, status: answer.status, text: await answer.text() }
  } finally {
    clearTimeout(timer)
  }
}

export const browserEnvironment: Environment = {
  openSurface: parent => new PageSurface(parent),
  request,
  watchPresence,
  storage,
  sound,
  device,
  reloadIfOutdated,
  makeCanvas: () => document.createElement('canvas'),
  nextFrame: call => void requestAnimationFrame(call),

  watchClosing(save) {
    if (typeof document !== 'undefined') window.addEventListener('pagehide', save)
  },

  async loadPicture(address) {
    try {
      return await decode(await fetchPicture(address))
    } catch (error) {
      void checkForNewRelease()
      throw error
    }
  },

  async loadFont(file, name, unicodeRange) {
    // The page has prefetched the first fonts, before there was any code.
    const known = [...document.fonts].find(font => font.family === name && font.status !== 'error')
    try {
      const font = known ?? new FontFace(name, await (await fetchFile(file)).arrayBuffer(), { unicodeRange })
      document.fonts.add(await inTime(() => font.load(), PAGE_TIMEOUT))
    } catch (error) {
      // Its request may hang: the next try makes one of its own, which browsers would keep waiting for the first one's answer.
      if (known) document.fonts.delete(known)
      distrustCache(file)
      throw error
    }
    return name
  },

  makeTextField: (edit, onPage) => new DomField(edit, onPage),

  showLoadingFailure: why => window.tellFailure?.(why),
  hideLoadingScreen: () => window.showGame?.(),
}
