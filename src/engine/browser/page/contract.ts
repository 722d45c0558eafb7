/**
 * What the page's own scripts and the game have of each other. The scripts of this folder run before any file has come: so
 * tools/pageScripts.ts writes them into index.html.
 */

/** A request that has been made. */
export interface Asked {
  answer: Promise<Response>
  stop: AbortController
}

declare global {
  interface Window {
    /** Prefetched files by address. The game takes each once: a retry fetches it again. */
    prefetched?: Record<string, Asked | undefined>
    /**
     * Called once the code has loaded: starts all remaining prefetches, which until then went one at a time to leave room for the
     * code.
     */
    prefetchAll?(): void
    /** Called once all of the game's script has run: the page no longer asks for it again. */
    endWait?(): void
    /** Fetches the game's script anew, and reloads the page with it. */
    startAnew?(isTapped?: boolean): Promise<void>
    /** Tells the player on the loading screen that the game does not load, or why it cannot. */
    tellFailure?(why?: string): void
    /** Fades the loading screen out. */
    showGame?(): void
  }
}
