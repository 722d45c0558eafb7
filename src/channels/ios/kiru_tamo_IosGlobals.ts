/** What the iOS app says before its advertisements stand is an event of the game; they then take the function over. */
import { gameEvents } from '../../framework/index.ts'
import { installGlobals } from '../core/globals.ts'

installGlobals({
  iOSSendMsg(word) {
    gameEvents.emit(word as 'game_quake')
    return 'abcd'
  },
})
