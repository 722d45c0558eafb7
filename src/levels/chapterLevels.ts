/** The levels of the chapter being played: loaded ahead of the player, with their pictures, and let go behind him. */
import { GameData, placeInChapter } from '../data/index.ts'
import { artOf, insist, pictures } from '../engine/index.ts'
import { loadLevel } from './index.ts'
import type { LevelFile } from './kit/file.ts'

interface Kept {
  file?: LevelFile
  art: readonly string[]
  /** With its pictures. */
  ready?: Promise<LevelFile>
}

/** A level is shown without those pictures that take longer. */
const PATIENCE = 2500
const pause = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms))

class ChapterLevels {
  private kept = new Map<number, Kept>()
  private numbers: readonly number[] = []

  /** From the player's level on, one after the other. */
  async open() {
    const game = GameData.GetInstance()
    const numbers = game.getChallengeLevels()
    if (String(numbers) === String(this.numbers)) return
    this.close()
    this.numbers = numbers
    for (const number of numbers.slice(placeInChapter())) {
      if (numbers !== this.numbers) return
      await this.take(number).catch(error => console.warn(`[chapterLevels] ${number}:`, error))
    }
  }

  close() {
    for (const number of [...this.kept.keys()]) this.release(number)
    this.numbers = []
  }

  /** Without waiting, or nothing. */
  atHand = (number: number | undefined) => (number === undefined ? undefined : this.kept.get(number)?.file)

  take(number: number): Promise<LevelFile> {
    const known = this.kept.get(number)?.ready
    if (known) return known
    const kept: Kept = { art: [] }
    this.kept.set(number, kept)
    kept.ready = this.load(number, kept)
    // What failed is asked for again the next time.
    kept.ready.catch(() => this.release(number, kept))
    return kept.ready
  }

  release(number: number, only = this.kept.get(number)) {
    const kept = this.kept.get(number)
    if (!kept || kept !== only) return
    this.kept.delete(number)
    pictures.releaseAll(kept.art)
    kept.art = []
  }

  private async load(number: number, kept: Kept) {
    const file = await insist(() => loadLevel(number), { tries: 3 })
    if (this.kept.get(number) !== kept) return file
    kept.art = [...new Set(artOf(file.scene))]
    const items = kept.art.map(one => pictures.use(one))
    await Promise.race([Promise.all(items.map(item => item.ready)), pause(PATIENCE)])
    kept.file = file
    return file
  }
}

export const chapterLevels = new ChapterLevels()
