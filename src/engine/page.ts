/** What the game takes from where it runs. A browser's page is the standard; hosts without one put their own in its place. */
import { browserPage } from './browser/page.ts'
import type { Box, Vec } from './geometry.ts'
import type { Reply } from './http.ts'
import { type StringStorage, useStorage } from './storage.ts'
import type { Phase } from './touch.ts'
import type { EditBox } from './ui/editBox.ts'
import type { TextField } from './ui/textFields.ts'

export interface Page {
  openSurface(parent?: HTMLElement): Surface
  /** A canvas that nobody sees, for texts. */
  makeCanvas(): HTMLCanvasElement
  /** Calls before the next picture, with the milliseconds of a clock that only runs forward. */
  nextFrame(call: (now: number) => void): void
  /** Tells when the player comes back to the game, and when he puts it away. The returned function ends the watch. */
  watchPresence(tell: (isThere: boolean) => void): () => void
  /** Where it can be closed while nobody looks at it: tells that this is the last moment to save. */
  watchClosing?(tell: () => void): void
  loadPicture(address: string): Promise<LoadedPicture>
  /** Gives back the name by which texts ask for it. `range`: the characters that it is for, if not for all. */
  loadFont(file: string, name: string, range?: string): Promise<string>
  /** Throws when no answer came within so many seconds. */
  request(address: string, order: Order, limit: number): Promise<Reply>
  storage: StringStorage
  sound: Sound
  device: Device
  /** `onPage` turns a box of the world into the page's pixels. */
  makeTextField(edit: EditBox, onPage: (box: Box) => Box): TextField
  /** Takes away what stands there until there is a picture of the game. */
  endWelcome(): void
  /** Says there that the game does not come. */
  tellFailure(): void
  /** Between two screens nothing is lost: starts the release that has replaced this one, if there is any. */
  renew(): boolean
}

/** The canvas that the player sees. Its measures are in the page's own pixels, from the upper left corner. */
export interface Surface {
  readonly canvas: HTMLCanvasElement
  /** Real pixels in one of the page's. */
  readonly density: number
  /** Room for the picture; none while a keyboard takes half of it. */
  room(): { width: number; height: number } | undefined
  /** The picture stands in the middle of its room, as high as that and so wide. Gives back the canvas's own width: some fill the room. */
  place(width: number): number
  /** The edges of the placed picture. */
  picture(): { left: number; bottom: number; width: number }
  /** Tells when the room may have changed, and what fingers do. `invites`: where a mouse should become a hand. */
  listen(resized: () => void, touched: Touched, invites?: (at: Vec) => boolean): void
  /** In place of a picture that cannot be drawn. */
  apologise(words: string): void
}

/** Each press is a finger of its own. `now`: the milliseconds of a clock that only runs forward. */
export type Touched = (phase: Phase, finger: number, at: Vec, now: number) => void

export interface LoadedPicture {
  image: ImageBitmap | HTMLImageElement | ImageData
  /** Its colours are already multiplied by its opacity. */
  isPremultiplied: boolean
}

export interface Order {
  method: 'GET' | 'POST'
  body?: string
  /** The body's kind. */
  type?: string
}

export interface Sound {
  /** False where the game stays mute. */
  isThere(): boolean
  /** Calls and alarms interrupt the sound: tells when it stops and when it goes on. */
  open(changed: () => void): AudioContext
  /** Needs no touch, so that clips are ready before the first one. */
  load(address: string): Promise<AudioBuffer>
  /** Tells of every moment in which a silent page may begin to sound. */
  onGesture(wake: () => void): void
}

/** In g, as phones report it to games: upright y is -1, lying on its back z is -1. */
export interface Motion {
  x: number
  y: number
  z: number
}

export interface Device {
  lacks(what: 'motion' | 'fingers'): boolean
  /** Tells every reading until the returned function is called. */
  watchMotion(tell: (motion: Motion) => void): () => void
  vibrate(milliseconds?: number): void
  /** False where the clipboard is closed. */
  copyText(text: string): Promise<boolean>
}

export let page: Page = browserPage

/** Before the game starts. */
export function usePage(other: Page) {
  page = other
  useStorage(other.storage)
}
