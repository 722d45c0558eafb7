/** Calls methods of the Android or iOS app around the game, by their names. In a browser nothing happens. */
import { attempt } from './attempt.ts'

interface AndroidShell {
  [method: string]: ((...args: string[]) => unknown) | undefined
}
interface Shells {
  /** Put into the page by the Android activity. */
  nativeShell?: AndroidShell
  webkit?: { messageHandlers?: { nativeShell?: { postMessage(message: { method: string; words: string[] }): void } } }
}

/** Whether the app has this method. On iOS single methods cannot be checked, only the app itself. */
export function knowsNative(method: string) {
  const { nativeShell, webkit } = globalThis as Shells
  return !!(nativeShell ? nativeShell[method] : webkit?.messageHandlers?.nativeShell)
}

/** Calls a method of the app without waiting for an answer. Its errors are only logged. */
export function tellNative(method: string, ...args: string[]) {
  attempt(`[native][${method}]`, () => callNative(method, ...args))
}

/** Returns what the Android activity answers; the iOS app controller answers through global functions only. */
export function callNative(method: string, ...args: string[]): unknown {
  const { nativeShell, webkit } = globalThis as Shells
  if (nativeShell) return nativeShell[method]?.(...args)
  webkit?.messageHandlers?.nativeShell?.postMessage({ method, words: args })
}
