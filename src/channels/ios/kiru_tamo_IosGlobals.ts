/** Emits the iOS app's messages as game events, until the ad controller replaces `iOSSendMsg` with its own function. */
import { gameEvents } from '../../framework/index.ts'
import { installGlobals } from '../core/globals.ts'

installGlobals({
  iOSSendMsg(word) {
    gameEvents.emit(word as 'game_quake')
    return 'abcd'
  },
})
