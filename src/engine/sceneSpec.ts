/**
 * Scenes as typed records: a name for each node, and its description. `build` makes the nodes and returns them by name,
 * nested ones in the same record. A list of specs becomes a list of nodes; names beginning with # stay private.
 */
import type { Look, Mask } from './look.ts'
import { type Button, Node } from './node.ts'

export interface NodeOptions {
  hidden?: boolean
  scale?: number
  scaleX?: number
  scaleY?: number
  angle?: number
  opacity?: number
  z?: number
  tint?: string
  anchor?: readonly [x: number, y: number]
  /** Further looks for `node.frame(1)` and so on; 0 is the first look. */
  frames?: readonly Look[]
  mask?: Mask
  /** Name of a method of the level or view, and the text it gets. */
  button?: readonly [call: string, code?: string] | Button['call']
  /** Takes touches, so that nothing beneath gets them. */
  blocks?: boolean
  /** Touch area where it differs from the box. */
  area?: readonly [width: number, height: number]
  /** Says to checks of the scene that the node stands out of sight on purpose. */
  offstage?: boolean
  /** Small to touch on purpose: finding it is the puzzle. */
  exactTouch?: boolean
  /** Runs once the node and all below it are there: `node => keepToEdges(node, { top: 0 })`. */
  setUp?: (node: Node) => void
}

export interface Spec<K = unknown> {
  look: Look | null
  x: number
  y: number
  /** Left out for texts, whose size follows the text. */
  width?: number
  height?: number
  options?: NodeOptions
  children?: K
}

/** Children are given among the options: `group(0, 0, { angle: 5, children: { … } })`. */
export interface Holding<K> {
  children?: K
}

export type Scene = { [name: string]: Spec | readonly Spec[] }

/** The name and spec of each node in a scene, with those of its children. */
type Entry<Specs> = {
  [Name in keyof Specs]: [Name, Specs[Name]] | ChildEntry<Specs[Name]>
}[keyof Specs]
type ChildEntry<One> = One extends { children?: infer Children } ? (unknown extends Children ? never : Entry<Children>) : never

type NodeList<Specs> = { -readonly [Index in keyof Specs]: Node }
/** What `build` returns for a scene. */
export type NodesOf<Specs> = {
  [E in Entry<Specs> as E[0] extends `#${string}` ? never : E[0] & string]: E[1] extends readonly unknown[]
    ? NodeList<E[1]>
    : Node
}

export function spec<const K = unknown>(
  look: Look | null,
  x: number,
  y: number,
  size?: readonly [number, number],
  { children, ...options }: NodeOptions & Holding<K> = {},
): Spec<K> {
  return { look, x, y, width: size?.[0], height: size?.[1], options, children }
}

function makeNode(name: string, { look, x, y, width, height, options = {} }: Spec): Node {
  const node = new Node(name, look)
  node.at(x, y)
  if (width === undefined) node.fitText()
  else node.set({ width, height })
  const { hidden, scale = 1, scaleX = scale, scaleY = scale, anchor = [0.5, 0.5], frames = [], button } = options
  node.set({ scaleX, scaleY, anchorX: anchor[0], anchorY: anchor[1], frames: look ? [look, ...frames] : frames })
  const {
    angle = 0,
    opacity = 255,
    z = 0,
    tint = '#ffffff',
    mask = null,
    blocks = false,
    area = null,
    exactTouch = false,
  } = options
  node.set({ angle, opacity, z, tint, mask, blocks, area, exactTouch })
  if (button) node.button = Array.isArray(button) ? { call: button[0], code: button[1] } : { call: button as Button['call'] }
  node.active = !hidden
  return node
}

type NamedNodes = Record<string, Node | Node[]>

export function build<const Specs>(scene: Specs, parent: Node): NodesOf<Specs> {
  const nodes: NamedNodes = {}
  addNodes(scene as unknown as Scene, parent, nodes)
  return nodes as NodesOf<Specs>
}

function addNodes(scene: Scene, parent: Node, nodes: NamedNodes) {
  for (const [name, entry] of Object.entries(scene)) {
    const add = (one: Spec, ownName: string) => {
      const node = parent.add(makeNode(ownName, one))
      if (one.children) addNodes(one.children as Scene, node, nodes)
      one.options?.setUp?.(node)
      return node
    }
    keep(name, 'look' in entry ? add(entry, name) : entry.map((one, i) => add(one, `${name}${i}`)), nodes)
  }
}

function keep(name: string, made: Node | Node[], nodes: NamedNodes) {
  if (/^\d+$/.test(name)) throw new Error(`A node cannot be called "${name}": numbers lose their place in a record`)
  if (name in nodes) throw new Error(`Two nodes are called "${name}"`)
  if (!name.startsWith('#')) nodes[name] = made
}

function picturesOf(look?: Look | null): readonly string[] {
  if (look?.kind === 'picture') return [look.art]
  return look?.kind === 'particles' ? look.art : []
}

/** All pictures that a scene begins with. */
export function artOf(nodes: Scene, found = new Set<string>()) {
  for (const spec of Object.values(nodes).flat()) {
    for (const look of [spec.look, ...(spec.options?.frames ?? [])]) for (const art of picturesOf(look)) found.add(art)
    if (spec.children) artOf(spec.children as Scene, found)
  }
  return found
}
