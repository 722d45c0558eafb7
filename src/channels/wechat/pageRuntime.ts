/** What the game uses of WeChat and similar hosts in place of a web page. Optional members are missing in older versions. */
import type { Motion } from '../../engine/environment.ts'

type Subscribe<Payload = void> = (listener: (event: Payload) => void) => void

export interface Finger {
  identifier: number
  clientX: number
  clientY: number
}
export interface Touches {
  changedTouches: Finger[]
  timeStamp?: number
}

interface WindowSize {
  windowWidth: number
  windowHeight: number
}

interface HostRequest {
  url: string
  method?: 'GET' | 'POST'
  data?: string
  header: Record<string, string>
  dataType?: 'text'
  responseType?: 'arraybuffer'
  success(answer: { statusCode: number; data: unknown }): void
  fail(failure?: { errMsg?: string }): void
  complete(): void
}

interface KeyboardOptions {
  defaultValue: string
  maxLength: number
  multiple: boolean
  confirmHold: boolean
  confirmType: 'done'
}

export interface PageRuntime {
  /** The first canvas is the one on the screen. */
  createCanvas(): HTMLCanvasElement
  createImage(): HTMLImageElement
  getSystemInfoSync(): WindowSize & { pixelRatio: number; statusBarHeight?: number }
  onWindowResize?: Subscribe<WindowSize>
  onTouchStart: Subscribe<Touches>
  onTouchMove: Subscribe<Touches>
  onTouchEnd: Subscribe<Touches>
  onTouchCancel: Subscribe<Touches>
  onShow: Subscribe
  onHide: Subscribe
  offShow?: Subscribe
  offHide?: Subscribe
  /** Loads a font file that lies beside the game; returns the font's name. */
  loadFont?(file: string): string | null
  request(request: HostRequest): { abort?(): void } | undefined
  /** Returns an empty text for an unknown key. */
  getStorageSync(key: string): unknown
  setStorageSync(key: string, text: string): void
  removeStorageSync(key: string): void
  createWebAudioContext?(): AudioContext
  onAudioInterruptionEnd?: Subscribe
  onAccelerometerChange?: Subscribe<Motion>
  offAccelerometerChange?: Subscribe<Motion>
  startAccelerometer?(options: object): void
  stopAccelerometer?(options: object): void
  vibrateShort?(options: { type: 'medium' }): void
  setClipboardData?(text: { data: string; success(): void; fail(): void }): void
  showKeyboard?(options: KeyboardOptions): void
  hideKeyboard?(options: object): void
  onKeyboardInput?: Subscribe<{ value: string }>
  offKeyboardInput?: Subscribe<{ value: string }>
  onKeyboardComplete?: Subscribe<{ value: string }>
  offKeyboardComplete?: Subscribe<{ value: string }>
  showModal?(panel: { title: string; content: string; showCancel: boolean }): void
}
