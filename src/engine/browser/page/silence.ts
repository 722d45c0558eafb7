/** Whether anything comes over the network while the page waits for the game's script. */

/** Seconds without anything after which only the connection may be dead, and not the network. */
export const PATIENCE = 10

export const waiting = {
  /** The game's code runs. */
  isOver: false,
  /** Seconds since the script was last asked for. */
  age: 0,
  /**
   * Seconds without anything. Counts from below zero if other files took long to come: the script, larger than they are, then takes
   * long too.
   */
  quiet: 0,
}

/** Reads an answer to its end, or until the game runs: whatever comes tells that the network lives. */
export async function follow(answer: Response) {
  const reader = answer.body!.getReader()
  while (!waiting.isOver && !(await reader.read()).done) waiting.quiet = Math.min(0, PATIENCE - waiting.age)
  void reader.cancel()
}
