/** Counts the levels through all chapters. No screen uses it: they read the progress in each chapter. */
import { common } from '../common.ts'
import { fw } from '../fw.ts'

export class kiru_vemo_lvlIndexCtrler {
  isPlaying = false
  private count = common.maxLevel
  private next = this.firstOpen(this.count)
  private current = this.next
  private game?: number

  /** The first level not yet cleared; the number of levels + 1 once all are cleared. */
  get nextRlsLv() {
    return this.next
  }
  get maxLv() {
    return this.count
  }
  get currentLevel() {
    return this.current
  }
  /** How many levels are cleared in a row, from the first one on. */
  get clearLvCount() {
    return this.firstOpen(common.maxLevel) - 1
  }

  get currentGameIndex() {
    return this.game
  }
  set currentGameIndex(index) {
    this.game = index
    if (index !== 0) return
    this.count = common.maxLevel
    this.updateNextRlsLv()
  }

  updateNextRlsLv() {
    this.next = this.firstOpen(this.count)
  }

  saveLevelInfo() {
    const { clearLv } = fw.lsd
    if (clearLv.value[this.current]) return
    clearLv.value[this.current] = 1
    clearLv.update()
    if (fw.isNeedSyncLocal2Server) setTimeout(() => fw.cls.dataSync?.dataSyncLocal2Server(), 1000)
    this.updateNextRlsLv()
  }

  jumpToLv(level = this.next) {
    this.current = Math.min(level, this.count)
    common.currentLevel = this.current
  }

  private firstOpen(count: number) {
    const cleared = fw.lsd.clearLv.value
    let level = 1
    while (level <= count && cleared[level]) level++
    return level
  }
}
