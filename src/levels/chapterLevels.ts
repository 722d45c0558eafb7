/** Prefetches the current chapter's levels with their pictures; releases them when the chapter changes or the screen closes. */
import type { Art } from '../art/index.ts'
import { GameData, placeInChapter } from '../data/index.ts'
import { artOf, downloads, pictures, retry } from '../engine/index.ts'
import { loadLevel } from './index.ts'
import type { LevelFile } from './kit/file.ts'

interface Kept {
  /** Set once the level and all its pictures are loaded. */
  file?: LevelFile
  ready?: Promise<LevelFile>
  release: (() => void)[]
}

/** Tick and cross, preloaded with every level. */
const marks: readonly Art[] = ['right-mark', 'wrong-mark']
const artOfLevel = ({ scene }: LevelFile) => [...artOf(scene), ...marks]

class ChapterLevels {
  private kept = new Map<number, Kept>()
  private numbers: readonly number[] = []

  /** Loads the player's level, then prefetches the following ones one by one. */
  async open() {
    const numbers = GameData.GetInstance().getChallengeLevels()
    if (String(numbers) === String(this.numbers)) return
    for (const number of [...this.kept.keys()]) if (!numbers.includes(number)) this.release(number)
    this.numbers = numbers
    const [first, ...others] = numbers.slice(placeInChapter())
    if (first !== undefined) await this.take(first).catch(warn(first))
    for (const number of others) if (numbers === this.numbers) await this.prefetch(number)
  }

  close() {
    for (const number of [...this.kept.keys()]) this.release(number)
    this.numbers = []
  }

  /** The level if it is loaded with its pictures, else undefined. */
  atHand = (number: number | undefined) => (number === undefined ? undefined : this.kept.get(number)?.file)

  /** Loads a level for a caller that waits for it. Rejects if its code or one of its pictures fails to load. */
  take = (number: number): Promise<LevelFile> => {
    const kept = this.keep(number)
    if (!kept.ready) {
      kept.ready = this.load(number, kept)
      // After a failure the next call loads it again.
      kept.ready.catch(() => this.release(number, kept))
    }
    return kept.ready
  }

  /** Prefetches a level at low priority, with retries. Always resolves: a failure is only logged. */
  async prefetch(number: number) {
    const kept = this.keep(number)
    try {
      if (!kept.ready) {
        const file = await retry(() => loadLevel(number), {}, downloads.soon)
        if (this.kept.get(number) !== kept) return
        const { ready, release } = pictures.prefetch(artOfLevel(file), downloads.soon)
        kept.release.push(release)
        await ready
        if (this.kept.get(number) !== kept) return
      }
      await this.take(number)
    } catch (error) {
      warn(number)(error)
    }
  }

  release(number: number, only = this.kept.get(number)) {
    const kept = this.kept.get(number)
    if (!kept || kept !== only) return
    this.kept.delete(number)
    for (const release of kept.release) release()
  }

  private keep(number: number) {
    const kept = this.kept.get(number) ?? { release: [] }
    this.kept.set(number, kept)
    return kept
  }

  private async load(number: number, kept: Kept) {
    const file = await retry(() => loadLevel(number))
    if (this.kept.get(number) !== kept) return file
    const art = artOfLevel(file)
    kept.release.push(() => pictures.releaseAll(art))
    await pictures.preload(art)
    kept.file = file
    return file
  }
}

const warn = (number: number) => (error: unknown) => console.warn(`[chapterLevels] ${number}:`, error)

export const chapterLevels = new ChapterLevels()
