/** A spark runs up the fuse, the firecracker bursts, and fireworks bloom. */
import { INK } from '../art/palette.ts'
import { drawing, group, pic, text } from '../art/scene.ts'
import {
  backOut,
  call,
  forever,
  moveTo,
  type Node,
  type NodesOf,
  type Shape,
  scaleBy,
  scaleTo,
  seq,
  type Vec,
  wait,
} from '../engine/index.ts'
import { AudioManager } from '../framework/index.ts'

/** The fuse's path, from its loose end to the top of the firecracker. */
const fuse: readonly Vec[] = [
  [218, -134],
  [187, -102],
  [172, -66],
  [173, -30],
  [193, 24],
  [216, 92],
  [213, 115],
  [204, 140],
  [187, 158],
  [161, 163],
  [150, 167],
  [135, 164],
  [121, 161],
  [98, 155],
  [76, 139],
].map(([x, y]) => ({ x: x!, y: y! }))
/** Speed of the spark, in units per second. */
const SPEED = 415

const rope = (points: readonly Vec[]): Shape[] => {
  const line = points.map(({ x, y }) => [x, y] as const)
  return [
    { line, stroke: INK, width: 16 },
    { line, stroke: '#e9c58f', width: 8 },
  ]
}

const body: Shape[] = [
  { box: [-92, -216, 184, 330], round: 34, fill: '#d8362f', stroke: INK, width: 6 },
  { box: [-66, -190, 20, 270], round: 10, fill: '#f2695c' },
  { box: [-92, 44, 184, 34], fill: '#ffc93c', stroke: INK, width: 4 },
  { box: [-92, -176, 184, 34], fill: '#ffc93c', stroke: INK, width: 4 },
]

/** A firework around x, y, which can be scaled up from there. */
export const firework = (x: number, y: number, radius: number, colour: string) => {
  const ray = (angle: number, from: number, to: number): Shape => ({
    line: [from, to].map(fraction => [fraction * radius * Math.cos(angle), fraction * radius * Math.sin(angle)] as const),
    stroke: colour,
    width: radius * 0.09,
  })
  const rays = Array.from({ length: 12 }, (_, i) => ray((i * Math.PI) / 6, i % 2 ? 0.35 : 0.2, i % 2 ? 0.72 : 1))
  return drawing([...rays, { circle: [0, 0, radius * 0.1], fill: '#fff3b0' }], x, y, [2 * radius, 2 * radius])
}

export const firecracker = () => ({
  imgFirecracker: group(0, 0, {
    children: {
      imgRope: drawing(rope(fuse), 0, 0, [1, 1]),
      '#body': drawing(body, 50, 20, [184, 330], {
        children: { '#luck': text('福', 0, -50, 110, { colour: '#ffe08a', outlineWidth: 0 }) },
      }),
      imgFire: pic('burst', fuse[0]!.x, fuse[0]!.y, 84),
    },
  }),
  imgExplode: pic('burst', 0, 0, 620),
  fireworksNode: group(0, 0, {
    children: {
      fireworks: [
        firework(-190, 160, 150, '#ffd75e'),
        firework(170, 240, 170, '#ff8fa8'),
        firework(-40, -20, 190, '#8fe3ff'),
        firework(-210, -230, 130, '#b9f29a'),
        firework(210, -160, 150, '#ffb35e'),
      ],
    },
  }),
})

const pulse = (by: number, seconds: number) => forever(scaleBy(1 + by, seconds), scaleBy(1 / (1 + by), seconds))
const bloom = (node: Node, delay: number) => {
  node.scale = 0
  node.run(wait(delay), scaleTo(1, 0.5, backOut))
}

type Nodes = NodesOf<ReturnType<typeof firecracker>>

class Firecracker {
  private sound?: number

  constructor(
    private n: Nodes,
    private ended: () => void,
  ) {}

  light() {
    const { imgFirecracker, imgFire } = this.n
    const burn = fuse.slice(1).map((to, i) => {
      const from = fuse[i]!
      return seq(
        moveTo(to.x, to.y, Math.hypot(to.x - from.x, to.y - from.y) / SPEED),
        call(() => this.shortenFuse(i + 1)),
      )
    })
    imgFirecracker.active = true
    imgFirecracker.scale = 0
    imgFirecracker.run(scaleTo(1, 0.3, backOut), pulse(0.12, 0.2))
    imgFire.run(pulse(0.1, 0.1))
    imgFire.run(
      ...burn,
      call(() => this.explode()),
    )
    this.play('a_dianran')
  }

  /** The fuse is gone behind the spark, which has reached this point of it. */
  private shortenFuse(point: number) {
    this.n.imgRope.show({ kind: 'shapes', shapes: point < fuse.length - 1 ? rope(fuse.slice(point)) : [] })
  }

  private explode() {
    const { imgFirecracker, imgExplode } = this.n
    this.silence()
    AudioManager.PlayEffect('a_Explosion')
    imgFirecracker.active = false
    imgExplode.active = true
    imgExplode.scale = 0
    imgExplode.run(
      scaleTo(1, 0.5, backOut),
      call(() => this.bloomAll()),
    )
  }

  private bloomAll() {
    const { imgExplode, fireworksNode, fireworks } = this.n
    this.play('a_yanhua')
    imgExplode.active = false
    fireworksNode.active = true
    for (const [i, node] of fireworks.entries()) bloom(node, 0.1 * i)
    fireworksNode.run(wait(0.1 * fireworks.length + 0.4), call(this.ended))
  }

  private play(name: 'a_dianran' | 'a_yanhua') {
    AudioManager.PlayEffect(name, false, 1, id => {
      this.sound = id
    })
  }
  silence() {
    AudioManager.stopEffect(this.sound)
  }
}

/** Returns a function that stops the sound that is playing. */
export function playFirecracker(n: Nodes, ended: () => void) {
  const lit = new Firecracker(n, ended)
  lit.light()
  return () => lit.silence()
}
