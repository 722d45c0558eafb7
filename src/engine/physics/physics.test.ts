import { describe, expect, it } from 'vitest'
import { jumpBy, moveBy, Node, type Outline, Stage } from '../index.ts'
import { type BodyOptions, convexParts, physics } from './index.ts'

/** A root as a level has it, with a floor whose upper side lies at -400. */
function scene() {
  const stage = new Stage()
  const root = stage.top.add(new Node('root').at(0, -45))
  const world = physics(root)
  const add = (name: string, [x, y, width, height]: number[], options: BodyOptions = {}, parent = root) => {
    const node = parent.add(new Node(name).at(x!, y!))
    Object.assign(node, { width, height })
    return world.body(node, options)
  }
  add('floor', [0, -410, 750, 20], { type: 'static' })
  return { stage, root, world, add }
}

const ball: BodyOptions = { area: { circle: [0, 0, 45] } }

describe('convex parts', () => {
  const size = (points: readonly { x: number; y: number }[]) =>
    Math.abs(
      points.reduce((sum, p, i) => sum + p.x * points[(i + 1) % points.length]!.y - points[(i + 1) % points.length]!.x * p.y, 0) /
        2,
    )
  it.each<[string, Outline, number]>([
    [
      'a box stays whole',
      [
        [0, 0],
        [100, 0],
        [100, 100],
        [0, 100],
      ],
      1,
    ],
    [
      'an L, drawn clockwise',
      [
        [0, 0],
        [0, 100],
        [20, 100],
        [20, 20],
        [100, 20],
        [100, 0],
      ],
      2,
    ],
    [
      'a star',
      Array.from(
        { length: 10 },
        (_, i) => [Math.sin((i * Math.PI) / 5) * (i % 2 ? 40 : 100), Math.cos((i * Math.PI) / 5) * (i % 2 ? 40 : 100)] as const,
      ),
      8,
    ],
  ])('%s', (_, outline, maxParts) => {
    const parts = convexParts(outline)
    expect(parts.length).toBeLessThanOrEqual(maxParts)
    expect(parts.reduce((sum, part) => sum + size(part), 0)).toBeCloseTo(size(outline.map(([x, y]) => ({ x, y }))))
  })
})

describe('physics', () => {
  it('drops a ball over the height of a card in about a second, and reports once where it lands', () => {
    const { stage, add } = scene()
    const landings: unknown[] = []
    const { node } = add('ball', [50, 340, 90, 90], {
      ...ball,
      touched: (other, _, [point]) => landings.push([other.node.name, stage.now, Math.round(point!.x), Math.round(point!.y)]),
    })
    stage.skip(4)
    expect(node.y).toBeCloseTo(-355, 0)
    expect(landings).toEqual([['floor', expect.closeTo(1.05, 1), 425, expect.closeTo(222, -1)]])
    node.scale = 1.2
    stage.skip(0.5)
    expect(node.y).toBeCloseTo(-346, 0)
    expect(landings).toHaveLength(1)
  })

  it('lets code move a body, which stops at walls and falls back; without gravity it hangs', () => {
    const { stage, add } = scene()
    add('wall', [300, 0, 10, 800], { type: 'static' })
    const { node: woman } = add('woman', [0, -320, 100, 160], { fixedRotation: true, allowSleep: false })
    const apple = add('apple', [-200, 0, 80, 80], { gravityScale: 0 })
    woman.attach({ update: () => void (woman.x += 4) })
    woman.run(jumpBy(0, 0, 0.5, { height: 200 }))
    stage.skip(0.25)
    expect(woman.y).toBeGreaterThan(-150)
    stage.skip(2)
    expect(woman.x).toBeGreaterThan(243)
    expect(woman.x).toBeLessThan(250)
    expect(woman.y).toBeCloseTo(-319.5, 0)
    expect(apple.node.y).toBe(0)
    apple.gravityScale = 3
    stage.skip(2)
    expect(apple.node.y).toBeCloseTo(-359.5, 0)
  })

  it('carries what lies on a moved beam', () => {
    const { stage, add } = scene()
    const beam = add('beam', [0, 0, 300, 20], { type: 'kinematic', friction: 1 })
    const { node } = add('box', [0, 60, 80, 80], { friction: 1 })
    stage.skip(0.5)
    beam.node.run(moveBy(200, 0, 2))
    stage.skip(3)
    expect(beam.node.x).toBe(200)
    expect(node.x).toBeGreaterThan(170)
    expect(node.y).toBeCloseTo(50.5, 0)
  })

  it('catches balls in a drawn line and in a bowl, while the scene shakes', () => {
    const { stage, root, add } = scene()
    add('stroke', [-200, 0, 0, 0], {
      type: 'static',
      area: {
        line: [
          [-100, 60],
          [-60, 0],
          [0, -20],
          [60, 0],
          [100, 60],
        ],
        width: 8,
      },
    })
    add('bowl', [200, 0, 0, 0], {
      type: 'static',
      area: {
        outline: [
          [-100, -40],
          [100, -40],
          [100, 60],
          [80, 60],
          [80, -20],
          [-80, -20],
          [-80, 60],
          [-100, 60],
        ],
      },
    })
    const [one, two] = [add('one', [-190, 300, 90, 90], ball), add('two', [210, 300, 90, 90], ball)]
    root.attach({ update: () => void (root.x = 10 - root.x) })
    stage.skip(5)
    expect(one.node.pos).toEqual({ x: expect.closeTo(-200, -1), y: expect.closeTo(30, -1) })
    expect(two.node.y).toBeCloseTo(25, 0)
  })

  it('drops copies of a node straight down from a moving parent, and lets them vanish where they land', () => {
    const { stage, root, add } = scene()
    const landed: number[] = []
    const hand = root.add(new Node('hand').at(-300, 300))
    const drop = add(
      'drop',
      [0, 0, 40, 40],
      {
        touched: (other, own) => {
          if (other.tag !== 2) return
          own.node.active = false
          landed.push(own.node.toWorld().x)
          own.node.remove()
        },
      },
      hand,
    ).node
    drop.active = false
    add('basin', [-300, -380, 100, 40], { type: 'static', tag: 2 })
    hand.run(moveBy(600, 0, 1.2))
    for (let i = 0; i < 2; i++) {
      hand.add(drop.copy()).active = true
      stage.skip(0.2)
    }
    stage.skip(2)
    expect(hand.children).toHaveLength(2)
    // The first drop falls straight into the basin. The second is let go when the moving hand is already past it, and misses.
    expect(landed).toEqual([expect.closeTo(75, 0)])
  })

  it('finds the bodies on a ray, the nearest first, and pins a body', () => {
    const { stage, world, add } = scene()
    const names = () => world.ray({ x: 700, y: 622 }, { x: 50, y: 622 }).map(hit => [hit.body.node.name, Math.round(hit.point.x)])
    const plank = add('plank', [0, 0, 200, 20])
    add('pole', [-200, 0, 20, 200], { type: 'static' })
    world.pin(plank, plank.node.toWorld({ x: -100, y: 0 }))
    expect(names()).toEqual([
      ['plank', 475],
      ['pole', 185],
    ])
    stage.skip(0.4)
    expect(plank.node.angle).toBeGreaterThan(30)
    expect(plank.node.toWorld({ x: -100, y: 0 })).toEqual({ x: expect.closeTo(275, 0), y: expect.closeTo(622, 0) })
    world.enabled = false
    const { angle } = plank.node
    stage.skip(1)
    expect(plank.node.angle).toBe(angle)
  })
})
