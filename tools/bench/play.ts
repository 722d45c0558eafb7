/** Solves chapters in the running game; the benchmark loads this file into the game's page. */

import { playViews } from '../../src/challenge/play/prefetchChapter.ts'
import { Cfg, firstLevelOf, levelNumbers, MyConstans, startRun } from '../../src/data/index.ts'
import { gameEvents } from '../../src/framework/index.ts'
import { chapterLevels } from '../../src/levels/chapterLevels.ts'
import { levelFiles } from '../../src/levels/files.ts'
import { loadLevel } from '../../src/levels/index.ts'
import type { LevelFile, OpenLevel } from '../../src/levels/kit/file.ts'
import { Finger } from '../../src/levels/kit/test/finger.ts'
import { UIManage } from '../../src/shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../src/shell/uiPath.ts'

const { game } = window
const { stage, view } = game
view.paused = true
const { msg } = MyConstans
const uiManage = UIManage.GetInstance()
const { levelView, gameMatchView, gameSuccessView, gameFinishView } = uiPath.uiName

/** Runs the game's clock fast until `isThere`, with short pauses in which files can load. */
async function until(what: string, isThere: () => unknown) {
  for (let i = 0; !isThere(); i++) {
    if (i > 10_000) throw new Error(`Never came: ${what}`)
    game.skip(0.1)
    await new Promise(done => setTimeout(done, 5))
  }
}
const untilShown = (path: ViewPath) => until(path, () => uiManage.nodeOf(path)?.active)

const chapters = Cfg.Chapter.rows.filter(row => levelNumbers(row).every(number => levelFiles.has(number)))

let open: OpenLevel
const watched = new Set<LevelFile>()
function watch(file: LevelFile) {
  if (watched.has(file)) return
  watched.add(file)
  const { open: usual } = file
  file.open = parent => {
    open = usual(parent)
    return open
  }
}

/** Milliseconds of the main thread from the tap until the next level is drawn. */
function goOn() {
  const button = uiManage.nodeOf(gameSuccessView)!.part('nodeContent/#panel/nodeRun').box
  const tap = (phase: 'start' | 'end') => {
    stage.touch(phase, 1, button.x + button.width / 2, button.y + button.height / 2)
    stage.step()
    view.draw(1 / 60)
  }
  tap('start')
  // Lets the graphics process finish what it still has to paint, so that this is not measured.
  ;(view.renderer.gl as WebGL2RenderingContext).finish()
  const start = performance.now()
  const solved = open
  tap('end')
  if (open === solved) throw new Error('The tap leads nowhere')
  return performance.now() - start
}

export async function playChapter(index: number): Promise<number[]> {
  const chapter = chapters[index % chapters.length]!
  const numbers = levelNumbers(chapter)
  for (const number of numbers) watch(await loadLevel(number))
  gameEvents.emit(msg.showLevelView)
  await untilShown(levelView)
  // Waits for the rewards that pop up over the chapter list, then closes them.
  stage.skip(3)
  uiManage.destroyAllUI()
  startRun(chapter.id - 1, firstLevelOf(chapter.id - 1))
  // Loaded beforehand: with the clock this fast, a short wait for the network would look like a dead connection.
  await Promise.all([...numbers.map(chapterLevels.take), ...[gameMatchView, ...playViews].map(path => uiManage.prepare(path))])
  gameEvents.emit(msg.showGameView)

  const times: number[] = []
  for (const number of numbers) {
    await until(`level ${number}`, () => open?.file.number === number)
    // A tap right after the last one would count as a double tap.
    game.skip(0.5)
    open.file.solve(new Finger(stage, open.root), open.nodes)
    if (number === numbers.at(-1)) break
    await untilShown(gameSuccessView)
    // Waits until the success panel has popped in.
    game.skip(1)
    times.push(goOn())
  }
  await untilShown(gameFinishView)
  return times
}
