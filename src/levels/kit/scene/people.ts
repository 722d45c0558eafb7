/** Who is to be seen in a scene, and where their faces are. */
import { distance, type Node, type Vec, v } from '../../../engine/index.ts'
import { isPerson, pictureName } from './looks.ts'

/** Whoever is fainter than this counts as gone. */
const MIN_OPACITY = 60

/** Which of the cast it is. */
export const nameOf = (node: Node) => (isPerson(node) ? pictureName(node).split('/')[1] : undefined)

/** The point from which a node speaks: a person's face, or the middle of anything else. */
export function faceOf(node: Node) {
  const { x, y, width, height } = node.ownBox
  return node.toWorld(v(x + width / 2, y + height * (isPerson(node) ? 0.65 : 0.5)))
}

/** Where animals that are drawn from the side have their mouths: parts of the picture's width and height, from its lower left. */
const mouths: Record<string, readonly [x: number, y: number]> = {
  bird: [0.2, 0.75],
  blackbird: [0.2, 0.75],
  calf: [0.27, 0.65],
  cat: [0.15, 0.62],
  cow: [0.2, 0.75],
  crow: [0.2, 0.7],
  dog: [0.2, 0.75],
  elephant: [0.2, 0.75],
  ewe: [0.2, 0.75],
  fish: [0.15, 0.5],
  giraffe: [0.12, 0.85],
  goat: [0.2, 0.75],
  goose: [0.2, 0.75],
  'lucky-bird': [0.2, 0.75],
  monkey: [0.27, 0.68],
  mouse: [0.15, 0.62],
  ox: [0.15, 0.8],
  pig: [0.2, 0.75],
  poodle: [0.15, 0.7],
  ram: [0.2, 0.75],
  rooster: [0.2, 0.8],
  'rooster-mother': [0.82, 0.8],
  sheep: [0.2, 0.6],
  'sheep-shorn': [0.2, 0.6],
  snail: [0.14, 0.7],
  tortoise: [0.14, 0.66],
  'tortoise-bare': [0.85, 0.75],
  'tortoise-stepping': [0.14, 0.66],
}

/** Where a bubble's tail points. In the pose `fall` the head lies at the picture's side. */
export function mouthOf(node: Node) {
  const mouth = mouths[pictureName(node)]
  if (mouth) {
    const { x, y, width, height } = node.ownBox
    return node.toWorld(v(x + width * mouth[0], y + height * mouth[1]))
  }
  const [, , pose, ...more] = isPerson(node) ? pictureName(node).split('/') : []
  if (pose === 'peek') {
    const { x, y, width, height } = node.ownBox
    return node.toWorld(v(x + width / 2, y + height * 0.18))
  }
  if (pose !== 'fall') return faceOf(node)
  const { x, y, width, height } = node.ownBox
  return node.toWorld(v(x + width * (more.includes('flip') ? 1.05 : -0.05), y + height * 0.65))
}

/** The root node of the level in which a node stands. */
export function rootOf(node: Node) {
  let root = node
  while (root.parent && !root.script) root = root.parent
  return root
}

function find(node: Node, fits: (node: Node) => boolean): Node[] {
  if (!node.active) return []
  return [...(fits(node) ? [node] : []), ...node.children.flatMap(child => find(child, fits))]
}

export function isSeen(node: Node) {
  let opacity = 255
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) opacity *= ancestor.opacity / 255
  return node.activeInTree && opacity > MIN_OPACITY
}

/** What is to be seen in the node's level, of one kind. */
export const seenAround = (node: Node, kind: (node: Node) => boolean) => find(rootOf(node), node => kind(node) && isSeen(node))

/** Whose face is nearest to a world point, within reach of it. */
export function nearest(people: readonly Node[], point: Vec, reach: number) {
  const far = (node: Node) => distance(faceOf(node), point)
  return people.filter(node => far(node) < reach).sort((a, b) => far(a) - far(b))[0]
}
