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
    imgRope: drawing(rope(fuse), 0, 0, [1, 1]),
    '#body': drawing(body, 50, 20, [184, 330], {}, { '#luck': text('福', 0, -50, 110, { colour: '#ffe08a', outlineWidth: 0 }) }),
    imgFire: pic('burst', fuse[0]!.x, fuse[0]!.y, 84),
  }),
  imgExplode: pic('burst', 0, 0, 620),
  fireworksNode: group(0, 0, {
    fireworks: [
      firework(-190, 160, 150, '#ffd75e'),
      firework(170, 240, 170, '#ff8fa8'),
      firework(-40, -20, 190, '#8fe3ff'),
      firework(-210, -230, 130, '#b9f29a'),
      firework(210, -160, 150, '#ffb35e'),
    ],
  }),
})

const pulse = (by: number, seconds: number) => forever(scaleBy(1 + by, seconds), scaleBy(1 / (1 + by), seconds))
const bloom = (node: Node, delay: number) => {
  node.scale = 0
  node.run(wait(delay), scaleTo(1, 0.5, backOut))
}

/** Returns `quiet`, which stops the sound that is playing. */
export function playFirecracker(n: NodesOf<ReturnType<typeof firecracker>>, ended: () => void) {
  let sound: number | undefined
  const play = (name: 'a_dianran' | 'a_yanhua') =>
    AudioManager.PlayEffect(name, false, 1, id => {
      sound = id
    })
  const quiet = () => AudioManager.stopEffect(sound)

  const steps = fuse.slice(1).map((to, i) => {
    const from = fuse[i]!
    return seq(
      moveTo(to.x, to.y, Math.hypot(to.x - from.x, to.y - from.y) / SPEED),
      call(() => burnTo(i + 1)),
    )
  })
  /** The fuse burns away behind the spark. */
  function burnTo(point: number) {
    n.imgRope.show({ kind: 'shapes', shapes: point < fuse.length - 1 ? rope(fuse.slice(point)) : [] })
  }

  function explode() {
    quiet()
    AudioManager.PlayEffect('a_Explosion')
    n.imgFirecracker.active = false
    n.imgExplode.active = true
    n.imgExplode.scale = 0
    n.imgExplode.run(scaleTo(1, 0.5, backOut), call(bloomAll))
  }
  function bloomAll() {
    play('a_yanhua')
    n.imgExplode.active = false
    n.fireworksNode.active = true
    for (const [i, node] of n.fireworks.entries()) bloom(node, 0.1 * i)
    n.fireworksNode.run(wait(0.1 * n.fireworks.length + 0.4), call(ended))
  }

  n.imgFirecracker.active = true
  n.imgFirecracker.scale = 0
  n.imgFirecracker.run(scaleTo(1, 0.3, backOut), pulse(0.12, 0.2))
  n.imgFire.run(pulse(0.1, 0.1))
  n.imgFire.run(...steps, call(explode))
  play('a_dianran')
  return quiet
}
