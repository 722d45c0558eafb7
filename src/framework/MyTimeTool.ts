/** Date and time in the forms in which the player's records keep them. */
import { wallClock } from '../engine/index.ts'

/** Names a calendar day on the player's clock; equal keys mean the same day. */
export function getHumanDate(date = new Date(wallClock.now())) {
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`
}

export const MyTimeTool = {
  /** Whole seconds since 1970. */
  getTime: () => Math.floor(wallClock.now() / 1000),
  getDate: () => getHumanDate(),
}
