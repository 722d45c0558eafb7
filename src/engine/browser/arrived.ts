/** The last part of the game's script: until it runs, the page waits for a script of which only a part may have come. */
window.endWait?.()
