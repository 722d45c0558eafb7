/** Platform adapter for WeChat and similar hosts, which have no browser page. */
import type { Device, Environment, Sound, Surface } from '../../engine/environment.ts'
import { carefulStorage } from '../../engine/storage.ts'
import type { EditBox } from '../../engine/ui/editBox.ts'
import type { TextField } from '../../engine/ui/textFields.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { hostObject } from '../core/globals.ts'
import type { PageRuntime, Touches } from './pageRuntime.ts'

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

    watchPresence(tell) {
      const [come, go] = [() => tell(true), () => tell(false)]
      host.onShow(come)
      host.onHide(go)
      return () => {
        host.offShow?.(come)
        host.offHide?.(go)
      }
    },

    loadPicture: address =>
      new Promise((done, fail) => {
        const image = host.createImage()
        image.onload = () => done({ image, isPremultiplied: false })
        image.onerror = () => fail(new Error(`No picture from ${address}`))
        image.src = mediaUrl(address.replace(/\.bin#(.*)/, '/$1.webp'))
      }),

    async loadFont(file) {
      const own = fonts[file]
      return (own && host.loadFont?.(own)) || 'sans-serif'
    },
    async request(url, { method, body, type }, limit) {
      const { statusCode: status, data } = await send(host, { url, method, data: body, type, dataType: 'text' }, limit)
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
    showLoadingFailure() {},
    /** Does nothing: the host's update manager reloads the game. */
    reloadIfOutdated: () => undefined,
  }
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
    const fail = (reason = '') => reject(new Error(`No answer from ${options.url}: ${reason}`))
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

/** Pixels that the status bar takes, at most, on phones without a camera in the screen: all screens leave room for that. */
const PLAIN_BAR = 28

/** The host stretches its canvas over the whole screen. */
function fullScreen(host: PageRuntime, canvas: HTMLCanvasElement): Surface {
  const { windowWidth, windowHeight, pixelRatio: density, statusBarHeight = 0 } = host.getSystemInfoSync()
  let room = { width: windowWidth, height: windowHeight, covered: statusBarHeight > PLAIN_BAR ? statusBarHeight : 0 }
  /** Where the stage was placed: fingers that are down while the screen's size changes go on from there. */
  let picture = { left: 0, bottom: room.height, width: room.width }
  // PixiJS listens on the canvas for the loss of the WebGL context, but some hosts' canvases cannot have listeners.
  canvas.addEventListener ??= () => {}
  canvas.removeEventListener ??= () => {}
  return {
    canvas,
    density,
    room: () => room,
    place(width) {
      picture = { left: (room.width - width) / 2, bottom: room.height, width }
      return room.width
    },
    stageBox: () => picture,

    listen(resized, touched) {
      host.onWindowResize?.(({ windowWidth: width, windowHeight: height }) => {
        room = { ...room, width, height }
        resized()
      })
      /** Finger numbers by touch identifier, which hosts reuse for the next press. */
      const fingers = new Map<number, number>()
      let count = 0
      const tell =
        (phase: 'start' | 'move' | 'end' | 'cancel') =>
        ({ changedTouches, timeStamp = Date.now() }: Touches) => {
          for (const { identifier, clientX, clientY } of changedTouches) {
            if (phase === 'start') fingers.set(identifier, ++count)
            const finger = fingers.get(identifier)
            if (finger !== undefined) touched(phase, finger, { x: clientX, y: clientY }, timeStamp)
            if (phase === 'end' || phase === 'cancel') fingers.delete(identifier)
          }
        }
      host.onTouchStart(tell('start'))
      host.onTouchMove(tell('move'))
      host.onTouchEnd(tell('end'))
      host.onTouchCancel(tell('cancel'))
    },

    showError: words => host.showModal?.({ title: '', content: words, showCancel: false }),
  }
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
      const { statusCode, data } = await send(host, { url: mediaUrl(address), responseType: 'arraybuffer' }, 20)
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

/** The host's keyboard, opened by a tap on the edit box, which draws the text itself. */
class Keyboard implements TextField {
  private isOpen = false

  constructor(
    private edit: EditBox,
    private host: PageRuntime,
  ) {
    edit.node.on('end', this.open)
  }

  place() {}

  remove() {
    this.edit.node.off('end', this.open)
    if (this.isOpen) this.host.hideKeyboard?.({})
    this.close()
  }

  private open = () => {
    if (this.isOpen) return
    this.isOpen = true
    const { text, rules } = this.edit
    this.host.onKeyboardInput?.(this.take)
    this.host.onKeyboardComplete?.(this.close)
    const maxLength = rules.maxLength ?? 100
    this.host.showKeyboard?.({ defaultValue: text, maxLength, multiple: false, confirmHold: false, confirmType: 'done' })
  }

  private take = ({ value }: { value: string }) => this.edit.write(value)

  private close = () => {
    if (!this.isOpen) return
    this.isOpen = false
    this.host.offKeyboardInput?.(this.take)
    this.host.offKeyboardComplete?.(this.close)
    this.edit.rules.ended?.(this.edit.text)
  }
}
