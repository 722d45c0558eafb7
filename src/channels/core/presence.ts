/** Tells when the player comes back to the game, and when he puts it away. The returned function ends the watch. */
export function watchPresence(tell: (isThere: boolean) => void) {
  if (typeof document === 'undefined') return () => {}
  const heard = () => tell(!document.hidden)
  document.addEventListener('visibilitychange', heard)
  return () => document.removeEventListener('visibilitychange', heard)
}
