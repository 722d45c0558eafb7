import { getNowChapter, MyConstans, startRun } from '../../data/index.ts'
import { gameEvents } from '../../framework/index.ts'

const { msg } = MyConstans

/** Goes on in the chapter challenge, which ends the guide's step. */
export function runGame() {
  startRun(getNowChapter())
  gameEvents.emit(msg.showGameView)
  gameEvents.emit(msg.nextGuide)
}
