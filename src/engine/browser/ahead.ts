/** Files for the game. The page itself has asked for those of the first screens, before there was any code: index.html. */

declare global {
  interface Window {
    /** By their addresses, each for the first who wants it: whoever tries again fetches anew. */
    ahead?: Record<string, Promise<Blob> | undefined>
    /** While the code was still to come, the line was nearly its own. */
    expectAll?(): void
  }
}

export async function fetchFile(address: string, order?: RequestInit): Promise<Blob> {
  const { ahead = {} } = window
  const coming = ahead[address]
  delete ahead[address]
  if (coming) return coming
  const answer = await fetch(address, order)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  return answer.blob()
}
