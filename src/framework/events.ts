/** The two event buses on which the rooms talk to each other. */
import { Events } from '../engine/index.ts'

/** Event names, and the arguments of each. Modules with further events extend it by declaration merging. */
export interface EventPayloads {
  /** In turn: a level is solved, its closing scene has ended, it begins anew. */
  game_success1: []
  game_success2: []
  game_initLevel: []
  /** The screen trembles. */
  game_quake: []
}
export type EventName = keyof EventPayloads
/** Events without arguments. */
export type PlainEvent = { [Name in EventName]: EventPayloads[Name] extends [] ? Name : never }[EventName]

/** The event bus of the whole game. */
export const gameEvents = new Events<EventPayloads>()

/** Has a single event: the launch configuration has arrived. */
export const directorEvents = new Events<{ orvex_httpRequestConfigSuccess: [] }>()
