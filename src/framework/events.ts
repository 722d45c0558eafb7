/** The two buses on which the rooms talk to each other. */
import { Events } from '../engine/index.ts'

/** The names of events, and what is told with each. Whoever names further ones adds to it. */
export interface Told {
  /** A level is solved; its closing scene has ended; it begins anew. */
  game_success1: []
  game_success2: []
  game_initLevel: []
  /** The screen trembles. */
  game_quake: []
}
export type EventName = keyof Told
/** Those that come without a word. */
export type PlainEvent = { [Name in EventName]: Told[Name] extends [] ? Name : never }[EventName]

export const gameEvents = new Events<Told>()

/** Tells one thing only: that the launch configuration has arrived. */
export const directorEvents = new Events<{ orvex_httpRequestConfigSuccess: [] }>()
