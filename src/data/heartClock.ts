/** Hearts come back by themselves while there are fewer than the cap: one every four minutes, also while the game is closed. */
import { MyTimeTool } from '../framework/index.ts'
import { GameData } from './GameData.ts'

const secondsForOne = 240

/** Each bar that shows hearts has one, checks it after every change and calls `second` once a second. */
export function heartClock() {
  const game = GameData.GetInstance()
  /** Seconds until the next heart, 0 while the hearts are full. */
  let left = 0

  /** Pays the hearts that are due, however many clocks ask, and sets the countdown by the time of day. */
  function check() {
    const missing = game.getDefaultLoveCount() - game.getLoveCount()
    if (missing <= 0) {
      left = 0
      if (game.getLoveRestoreTime() !== -1) game.setLoveRestoreTime(-1)
      return
    }
    const now = MyTimeTool.getTime()
    if (game.getLoveRestoreTime() === -1) game.setLoveRestoreTime(now)
    const waited = now - game.getLoveRestoreTime()
    const due = Math.floor(waited / secondsForOne)
    if (due > 0) {
      game.addLoveCount(Math.min(due, missing))
      game.setLoveRestoreTime(game.getLoveRestoreTime() + due * secondsForOne)
      check()
    } else left = waited > 0 ? secondsForOne - waited : left || secondsForOne
  }

  /** The countdown pays by itself only where the device's clock was set back meanwhile. */
  function second() {
    if (left === 0 || --left > 0) return
    const now = MyTimeTool.getTime()
    if (now < game.getLoveRestoreTime()) {
      game.addLoveCount(1)
      game.setLoveRestoreTime(now)
    }
    check()
  }

  return { check, second, text: () => (left ? formatTime(left) : '') }
}

/** 04:00, or 01:00:00 from an hour on. */
export function formatTime(seconds: number) {
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
  return parts
    .filter((part, index) => index > 0 || part > 0)
    .map(part => String(part).padStart(2, '0'))
    .join(':')
}
