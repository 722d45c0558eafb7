/** Measures a level's scene: what a player could not touch or read. */
import type { Node } from '../../engine/index.ts'
import { CARD } from './drag.ts'
import type { LevelFile } from './file.ts'
import { centre } from './finger.ts'
import { play } from './play.ts'

/** Words that were changed to longer ones than their bubble holds. */
export function tightWords(node: Node): string[] {
  if (!node.active) return []
  const [words] = node.children
  const isTight = words?.name === '#words' && node.look?.kind === 'shapes' && words.width > node.width
  return [...(isTight ? [words.text] : []), ...node.children.flatMap(tightWords)]
}

export const touchables = (root: Node): Node[] => {
  const found: Node[] = []
  const visit = (node: Node) => {
    if (!node.active) return
    if (node.listens && !node.blocks) found.push(node)
    node.children.forEach(visit)
  }
  visit(root)
  return found
}

/** What a player could not touch or read. */
export function layout(file: LevelFile): string[] {
  const game = play(file)
  const complaints: string[] = []
  const origin = game.root.toWorld()
  for (const node of touchables(game.root)) {
    if (node === game.root || node.offstage) continue
    const [width, height] = node.touchSize
    const { scaleX, scaleY } = worldScale(node)
    const [w, h] = [width * scaleX, height * scaleY]
    if (Math.min(w, h) < 95.9 && !node.small)
      complaints.push(`"${node.name}" is too small to touch: ${Math.round(w)} x ${Math.round(h)}`)
    const at = centre(node)
    const [x, y] = [at.x - origin.x, at.y - origin.y]
    if (x < CARD.x || x > CARD.x + CARD.width || y < CARD.y - 10 || y > CARD.y + CARD.height) {
      complaints.push(`"${node.name}" lies off the card`)
      continue
    }
    try {
      game.finger.reach(node)
    } catch (error) {
      complaints.push((error as Error).message)
    }
  }
  const lines = file.title.split('\n')
  const room = lines.length > 2 ? 18 : 14
  if (lines.some(line => widthOf(line) > room)) complaints.push(`the question has a line of more than ${room} characters`)
  game.close()
  return complaints
}

function worldScale(node: Node) {
  let [scaleX, scaleY] = [1, 1]
  for (let at: Node | null = node; at; at = at.parent) {
    scaleX *= Math.abs(at.scaleX)
    scaleY *= Math.abs(at.scaleY)
  }
  return { scaleX, scaleY }
}

/** In Chinese characters: letters and digits are half as wide. */
const widthOf = (line: string) => [...line].reduce((sum, sign) => sum + (sign <= '~' ? 0.55 : 1), 0)
