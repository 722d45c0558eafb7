/** Tools for the browser's console and for tests in the browser; development builds put them at hand as `game`. */
import type { Node } from '../node.ts'
import type { GameView } from './gameView.ts'

export function consoleTools(view: GameView) {
  const { stage } = view

  /** Finds a node by its path, with or without the top node: 'Canvas/menu/startBtn' or 'menu/startBtn'. */
  const find = (path: string): Node => {
    const node = path === stage.top.name ? stage.top : stage.top.find(path.replace(`${stage.top.name}/`, ''))
    if (!node) throw new Error(`There is no node "${path}"`)
    return node
  }

  const tree = (from: Node | string = stage.top): string => {
    const node = typeof from === 'string' ? find(from) : from
    const below = node.children.flatMap(child => tree(child).split('\n'))
    return [`${node.name}${node.active ? '' : ' (hidden)'}`, ...below.map(line => `  ${line}`)].join('\n')
  }

  return {
    stage,
    view,
    find,
    tree,
    /** The middle of a node's touch area, in the page's pixels: where a finger would go. */
    place(what: Node | string) {
      const node = typeof what === 'string' ? find(what) : what
      const { x, y, width, height } = node.ownBox
      return view.toPage(node.toWorld({ x: x + width / 2, y: y + height / 2 }))
    },
    /** Advances the clock at once; the loop stands still until `play`. */
    skip(seconds: number) {
      view.paused = true
      stage.skip(seconds)
      view.draw(seconds)
    },
    play() {
      view.paused = false
    },
  }
}

export type ConsoleTools = ReturnType<typeof consoleTools>

declare global {
  interface Window {
    /** Only in development builds. */
    game: ConsoleTools
  }
}
