/** In development builds the running game is at hand in the browser's console, as `game`. */
import type { GameView } from '../engine/draw/gameView.ts'
import type { Node, Stage } from '../engine/index.ts'
import { common, fw, gameEvents } from '../framework/index.ts'
import { UIManage } from './UIManage.ts'
import { uiPath } from './uiPath.ts'

export function putAtHand(stage: Stage, screen: GameView) {
  const find = (path: string) => stage.top.find(path)
  const tree = (node: Node = stage.top, depth = 0): string =>
    [
      `${'  '.repeat(depth)}${node.name}${node.active ? '' : ' (hidden)'}`,
      ...node.children.map(child => tree(child, depth + 1)),
    ].join('\n')

  const game = {
    stage,
    screen,
    ...{ fw, common, events: gameEvents, views: uiPath.uiName },
    tree: (path?: string) => tree(path ? find(path) : stage.top),
    /** A node by its path: 'levelView/levelListView'. */
    find,
    /** The middle of a node in the page's pixels, where it can be clicked. */
    at(path: string) {
      const { x, y, width, height } = find(path)!.box
      const page = screen.canvas.getBoundingClientRect()
      const unit = page.width / stage.width
      return { x: page.left + (x + width / 2) * unit, y: page.bottom - (y + height / 2) * unit }
    },
    /** Opens a view that no button leads to. */
    open: (path: (typeof uiPath.uiName)[keyof typeof uiPath.uiName]) => UIManage.GetInstance().showUI(path, stage.top),
    /** Stops the loop and advances the clock by hand; `game.screen.paused = false` lets it run again. */
    skip(seconds: number) {
      screen.paused = true
      stage.skip(seconds)
      screen.draw(seconds)
    },
  }
  Object.assign(globalThis, { game })
}
