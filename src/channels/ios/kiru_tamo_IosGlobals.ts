/** Emits the iOS app's messages as game events, until the ad controller replaces this function with its own. */
import { gameEvents } from '../../framework/index.ts'
import { installGlobals } from '../core/globals.ts'

installGlobals({
  iOSSendMsg(word) {
    gameEvents.emit(word as 'game_quake')
    return 'abcd'
  },
})
