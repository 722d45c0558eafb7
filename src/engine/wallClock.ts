/** The time of day, apart from the game's clock. Rules about hearts, days and opponents read it here, and tests set it. */
export const wallClock = {
  /** Milliseconds since 1970. */
  now: () => Date.now(),
}
