/** A vegetable is operated on: cut it open along the line, take out what is inside, zip it up again. No answer is wrong. */
import type { Art } from '../../../art/index.ts'
import { area, box, drawing, pic, picture } from '../../../art/scene.ts'
import type { Node, Outline, Scene, Spec, Vec } from '../../../engine/index.ts'
import {
  fadeIn,
  fadeOut,
  forever,
  moveBy,
  moveTo,
  par,
  putAt,
  randomInt,
  scaleTo,
  seq,
  turnTo,
  v,
  wait,
} from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { FinishFlag } from '../presets/finishFlag.ts'
import { shower } from '../scene/effects.ts'
import { guideHand, shelf } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import { wordsOf } from '../scene/tiles.ts'
import { pickUp } from '../touch/pickUp.ts'

export interface Surgery extends LevelTexts {
  title: string
  /** What stands around, left of the patient. `friend` shows a second look once all is well. */
  scene: Scene & { friend: Spec; says: Spec }
  patient: Art
  /** Colour of the patient's inside. */
  flesh: string
  /** What is taken out, around the middle of the cut. */
  things: readonly Spec[]
  tool: Art
  /** Where the things that were taken out are laid; without it the tool swallows them. */
  bed?: Art
  thanks: string
}

interface Nodes {
  friend: Node
  says: Node
  patient: Node
  face: Node
  inside: Node
  things: Node[]
  line: Node[]
  arrow: Node
  knife: Node
  tool: Node
  bed?: Node
  marker: Node
  hand: Node
  heart: Node
}

/** The cut: its x, its upper and lower end, and how far it opens to each side. */
const [X, TOP, LOW, WIDE] = [40, -70, -290, 84]
/** How far below its end a cut may be continued, and how short a remainder is cut automatically. */
const [SKIP, REMAINDER] = [100, 30]
const MIDDLE = (TOP + LOW) / 2
/** A cut from below upwards is complete after so many px. */
const MOST = 0.6 * (TOP - LOW)
const dashes = Array.from({ length: 9 }, (_, i) => TOP - 15 - i * 24)
const TOOL = 210
/** Distance from a tool's middle to its lower end, with which it works. */
const tipOf = (tool: Node) => tool.height / 2 - 12

export function surgery(id: number, { title, scene, patient, flesh, things, tool, bed, thanks, ...texts }: Surgery) {
  return generatedLevel<Nodes, FinishFlag>(
    id,
    FinishFlag,
    {
      ...texts,
      title,
      nodes: {
        ...scene,
        patient: pic(patient, X, -105, 480),
        face: pic('patient-face-sad', X, 25, 150, {
          frames: [picture('patient-face-giggling', 150), picture('patient-face-happy', 150)],
        }),
        inside: area(
          X,
          MIDDLE,
          2 * WIDE,
          TOP - LOW,
          { hidden: true },
          { '#flesh': box(0, 0, 2 * WIDE, TOP - LOW, { fill: flesh }), things },
        ),
        line: dashes.map(y => box(X, y, 8, 16, { fill: '#ffffff', round: 4, frames: [zip] })),
        arrow: drawing([{ outline: points('-17,10 17,10 0,-16'), fill: '#ffffff' }], X + 45, TOP - 30, [34, 26]),
        ...(bed ? { bed: pic(bed, 255, -365, 170, { z: 2 }) } : {}),
        '#shelf': shelf(-245, 5, 170),
        knife: pic('scissors', -245, 70, 130),
        tool: pic(tool, 270, -130, TOOL, { hidden: true, z: 1 }),
        marker: pic('zip-pull', X, LOW, 84, { hidden: true }),
        hand: guideHand(X + 50, LOW - 20, 100, { hidden: true }),
        heart: pic('red-heart', X, -100, 90, { hidden: true }),
      },
      solve,
      fail: 'none',
    },
    (l, n) => operate(l, n, thanks),
  )
}
const zip = { kind: 'shapes', shapes: [{ box: [-13, -5, 26, 10], round: 4, fill: '#ffc93c' }] } as const

const solve: Parameters<typeof generatedLevel<Nodes, FinishFlag>>[2]['solve'] = (f, n) => {
  f.wait(1)
  for (let i = 0; i < 3 && n.knife.active; i++) {
    const tip = tipOf(n.knife)
    f.drag(n.knife, [X, TOP + 20 + tip], [X, LOW - 20 + tip])
    f.wait(1)
  }
  for (const thing of n.things) {
    if (thing.parent === n.inside) f.drag(n.tool, [X + thing.x, MIDDLE + thing.y + tipOf(n.tool)])
    f.wait(0.2)
  }
  if (n.bed && n.tool.active) f.drag(n.tool, [n.bed.x, n.bed.y + tipOf(n.tool)])
  f.wait(1.5)
  if (n.marker.active) f.swipe(n.marker, 0, TOP - LOW + 30)
}

/** The opening from the top of the cut down to a height, wider the longer it is. */
function slit(low: number): Outline {
  const long = TOP - low
  const wide = WIDE * Math.min(1, long / (TOP - LOW))
  const side = (way: number) => (i: number) =>
    [way * wide * Math.sin((Math.PI * i) / 12), TOP - MIDDLE - (long * i) / 12] as const
  const steps = Array.from({ length: 13 }, (_, i) => i)
  return [...steps.map(side(1)), ...steps.reverse().map(side(-1))]
}

function operate(l: FinishFlag, n: Nodes, thanks: string) {
  const { patient, face, inside, knife, tool, marker, hand, bed, arrow } = n
  let low = TOP
  /** How far the scissors went upwards. */
  let up = 0
  let left = n.things.length
  let carried: Node | undefined
  const open = (to: number) => {
    low = Math.min(TOP, Math.max(LOW, to))
    inside.active = low < TOP
    inside.mask = { shapes: [{ outline: slit(low) }] }
    for (const dash of n.line) dash.active = dash.y < low
  }
  const tip = (one: Node) => l.root.fromWorld(one.toWorld(v(0, -tipOf(one))))
  const reaches = (one: Node, target: Node) => {
    const [at, to] = [tip(one), l.root.fromWorld(target.toWorld())]
    return Math.abs(at.x - to.x) < target.width / 2 + 12 && Math.abs(at.y - to.y) < target.height / 2 + 12
  }
  /** Whether the scissors' last move went over the line: a quick one ends beyond it. */
  const crosses = ({ x, y }: Vec, dy: number) =>
    Math.abs(x - X) < WIDE + 12 && Math.min(y, y - dy) < TOP + 12 && Math.max(y, y - dy) > LOW - 12
  const isCrossed = (target: Node) => {
    const { x, y } = tool.fromWorld(target.toWorld())
    return Math.abs(x) < target.width / 2 && Math.abs(y) < tipOf(tool) * 0.6
  }
  const tickle = () => {
    face.frame(1)
    patient.run(l.shake(2, 4, 0.05))
  }
  const putAway = (one: Node, then: () => void) => {
    l.isPlaying = true
    one.run(par(scaleTo(0, 0.4), fadeOut(0.4)))
    l.after(0.5, () => {
      one.active = false
      l.isPlaying = false
      then()
    })
  }

  arrow.run(forever(moveBy(0, -110, 1), putAt(arrow.x, arrow.y)))
  l.drag(knife, {
    gate: () => knife.active,
    grab() {
      up = 0
      tickle()
    },
    move({ dy }) {
      const at = tip(knife)
      if (low === LOW || !crosses(at, dy)) return
      if (dy >= 0) {
        up += dy
        if (up > MOST) open(LOW)
        return
      }
      // Scissors that are put down a little below the cut also cut what lies between.
      open(low - at.y < SKIP ? Math.min(low + dy, at.y) : low + dy)
      arrow.active = false
    },
    drop() {
      l.clickMusic()
      face.frame(0)
      if (low > LOW + REMAINDER) return
      open(LOW)
      putAway(knife, () => {
        l.pop(tool)
        tool.run(wait(0.3), turnTo(12, 0.15), turnTo(-12, 0.3), turnTo(0, 0.15))
      })
    },
  })

  pickUp(l, knife, patient)

  l.drag(tool, {
    grab: tickle,
    move(touch) {
      // Some players aim with the end of the tool, others with the finger; a straw sucks wherever it touches.
      const isAt = (target: Node) => reaches(tool, target) || target.isUnder(touch) || (!bed && isCrossed(target))
      for (const thing of n.things) if (thing.parent === inside && !carried && isAt(thing)) take(thing)
      if (carried && bed && isAt(bed)) layDown(carried, bed)
    },
    drop() {
      l.clickMusic()
      face.frame(0)
      close()
    },
  })
  function take(thing: Node) {
    if (bed) {
      l.sound('pop')
      carried = tool.adopt(thing)
      // From now on a touch on the thing that was taken out moves the tool that holds it.
      thing.area = [0, 0]
      carried.run(moveTo(0, 20 - tipOf(tool), 0.1))
      return
    }
    l.sound('slurp')
    left--
    l.root.adopt(thing)
    thing.run(par(moveBy(0, TOOL * 0.8, 0.4), scaleTo(0, 0.4)))
  }
  function layDown(thing: Node, on: Node) {
    l.sound('yeah')
    carried = undefined
    left--
    l.root.adopt(thing)
    thing.z = 1
    thing.run(moveTo(on.x, on.y + 62, 0.3))
  }
  /** Goes on to the zip once nothing is left inside. */
  function close() {
    if (left === 0) putAway(tool, bringZip)
  }
  for (const thing of n.things) {
    if (bed) byHand(thing, bed)
    else ledToStraw(thing)
  }
  function ledToStraw(thing: Node) {
    const suck = () => {
      take(thing)
      close()
    }
    l.bothWays(tool, thing, suck, () => tool.active && thing.parent === inside)
  }
  /** Lets the player take a thing out of the patient without the tool, or bring the bed to the thing. */
  function byHand(child: Node, on: Node) {
    const gate = () => tool.active && left > 0 && !carried
    const putToBed = () => {
      layDown(child, on)
      close()
    }
    l.bothWays(child, on, putToBed, gate)
    l.drag(child, {
      gate,
      grab() {
        l.root.adopt(child)
        child.z = 1
        tickle()
      },
      drop() {
        face.frame(0)
        if (child.meets(on)) return putToBed()
        inside.adopt(child)
        l.goHome(child)
      },
    })
  }
  function bringZip() {
    for (const dash of n.line) dash.frame(1)
    l.pop(marker)
    hand.active = true
    hand.run(forever(moveBy(0, 100, 1), wait(0.3), putAt(hand.x, hand.y)))
  }

  l.drag(marker, {
    moves: false,
    grab: tickle,
    move({ dy }) {
      if (dy <= 0) return
      open(low + dy)
      marker.y = low
      if (low < TOP - REMAINDER) return
      open(TOP)
      l.solve()
    },
    drop: () => face.frame(0),
  })

  l.onRight = () => {
    l.sound('zipper')
    hand.active = false
    face.frame(2)
    n.friend.frame(1)
    wordsOf(n.says).text = thanks
    for (const one of [patient, face, marker, ...n.line]) one.run(l.hop(4, 0.2, 24, false))
    shower(l, n.heart, 20, 0.2, () =>
      seq(
        par(
          moveBy((randomInt(0, 1) * 2 - 1) * randomInt(150, 260), randomInt(20, 230), 1),
          scaleTo(randomInt(4, 12) / 10, 0.5),
          fadeIn(0.4),
        ),
        fadeOut(0.2),
      ),
    )
    l.after(2, () => l.playRightAction(l.root, v(225, -130)))
  }
}
