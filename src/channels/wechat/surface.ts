/** The canvas on the screen of a host without a page, and the fingers on it. */
import type { PointerListener, Surface } from '../../engine/environment.ts'
import type { Phase } from '../../engine/index.ts'
import type { Finger, PageRuntime, Touches } from './pageRuntime.ts'

/** Pixels that the status bar takes, at most, on phones without a camera in the screen: all screens leave room for that. */
const PLAIN_BAR = 28

/** The host stretches its canvas over the whole screen. */
export function fullScreen(host: PageRuntime, canvas: HTMLCanvasElement): Surface {
  const { windowWidth, windowHeight, pixelRatio: density, statusBarHeight = 0 } = host.getSystemInfoSync()
  let room = { width: windowWidth, height: windowHeight, covered: statusBarHeight > PLAIN_BAR ? statusBarHeight : 0 }
  /** Where the stage was placed: fingers that are down while the screen's size changes go on from there. */
  let stageBox = { left: 0, bottom: room.height, width: room.width }
  // PixiJS listens on the canvas for the loss of the WebGL context, but some hosts' canvases cannot have listeners.
  canvas.addEventListener ??= () => {}
  canvas.removeEventListener ??= () => {}
  return {
    canvas,
    density,
    availableArea: () => room,
    place(width) {
      stageBox = { left: (room.width - width) / 2, bottom: room.height, width }
      return room.width
    },
    stageBox: () => stageBox,
    listen(resized, touched) {
      host.onWindowResize?.(({ windowWidth: width, windowHeight: height }) => {
        room = { ...room, width, height }
        resized()
      })
      listenToFingers(host, touched)
    },
  }
}

function listenToFingers(host: PageRuntime, touched: PointerListener) {
  /** Finger numbers by touch identifier, which hosts reuse for the next press. */
  const fingers = new Map<number, number>()
  let count = 0
  const follow = (phase: Phase, { identifier, clientX: x, clientY: y }: Finger, time: number) => {
    if (phase === 'start') fingers.set(identifier, ++count)
    const finger = fingers.get(identifier)
    if (finger !== undefined) touched(phase, finger, { x, y }, time)
    if (phase === 'end' || phase === 'cancel') fingers.delete(identifier)
  }
  const handle =
    (phase: Phase) =>
    ({ changedTouches, timeStamp = Date.now() }: Touches) => {
      for (const touch of changedTouches) follow(phase, touch, timeStamp)
    }
  host.onTouchStart(handle('start'))
  host.onTouchMove(handle('move'))
  host.onTouchEnd(handle('end'))
  host.onTouchCancel(handle('cancel'))
}
