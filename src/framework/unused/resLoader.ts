/** Loads pictures for code that wants a callback. Nothing uses it: the pictures of a scene load by themselves. */
import { pictures } from '../../engine/index.ts'

export const resLoader = {
  /** The picture stays in memory until `releaseRes`; one that did not load needs no release. */
  async loadRes(path: string, callback: (error?: Error, picture?: unknown) => void) {
    const item = pictures.use(path)
    await item.ready
    if (!item.failed) return callback(undefined, item.asset)
    pictures.release(path)
    callback(new Error(`${path} did not load`))
  },
  releaseRes: (path: string) => pictures.release(path),
}
