import { type Art, bubble, FinishFlag, fadeIn, level, moveTo, type Node, person, pic, place, randomInt, v } from '../kit/index.ts'
import type { Finger } from '../kit/test/finger.ts'

const SIZE = 100
const EDGE = 351
/** How far the pot can go to each side. */
const REACH = EDGE - 125
const RIM = -275
const FLOOR = -400
/** The things in the order in which they fall; the fourth and the seventh must not get into the pot. */
const names: readonly Art[] = [
  'mushroom',
  'shrimp',
  'leafy-green',
  'running-shoe',
  'cut-of-meat',
  'ear-of-corn',
  'socks',
  'fish-cake-with-swirl',
]
const isFood = (i: number) => i !== 3 && i !== 6
const slots = [v(-72, 34), v(-14, 36), v(44, 32), v(76, 44), v(-44, 50), v(16, 54)]

/** Brings the pot under whatever falls, or out of its way. */
function play(f: Finger, pot: Node, things: readonly Node[], wants: (i: number) => boolean) {
  const i = things.findIndex(node => node.active && node.parent !== pot)
  const x = things[i]?.x ?? 0
  const under = Math.min(REACH, Math.max(-REACH, x))
  const aside = x > 0 ? -REACH : REACH
  if (i >= 0) f.drag(pot, [wants(i) ? under : aside, pot.y])
  f.wait(0.1)
}

export default level(
  1098,
  FinishFlag,
  {
    title: '接住火锅的食材，\n怪东西可别下锅！',
    nodes: {
      room: place('dining-room'),
      friends: [
        person('tiedan', { face: 'stars' }, -235, -238, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
        person('xiaohong', { face: 'stars' }, 235, -238, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      ],
      things: names.map(name => pic(name, 0, 0, SIZE, { hidden: true })),
      pot: pic('hot-pot', 0, -330, 250),
      says: bubble('一股脚丫味！', -205, -85, { size: 28, hidden: true }),
    },
    hint: '鞋子和袜子，煮多久都嚼不动。',
    answer: '左右拖动火锅，接住能吃的；鞋子和袜子掉下来时躲开。',
    caption: '锅底：麻辣，不是脚丫。',
    checks: { playsOn: true },
    solve(f, n) {
      for (let i = 0; i < 900 && n.things.at(-1)!.parent !== n.pot; i++) play(f, n.pot, n.things, isFood)
    },
    fail(f, n) {
      for (let i = 0; i < 50; i++) play(f, n.pot, n.things, () => false)
    },
  },
  (l, n) => {
    const { pot, things } = n
    const around = pot.parent!
    let now = -1
    let caught = 0
    let falling: Node | undefined
    let path: number[] = []
    const anyX = () => randomInt(-EDGE + SIZE / 2, EDGE - SIZE / 2)

    l.rightPause = 1.5
    // The touch area includes the handles and the ground below, so that the finger need not cover the pot.
    pot.area = [330, 240]
    l.drag(pot, { axis: 'x', bounds: { x: -REACH, y: -440, width: 2 * REACH, height: 780 }, drop: () => l.clickMusic() })

    function next() {
      now++
      falling = things[now]
      if (!falling) return l.solve()
      falling.set({ active: true, opacity: 0 })
      falling.at(anyX(), 300)
      falling.run(fadeIn(0.2))
      path = Array.from({ length: randomInt(10, 15) }, anyX)
    }
    l.each(seconds => {
      if (!falling) return
      const [to = 0] = path
      const above = falling.y > RIM
      falling.x += (to - falling.x) / 10
      falling.y -= 240 * seconds
      // In the lower half things fall straight down, so that the pot can wait below them.
      if (Math.abs(to - falling.x) < 1 && falling.y > 0) path.shift()
      const isIn = above && falling.y <= RIM && Math.abs(falling.x - pot.x) < pot.width / 2
      if (isIn) land(falling, isFood(now))
      else if (falling.y < FLOOR) land(falling, !isFood(now))
    })
    function land(thing: Node, isRight: boolean) {
      falling = undefined
      if (!isRight) {
        l.say(n.says, 1.8, isFood(now) ? '到嘴的飞了！' : '一股脚丫味！')
        return l.wrongOn(thing)
      }
      if (isFood(now)) {
        l.sound('bubble')
        pot.add(thing)
        thing.pos = slots[caught++]!
        thing.scale = 0.5
      } else thing.active = false
      next()
    }
    l.init = () => {
      for (const thing of things) {
        around.add(thing)
        thing.active = false
        thing.scale = 1
      }
      now = -1
      caught = 0
      pot.x = 0
      l.after(1, next)
    }
    l.after(1, next)
    l.onRight = () => {
      l.sound('yummy')
      pot.run(moveTo(0, pot.y, 0.3))
      for (const friend of n.friends) {
        friend.frame(1)
        friend.run(l.hop(4, { seconds: 0.3, height: 30, silent: true }))
      }
      l.playRightAction(l.root, v(0, -80))
    }
  },
)
