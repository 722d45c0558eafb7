/** Changes between the normal chapters and the special modes: the chapter list comes up anew. */
import { type Mode, MyConstans } from '../data/index.ts'
import { gameEvents } from '../framework/index.ts'

export const playMode = (mode: Mode) => gameEvents.emit(MyConstans.msg.showLevelView, false, mode)
