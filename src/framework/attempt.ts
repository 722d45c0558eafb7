/** Calls a host's function: an error is only logged, and the game goes on. `failed` gives the answer in that case. */
export function attempt<Answer>(tag: string, ask: () => Answer, failed?: () => Answer) {
  try {
    return ask()
  } catch (error) {
    console.error(tag, error)
    return failed?.()
  }
}
