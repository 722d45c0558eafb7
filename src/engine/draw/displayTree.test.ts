import { type Container, Sprite, Texture } from 'pixi.js'
import { expect, it, vi } from 'vitest'
import { type Look, Node, pictures, Stage, seededRandom } from '../index.ts'
import { DisplayTree } from './displayTree.ts'

const looks: (Look | null)[] = [
  null,
  { kind: 'picture', art: 'star' },
  { kind: 'picture', art: 'moon' },
  { kind: 'shapes', shapes: [{ circle: [0, 0, 5], fill: '#f00' }] },
]

const containerOf = (node: Node) => (node.view as { container: Container }).container

/** The visible nodes in the order in which they cover each other, and where a point of each stands. */
function expected(node: Node, seen: [Node, string][] = []) {
  const { x, y } = node.toWorld({ x: 10, y: 5 })
  seen.push([node, `${x.toFixed(2)} ${y.toFixed(2)}`])
  for (const child of node.drawOrder) if (child.active && child.visible) expected(child, seen)
  return seen
}

function drawn(display: DisplayTree, nodes: Node[]) {
  const owners = new Map(nodes.filter(node => node.view).map(node => [containerOf(node), node]))
  const seen: [Node, string][] = []
  const visit = (container: Container, toRoot: (x: number, y: number) => [number, number]) => {
    if (!container.visible) return
    const { a, b, c, d, tx, ty } = container.localTransform
    const here = (x: number, y: number) => toRoot(a * x + c * y + tx, b * x + d * y + ty)
    const owner = owners.get(container)
    const [x, y] = here(10, -5)
    if (owner) seen.push([owner, `${x.toFixed(2)} ${(-y).toFixed(2)}`])
    for (const child of container.children) visit(child, here)
  }
  visit(display.root, (x, y) => [x, y])
  return seen
}

/** All that PixiJS is told, as text. */
function stateOf(container: Container): string {
  const { a, b, c, d, tx, ty } = container.localTransform
  const { alpha, visible, renderable, tint, mask } = container
  const area = container instanceof Sprite ? Object.values(container.visualBounds) : []
  const own = [a, b, c, d, tx, ty, alpha, visible, renderable, tint, !!mask, area].join()
  return `${own}(${visible ? container.children.map(stateOf).join(';') : ''})`
}

it('mirrors the tree of nodes after any change, and reports changes only if there are some', () => {
  pictures.plug({ load: () => Texture.WHITE, unload() {} })
  for (let seed = 1; seed <= 20; seed++) {
    const next = seededRandom(seed)
    const roll = (sides: number) => Math.floor(next() * sides)
    const { top } = new Stage()
    const display = new DisplayTree()
    const nodes = [top]
    const any = () => nodes[roll(nodes.length)]!
    const holds = (node: Node, other: Node | null): boolean => !!other && (node === other || holds(node, other.parent))
    const changes: ((node: Node) => void)[] = [
      node => nodes.push(node.add(new Node(`n${nodes.length}`, looks[roll(looks.length)]!))),
      node => nodes.push(node.add(new Node(`n${nodes.length}`), roll(node.children.length + 1))),
      node => node !== top && roll(3) === 0 && node.remove(),
      node => node !== top && node.detach(),
      node => {
        const under = any()
        if (node !== top && !node.removed && !under.removed && !holds(node, under)) under.add(node)
      },
      node => void (node.order = roll(4)),
      node => void (node.z = roll(3)),
      node => node !== top && (node.active = roll(2) === 0),
      node => node !== top && (node.visible = roll(3) > 0),
      node => node.show(looks[roll(looks.length)]!),
      node => void (node.mask = roll(2) ? null : { shapes: [{ box: [0, 0, 9, 9] }], inverted: roll(2) > 0 }),
      node => void Object.assign(node, { x: roll(99), y: roll(99), angle: roll(360), scaleX: 1 + roll(3), scaleY: -1 }),
      node => void Object.assign(node, { width: roll(50), visualScale: 1 + roll(2) / 4 }),
    ]
    for (let turn = 0; turn < 150; turn++) {
      for (let i = roll(4); i >= 0; i--) {
        const node = any()
        if (!node.removed) changes[roll(changes.length)]!(node)
      }
      const before = stateOf(display.root)
      display.changed = false
      display.update(top, 1 / 60)
      expect(display.changed || stateOf(display.root) === before).toBe(true)
      // Swelling nodes are drawn elsewhere than they stand, on purpose.
      const plain = (list: [Node, string][]) =>
        list.map(([node, place]) =>
          nodes.some(other => other.visualScale !== 1 && holds(other, node)) ? node.name : `${node.name} ${place}`,
        )
      expect(plain(drawn(display, nodes))).toEqual(plain(expected(top)))
    }
    display.changed = false
    display.update(top, 1 / 60)
    expect(display.changed).toBe(false)
    for (const child of [...top.children]) child.remove()
    display.update(top, 0)
    expect(nodes.filter(node => node !== top && node.view)).toEqual([])
  }
})

it('shows a picture that failed to load once the network is back', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockReturnValue()
  let isBack = false
  pictures.plug({ load: async () => (isBack ? Texture.WHITE : Promise.reject(new Error('no net'))), unload() {} })
  const { top } = new Stage()
  const sign = top.add(new Node('sign', { kind: 'picture', art: 'sign' }))
  const display = new DisplayTree()
  const isSeen = () => containerOf(sign).renderable
  display.update(top, 1)
  await vi.runAllTimersAsync()
  expect(isSeen()).toBe(false)
  isBack = true
  for (let second = 0; second < 7; second++) {
    display.update(top, 1)
    await vi.runAllTimersAsync()
  }
  expect(isSeen()).toBe(true)
  vi.restoreAllMocks()
  vi.useRealTimers()
})
