/** Whether the player sees the game's page. */

/** Most browsers send two events when the page is hidden or shown: only the first one is reported. */
export function watchPresence(changed: (isThere: boolean) => void) {
  if (typeof document === 'undefined') return () => {}
  let wasThere: boolean | undefined
  const report = (isThere: boolean) => {
    if (isThere === wasThere) return
    wasThere = isThere
    changed(isThere)
  }
  const look = () => report(!document.hidden)
  const leave = () => report(false)
  const comeBack = ({ persisted }: PageTransitionEvent) => persisted && look()
  document.addEventListener('visibilitychange', look)
  // Safari before version 14.5 sends only these when a page is left, reloaded or brought back.
  window.addEventListener('pagehide', leave)
  window.addEventListener('pageshow', comeBack)
  return () => {
    document.removeEventListener('visibilitychange', look)
    window.removeEventListener('pagehide', leave)
    window.removeEventListener('pageshow', comeBack)
  }
}
