/** The two buses on which the rooms talk to each other. */
import { Events } from '../engine/index.ts'

export const gameEvents = new Events()
/** Tells one thing only: that the launch configuration has arrived. */
export const directorEvents = new Events()
