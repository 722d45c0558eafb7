/** Hearts come back by themselves while there are fewer than the cap: one every four minutes, also while the game is closed. */
import { MyTimeTool } from '../framework/index.ts'
import { GameData } from './GameData.ts'

const SECONDS_PER_HEART = 240

/** Each bar that shows hearts has such a clock, and checks it after every change and once a second. */
export function heartClock() {
  const game = GameData.GetInstance()
  /** Seconds until the next heart, 0 while the hearts are full. */
  let left = 0

  /** Adds the hearts that are due, only once even if several clocks check, and sets the countdown. */
  function check() {
    const missing = game.getDefaultLoveCount() - game.getLoveCount()
    if (missing <= 0) {
      left = 0
      if (game.getLoveRestoreTime() !== -1) game.setLoveRestoreTime(-1)
      return
    }
    const now = MyTimeTool.getTime()
    const start = game.getLoveRestoreTime()
    // The device's clock may have been set back: the time waited until then still counts.
    if (start === -1 || start > now) game.setLoveRestoreTime(now - (left && SECONDS_PER_HEART - left))
    const waited = now - game.getLoveRestoreTime()
    const due = Math.floor(waited / SECONDS_PER_HEART)
    if (due > 0) {
      // The time first: another tab that reads between the two saves would add the hearts again.
      game.setLoveRestoreTime(game.getLoveRestoreTime() + due * SECONDS_PER_HEART)
      game.addLoveCount(Math.min(due, missing))
      check()
    } else left = SECONDS_PER_HEART - waited
  }

  return { check, text: () => (left ? formatTime(left) : '') }
}

/** 04:00, or 01:00:00 from an hour on. */
export function formatTime(seconds: number) {
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
  return parts
    .filter((part, index) => index > 0 || part > 0)
    .map(part => String(part).padStart(2, '0'))
    .join(':')
}
