/** Platform adapter for WeChat and similar hosts, which have no browser page. */
import type { Device, Environment, LoadedPicture, Sound } from '../../engine/environment.ts'
import { carefulStorage, inTime } from '../../engine/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { hostObject } from '../core/globals.ts'
import { Keyboard } from './keyboard.ts'
import type { PageRuntime } from './pageRuntime.ts'
import { fullScreen } from './surface.ts'

/** Fonts lie beside the game. Mini games get one unsplit file per family, since hosts load only one font of the same name. */
const fonts: Record<string, string> = { 'art/kuaile.woff2': 'art/kuaile.ttf', 'art/letters.woff2': 'art/letters.ttf' }

/** Pictures and sounds are loaded from the address in the settings. */
const mediaUrl = (address: string) =>
  /^\w+:/.test(address) ? address : ProjectConst.AppConst.MEDIA.replace(/([^/])$/, '$1/') + address

export function hostEnvironment(host = hostObject<PageRuntime>('wx', 'qq', 'tt')!): Environment {
  // The first canvas is the one on the screen.
  const surface = fullScreen(host, host.createCanvas())
  return {
    openSurface: () => surface,
    makeCanvas: () => host.createCanvas(),
    nextFrame: call => void requestAnimationFrame(() => call(performance.now())),
    watchPresence: changed => watchPresence(host, changed),
    loadPicture: address => loadPicture(host, address),
    async loadFont(file) {
      const unsplit = fonts[file]
      return (unsplit && host.loadFont?.(unsplit)) || 'sans-serif'
    },
    async request(url, { method, body, type }, timeout) {
      const { statusCode: status, data } = await send(host, { url, method, data: body, type, dataType: 'text' }, timeout)
      return { ok: status >= 200 && status < 300, status, text: String(data) }
    },
    storage: carefulStorage({
      get: key => String(host.getStorageSync(key) ?? '') || null,
      set: (key, text) => host.setStorageSync(key, text),
      remove: key => host.removeStorageSync(key),
    }),
    sound: hostSound(host),
    device: hostDevice(host),
    makeTextField: edit => new Keyboard(edit, host),
    hideLoadingScreen() {},
    showLoadingFailure(why) {
      if (why) host.showModal?.({ title: '', content: why, showCancel: false })
    },
    /** Does nothing: the host's update manager reloads the game. */
    reloadIfOutdated: () => undefined,
  }
}

function watchPresence(host: PageRuntime, changed: (isThere: boolean) => void) {
  const shown = () => changed(true)
  const hidden = () => changed(false)
  host.onShow(shown)
  host.onHide(hidden)
  return () => {
    host.offShow?.(shown)
    host.offHide?.(hidden)
  }
}

/** Seconds: some hosts never tell that a picture or sound does not come. */
const ANSWER_TIMEOUT = 20

function loadPicture(host: PageRuntime, address: string) {
  const coming = new Promise<LoadedPicture>((resolve, reject) => {
    const image = host.createImage()
    image.onload = () => resolve({ image, isPremultiplied: false })
    image.onerror = () => reject(new Error(`No picture from ${address}`))
    image.src = mediaUrl(address.replace(/\.bin#(.*)/, '/$1.webp'))
  })
  return inTime(() => coming, ANSWER_TIMEOUT)
}

interface RequestOptions {
  url: string
  method?: 'GET' | 'POST'
  data?: string
  type?: string
  dataType?: 'text'
  responseType?: 'arraybuffer'
}

/** Some hosts never answer, so requests have a timeout of their own. */
function send(host: PageRuntime, { type, ...options }: RequestOptions, seconds: number) {
  return new Promise<{ statusCode: number; data: unknown }>((resolve, reject) => {
    // The query may hold a login token, which no log may show.
    const fail = (reason = '') => reject(new Error(`No answer from ${options.url.split('?')[0]}: ${reason}`))
    const timer = setTimeout(() => {
      task?.abort?.()
      fail(`${seconds} s are over`)
    }, seconds * 1000)
    const task = host.request({
      ...options,
      header: type ? { 'content-type': type } : {},
      success: resolve,
      fail: failure => fail(failure?.errMsg),
      complete: () => clearTimeout(timer),
    })
  })
}

/** One `AudioContext` for the whole session; older hosts have none and stay mute. */
function hostSound(host: PageRuntime): Sound {
  let context: AudioContext | undefined
  const audioContext = () => (context ??= host.createWebAudioContext!())
  return {
    isThere: () => !!host.createWebAudioContext,
    open(changed) {
      const opened = audioContext()
      opened.onstatechange = changed
      host.onAudioInterruptionEnd?.(changed)
      return opened
    },
    async load(address) {
      const { statusCode, data } = await send(host, { url: mediaUrl(address), responseType: 'arraybuffer' }, ANSWER_TIMEOUT)
      if (statusCode !== 200) throw new Error(`${address}: ${statusCode}`)
      return new Promise((resolve, reject) => void audioContext().decodeAudioData(data as ArrayBuffer, resolve, reject))
    },
    onGesture(wake) {
      host.onTouchStart(wake)
      wake()
    },
  }
}

function hostDevice(host: PageRuntime): Device {
  return {
    lacks: what => what === 'motion' && !host.onAccelerometerChange,
    watchMotion(read) {
      host.onAccelerometerChange?.(read)
      host.startAccelerometer?.({})
      return () => {
        host.offAccelerometerChange?.(read)
        host.stopAccelerometer?.({})
      }
    },
    vibrate: () => host.vibrateShort?.({ type: 'medium' }),
    copyText: data =>
      new Promise(resolve => {
        if (host.setClipboardData) host.setClipboardData({ data, success: () => resolve(true), fail: () => resolve(false) })
        else resolve(false)
      }),
  }
}
