/** Measures a level's scene: what a player could not touch or read. */
import { headOf } from '../../../art/people/heads.ts'
import type { PersonArt } from '../../../art/people/names.ts'
import { boxContains, type Node, type Scene } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { LevelFile } from '../file.ts'
import { isBackdrop, isPerson, pictureName } from '../scene/looks.ts'
import { type OnWord, questionLines } from '../scene/question.ts'
import { isBubble, remarksIn } from '../scene/speech.ts'
import { wordsOf } from '../scene/tiles.ts'
import { centre } from './finger.ts'
import { type Game, play } from './play.ts'

/** Finds words that a rule has changed to longer ones than their bubble holds. */
export function tightWords(node: Node): string[] {
  if (!node.active) return []
  const [words] = node.children
  const isTight =
    words?.name === '#words' && node.look?.kind === 'shapes' && (words.width > node.width || words.height > node.height)
  return [...(isTight ? [words.text] : []), ...node.children.flatMap(tightWords)]
}

/** Finds words for wrong answers that do not fit their bubbles. */
export function tightRemarks(root: Node) {
  return remarksIn(root).flatMap(([says, remark]) => {
    const words = wordsOf(says)
    const { text } = words
    words.text = remark
    const tight = tightWords(says)
    words.text = text
    return tight
  })
}

const isTick = (node: Node) => pictureName(node) === 'right-mark'

/** Finds bubbles and ticks that lie on somebody's face. */
export function coveredFaces(root: Node): string[] {
  const shown = seen(root)
  const covers = shown.filter(node => (isBubble(node) || isTick(node)) && node.visible && Math.abs(node.scaleX) > 0.5)
  return shown.flatMap(person => {
    const head = isPerson(person) ? headOf(pictureName(person) as PersonArt) : null
    if (!head) return []
    const { x, y, width, height } = person.ownBox
    const middle = person.toWorld({ x: x + head.x * width, y: y + head.y * height })
    const { scaleX, scaleY } = worldScale(person)
    const reach = { x: head.width * width * scaleX, y: head.height * height * scaleY }
    return covers
      .filter(cover => {
        const point = cover.toWorld()
        const size = isTick(cover) ? 0.25 : 0.5
        const beside = Math.max(0, Math.abs(point.x - middle.x) - cover.width * size)
        const above = Math.max(0, Math.abs(point.y - middle.y) - cover.height * size)
        return Math.hypot(beside / reach.x, above / reach.y) < 0.95
      })
      .map(cover => `${isTick(cover) ? 'the mark' : `the bubble "${cover.name}"`} lies on the face of "${person.name}"`)
  })
}

const seen = (node: Node): Node[] => (node.active && node.opacity > 80 ? [node, ...node.children.flatMap(seen)] : [])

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

/** Opacity goes up to 255 for nodes, but up to 1 for shapes: mixed up, things vanish or hide what they should only tint. */
function mistaken(node: Node): string[] {
  const { look, opacity, name } = node
  const isLost = opacity > 0 && opacity < 1
  const isSolid = look?.kind === 'shapes' && look.shapes.some(shape => (shape.alpha ?? 1) > 1)
  return [
    ...(isLost ? [`"${name}" cannot be seen: the opacity of a node goes up to 255, not to 1`] : []),
    ...(isSolid ? [`"${name}" lets nothing through: the opacity of a shape goes up to 1, not to 255`] : []),
    ...node.children.flatMap(mistaken),
  ]
}

/** The nodes that a scene puts outside the card on purpose. */
function offstageNodes(scene: Scene, parent: Node): Node[] {
  return Object.entries(scene).flatMap(([name, entry]) =>
    [entry].flat().flatMap(({ options, children }, i) => {
      const node = parent.child('look' in entry ? name : `${name}${i}`)
      if (!node) return []
      return [...(options?.offstage ? [node] : []), ...offstageNodes((children ?? {}) as Scene, node)]
    }),
  )
}

/** What a player could not touch or read. */
export function layout(file: LevelFile): string[] {
  const game = play(file)
  const ignored = [game.root, ...offstageNodes(file.scene, game.root)]
  const onCard = touchables(game.root).filter(node => !ignored.includes(node))
  const complaints = [
    ...coveredFaces(game.root),
    ...mistaken(game.root),
    ...looseOnQuestion(file).map(name => `"${name}" lies over the question, but does not follow its words: onWord('…', …)`),
    ...onCard.flatMap(node => untouchable(game, node)),
  ]
  game.close()
  return complaints
}

function untouchable({ root, finger }: Game, node: Node): string[] {
  const complaints: string[] = []
  const { scaleX, scaleY } = worldScale(node)
  const [width, height] = [node.touchSize[0] * scaleX, node.touchSize[1] * scaleY]
  if (Math.min(width, height) < 95.9 && !node.exactTouch)
    complaints.push(`"${node.name}" is too small to touch: ${Math.round(width)} x ${Math.round(height)}`)
  if (!boxContains(LEVEL_CARD, root.fromWorld(centre(node)))) return [...complaints, `"${node.name}" lies off the card`]
  try {
    finger.reach(node)
  } catch (error) {
    complaints.push((error as Error).message)
  }
  return complaints
}

function worldScale(node: Node) {
  let [scaleX, scaleY] = [1, 1]
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) {
    scaleX *= Math.abs(ancestor.scaleX)
    scaleY *= Math.abs(ancestor.scaleY)
  }
  return { scaleX, scaleY }
}

/** Names of nodes over the question that are not placed by `onWord`: they would stay behind if its words moved. */
function looseOnQuestion({ title, scene }: LevelFile) {
  const lines = questionLines(title)
  const isLoose = (thing: OnWord) =>
    thing.onWord === undefined && !isBackdrop(thing) && !thing.options?.offstage && lines.some(line => boxContains(line, thing))
  return Object.entries(scene).flatMap(([name, entry]) => ([entry].flat().some(isLoose) ? name : []))
}
