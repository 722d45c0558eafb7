/** Hosts fail as they like: what one throws stands in the log, and the game goes on. `failed` answers in its place. */
export function attempt<Answer>(tag: string, ask: () => Answer, failed?: () => Answer) {
  try {
    return ask()
  } catch (error) {
    console.error(tag, error)
    return failed?.()
  }
}
