/** Platform adapter: what the game takes from where it runs. Hosts without a page put their own in place of the browser's. */
import { browserEnvironment } from './browser/environment.ts'
import type { Box, Vec } from './geometry.ts'
import type { Reply } from './http.ts'
import { useStorage } from './storage.ts'
import type { StringStorage } from './stringStorage.ts'
import type { Phase } from './touch.ts'
import type { EditBox } from './ui/editBox.ts'
import type { TextField } from './ui/textFields.ts'

export interface Environment {
  openSurface(parent?: HTMLElement): Surface
  /** A canvas that nobody sees, for texts. */
  makeCanvas(): HTMLCanvasElement
  /** Calls `call` before the next frame, with the milliseconds of a clock that only runs forward. */
  nextFrame(call: (now: number) => void): void
  /** Calls `changed` when the player comes back to the game, and when he puts it away. The returned function ends the watch. */
  watchPresence(changed: (isThere: boolean) => void): () => void
  /** For platforms that may close the game while it is hidden: calls `save` at the last moment. */
  watchClosing?(save: () => void): void
  loadPicture(address: string): Promise<LoadedPicture>
  /** Returns the name by which texts ask for the font. `range`: the characters that the font is for, if not for all. */
  loadFont(file: string, name: string, range?: string): Promise<string>
  /** Throws when no answer came within `timeout` seconds. */
  request(address: string, request: HttpRequest, timeout: number): Promise<Reply>
  storage: StringStorage
  sound: Sound
  device: Device
  /** `onPage` turns a box of the world into the page's pixels. */
  makeTextField(edit: EditBox, onPage: (box: Box) => Box): TextField
  hideLoadingScreen(): void
  /** Tells the player on the loading screen that the game does not load, or why it cannot. */
  showLoadingFailure(why?: string): void
  /**
   * Reloads the game if a newer release has replaced this one. Called between two screens, where nothing is lost. `hasFailed`:
   * something did not load, so the server is asked for its release. The promise resolves if the game goes on as it is; undefined if
   * there is nothing to wait for.
   */
  reloadIfOutdated(hasFailed?: boolean): Promise<void> | undefined
}

/** The canvas that the player sees. Its measures are in the page's own pixels, from the upper left corner. */
export interface Surface {
  readonly canvas: HTMLCanvasElement
  /** Device pixels in one pixel of the page. */
  readonly density: number
  /**
   * The area that the canvas may fill; undefined while a phone's keyboard covers half of the page. `covered`: the height of the
   * strip at its upper edge that lies under the phone's camera and clock.
   */
  availableArea(): { width: number; height: number; covered: number } | undefined
  /** Centres the stage, which is `width` wide. Returns the width of the canvas, which may be larger. */
  place(width: number): number
  /** Edges and width of the stage, once placed. */
  stageBox(): { left: number; bottom: number; width: number }
  /** `resized`: the screen's size may have changed. `touched`: what fingers do. `hasHandCursor`: where the mouse becomes a hand. */
  listen(resized: () => void, touched: PointerListener, hasHandCursor: (point: Vec) => boolean): void
}

/** `finger`: a new number for each press. `now`: the milliseconds of a clock that only runs forward. */
export type PointerListener = (phase: Phase, finger: number, point: Vec, now: number) => void

export interface LoadedPicture {
  image: ImageBitmap | HTMLImageElement | ImageData
  /** Its colours are already multiplied by its opacity. */
  isPremultiplied: boolean
}

export interface HttpRequest {
  method: 'GET' | 'POST'
  body?: string
  /** The body's media type. */
  type?: string
}

export interface Sound {
  /** False where the game has no sound. */
  isThere(): boolean
  /** Phone calls and alarms interrupt the sound: `changed` is called when it stops and when it goes on. */
  open(changed: () => void): AudioContext
  /** Loads a clip, even before the first touch, so that it is ready by then. */
  load(address: string): Promise<AudioBuffer>
  /** Calls `wake` at each touch or key press: only then do browsers let a page begin to sound. */
  onGesture(wake: () => void): void
}

/** Acceleration in g, gravity included: y is -1 when the phone stands upright, z is -1 when it lies on its back. */
export interface Motion {
  x: number
  y: number
  z: number
}

export interface Device {
  lacks(what: 'motion' | 'fingers'): boolean
  /** Reports every reading of the motion sensor until the returned function is called. */
  watchMotion(read: (motion: Motion) => void): () => void
  vibrate(milliseconds?: number): void
  /** Returns false where the game may not use the clipboard. */
  copyText(text: string): Promise<boolean>
}

export let environment: Environment = browserEnvironment

/** Replaces the platform adapter, before the game starts. */
export function useEnvironment(other: Environment) {
  environment = other
  useStorage(other.storage)
}
