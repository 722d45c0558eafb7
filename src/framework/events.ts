/** The two buses on which the rooms talk to each other. */
import { Events } from '../engine/index.ts'

/** What is told with each event. Whoever names events adds to it. */
// biome-ignore lint/suspicious/noEmptyInterface: filled where the names are
export interface Told {}

export const gameEvents = new Events<Told>()
/** Tells one thing only: that the launch configuration has arrived. */
export const directorEvents = new Events()
