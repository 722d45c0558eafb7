/** The platform adapter for browsers. Nothing here runs before it is called: tests in Node have no page at all. */
import type { Environment, HttpRequest } from '../environment.ts'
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

async function request(address: string, { method, body, type }: HttpRequest, timeout: number) {
  const stop = new AbortController()
  // The query may hold a login token, which no log may show.
  const reason = new Error(`No answer within ${timeout} s from ${address.split('?')[0]}`)
  const timer = setTimeout(() => stop.abort(reason), timeout * 1000)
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
    // After a failure, all files of a font are asked for again.
    if ([...document.fonts].some(font => font.family === name)) return name
    const font = new FontFace(name, await (await fetchFile(file)).arrayBuffer(), { unicodeRange })
    try {
      document.fonts.add(await font.load())
    } catch (error) {
      distrustCache(file)
      throw error
    }
    return name
  },

  makeTextField: (edit, onPage) => new DomField(edit, onPage),

  showLoadingFailure: why => window.tellFailure?.(why),
  hideLoadingScreen: () => window.showGame?.(),
}
