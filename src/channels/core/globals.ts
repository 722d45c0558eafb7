/** What hosts put into the page, and what the game puts there for them. */

/** The host's own object, by its name; none where the game runs elsewhere. */
export const hostObject = <Runtime>(name: string) => (globalThis as Record<string, unknown>)[name] as Runtime | undefined

// biome-ignore lint/suspicious/noExplicitAny: each shell passes what it likes, and every function checks it
type Answers = Record<string, (...words: any[]) => unknown>

/** Functions that native shells and portals call by name. An error in the game must not stop the shell. */
export function installGlobals(answers: Answers) {
  for (const [name, answer] of Object.entries(answers))
    Object.assign(globalThis, {
      [name](...words: unknown[]) {
        try {
          return answer(...words)
        } catch (error) {
          console.error(`[${name}]`, error)
        }
      },
    })
}

/** Text that came from outside; nothing where it cannot be read as a record. */
export function readRecord(text: unknown): Record<string, unknown> | undefined {
  try {
    const value = JSON.parse(String(text))
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? value : undefined
  } catch {
    return undefined
  }
}
