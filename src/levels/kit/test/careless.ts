/**
 * A hand that does not think: it takes hold of what the solution never touches, and pulls it anywhere,
 * or strokes across bare ground. It must not solve a level.
 */
import { distanceFromBox, type Node, seededRandom, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { LevelFile } from '../file.ts'
import { coverAt, isMostlyOn } from '../judge/sight.ts'
import { isBackdrop } from '../scene/looks.ts'
import { isBubble } from '../scene/speech.ts'
import { begin, finish, touchAt } from './byPlace.ts'
import { type Game, play, solve, solved } from './play.ts'
import { opaqueThingsAt, thingsIn } from './seen.ts'

const PULLS = 12
/** The share of gestures that are strokes across bare ground. */
const SWEEPS = 0.25
/** A stroke across the ground begins so far from what the solution touches: nearer, it may be meant for that. */
const MIN_DISTANCE = 100

/** Complaints about ways in which a careless hand solves the level, with the gestures for `--try`. */
export function careless(file: LevelFile, games: number): string[] {
  const parts = file.checks.strokesAnywhere ? null : partsOf(file)
  if (!parts) return []
  const solutions = new Map<string, string>()
  for (let seed = 1; seed <= games; seed++) {
    const pulls = solvingPulls(file, parts, seededRandom(seed * 7919))
    const last = pulls?.at(-1)
    if (pulls && last && !solutions.has(last.name)) solutions.set(last.name, shortest(file, gesturesOf(pulls)).join(' ; '))
  }
  return [...solutions].map(
    ([name, gestures]) => `"${name}" has no part in the solution, but pulling it solves: --try '${gestures}'`,
  )
}

interface Pull {
  /** What was pulled. */
  name: string
  /** As `--try` takes it. */
  gesture: string
}
const gesturesOf = (pulls: readonly Pull[]) => pulls.map(({ gesture }) => gesture)

/** Plays one game; returns its pulls if they solved the level. */
function solvingPulls(file: LevelFile, parts: Set<string>, random: () => number) {
  const game = begin(file)
  const pulls: Pull[] = []
  while (pulls.length < PULLS && !game.level.isEnd) {
    const pull = random() < SWEEPS ? anySweep(game, parts, random) : anyPull(game, parts, random)
    if (!pull) break
    pulls.push(pull)
    touchAt(game, pull.gesture)
  }
  if (game.level.isEnd) finish(game)
  game.close()
  return solved(game) ? pulls : null
}

/** Names of what the solution takes hold of, and of what belongs to that; none if it touches nothing. */
function partsOf(file: LevelFile): Set<string> | null {
  const game = play(file)
  const parts = new Set<string>()
  const { stage } = game
  const touch = stage.touch.bind(stage)
  const add = (node: Node | null) => node?.look && parts.add(pathOf(node))
  stage.touch = (phase, id, x, y) => {
    if (phase === 'start') add(stage.hit({ x, y }))
    // The things under the finger at both ends of a stroke are part of the solution: either can be brought to the other.
    if (phase === 'start' || phase === 'end') for (const thing of opaqueThingsAt(game.root, { x, y })) add(thing)
    touch(phase, id, x, y)
  }
  for (const node of file.checks.alsoSolves?.(game.nodes) ?? []) add(node)
  const isTouched = (node: Node) => parts.has(pathOf(node))
  try {
    solve(game)
  } catch {
    // Errors of the solution are ignored here, as `replay` reports them.
  }
  for (const { thing, goal } of game.level.pairs)
    if (isTouched(thing) || isTouched(goal)) for (const node of [thing, goal]) add(node)
  game.close()
  return parts.size > 0 ? parts : null
}

function anyPull({ root, nodes, file }: Game, parts: Set<string>, random: () => number) {
  const things = thingsIn(root)
  // What the level lists in `alsoSolves` is part of the solution, even if it is as wide as scenery.
  const named = (file.checks.alsoSolves?.(nodes) ?? []).filter(node => node.activeInTree)
  const belongs = [...things.filter(node => parts.has(pathOf(node))), ...named]
  // Things inside a node of the solution belong to it, even if that node is ground and counts as no thing itself.
  const owned = nodesIn(root).filter(node => !isBackdrop(node) && parts.has(pathOf(node)))
  const others = things.filter(node => !belongs.some(part => isPartOf(node, part)) && !owned.some(part => node.isIn(part)))
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]
  const pointOn = ({ box }: Node) => ({ x: box.x + box.width * random(), y: box.y + box.height * random() })
  for (let i = 0; i < 40; i++) {
    const thing = pick(others)
    if (!thing) return null
    const from = onCard(root, pointOn(thing))
    if (!from || opaqueThingsAt(root, root.toWorld(from))[0] !== thing || isBeside(root, owned, from)) continue
    const goal = pick(things)!
    const to = (random() < 0.8 && onCard(root, pointOn(goal))) || anywhere(random)
    return { name: thing.name, gesture: `${from.x},${from.y} ${to.x},${to.y}` }
  }
  return null
}

/** A stroke across bare ground, by which players try whether the scene scrolls. */
function anySweep({ root }: Game, parts: Set<string>, random: () => number) {
  const owned = nodesIn(root).filter(node => node.activeInTree && !isBackdrop(node) && parts.has(pathOf(node)))
  for (let i = 0; i < 40; i++) {
    const from = anywhere(random)
    const point = root.toWorld(from)
    const owner = root.stage!.hit(point)
    const isGround = opaqueThingsAt(root, point).length === 0 && (!owner || owner === root || isBackdrop(owner))
    if (!isGround || owned.some(({ box }) => distanceFromBox(box, point) < MIN_DISTANCE)) continue
    const to = anywhere(random)
    return { name: 'the ground', gesture: `${from.x},${from.y} ${to.x},${to.y}` }
  }
  return null
}

const anywhere = (random: () => number) => ({ x: Math.round(random() * 700 - 350), y: Math.round(random() * 780 - 445) })

/** Whether a touch at this position would take a part of the solution: small parts can be touched a little beside them. */
function isBeside(root: Node, parts: readonly Node[], position: Vec) {
  const point = root.toWorld(position)
  const owner = root.stage!.hit(point)
  return !!owner && parts.some(part => owner.isIn(part)) && !coverAt(root, owner, point)
}

/** Whether one node lies inside the other, or only decorates it. */
const isPartOf = (thing: Node, part: Node) =>
  part.isIn(thing) || thing.isIn(part) || (!thing.listens && !isBubble(thing) && isMostlyOn(thing, part))

/** Converts a world point to the level's space, in whole numbers; null beyond the card. */
function onCard(root: Node, point: Vec) {
  const p = root.fromWorld(point)
  const [x, y] = [Math.round(p.x), Math.round(p.y)]
  const isOnCard =
    x >= LEVEL_CARD.x && x <= LEVEL_CARD.x + LEVEL_CARD.width && y >= LEVEL_CARD.y && y <= LEVEL_CARD.y + LEVEL_CARD.height
  return isOnCard ? { x, y } : null
}

/** Leaves out gestures that are not needed to solve the level. */
function shortest(file: LevelFile, gestures: readonly string[]): readonly string[] {
  const solves = (some: readonly string[]) => {
    const game = begin(file)
    for (const gesture of some) touchAt(game, gesture)
    finish(game)
    game.close()
    return solved(game)
  }
  let left = gestures
  for (const gesture of gestures) {
    const fewer = left.filter(other => other !== gesture)
    if (fewer.length > 0 && solves(fewer)) left = fewer
  }
  return left
}

const nodesIn = (node: Node): Node[] => [node, ...node.children.flatMap(nodesIn)]

/** A node's path: names from the level's root down, the same in every game. */
function pathOf(node: Node): string {
  return node.parent?.script || !node.parent ? node.name : `${pathOf(node.parent)}/${node.name}`
}
