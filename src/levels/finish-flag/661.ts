import { box, bubble, FinishFlag, level, liesOn, moveTo, person, place, text, trembles, v, wordsOf } from '../kit/index.ts'

const slot = (x: number) => box(x, 90, 84, 84, { fill: '#fff3c4', line: '#e0a21c', lineWidth: 5, round: 14 })
/** A minus sign. Two of them side by side look like the Chinese dash in the boy's speech bubble. */
const stroke = (x: number) => box(x, -18, 44, 11, { fill: '#4a3426', round: 5, z: 1, area: [48, 90], exactTouch: true })
const BESIDE = 100
const number = (words: string, x: number) => text(words, x, 92, 84, { outlineWidth: 0 })

export default level(
  661,
  FinishFlag,
  {
    title: '怎样让不等式成立？',
    nodes: {
      room: place('classroom'),
      '#sheet': box(0, 92, 660, 124, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 6, round: 26 }),
      '#sum': [number('1', -150), number('>', -50), number('100', 195)],
      boy: person('doudou', { pose: 'shrug', face: 'surprised' }, -150, -220, 300, { frames: [{ pose: 'cheer' }] }),
      says: bubble('不可能　　！', 60, -18, { tail: -1, size: 48 }),
      bagArray: [stroke(82), stroke(130), slot(-240), slot(60)],
    },
    hint: '1度和零下100度，哪个暖和？减号就在他嘴边。',
    answer: '“不可能——”后面的破折号是两横，就是两个减号：拖一横到100前面。',
    caption: '破折号：没想到我还会数学。',
    solve(f, n) {
      const [a, b, ...slots] = n.bagArray
      const isIn = (sign: typeof a, node: typeof a) => Math.abs(sign.x - node.x) < 5 && Math.abs(sign.y - node.y) < 5
      f.drag(slots.some(node => isIn(a, node)) ? b : a, slots[1])
    },
    fail: 'none',
  },
  (l, n) => {
    const [a, b, ...slots] = n.bagArray
    const filled = new Set<unknown>()
    const placed = new Set<unknown>()
    for (const sign of [a, b]) {
      trembles(l, sign)
      l.drag(sign, {
        top: true,
        gate: () => !placed.has(sign),
        drop({ nudged }) {
          l.clickMusic()
          // A minus sign dropped beside a box, or on the number next to it, is meant for that box.
          const isMeant = !nudged && Math.abs(sign.y - slots[0].y) < BESIDE
          const slot = slots.find(node => liesOn(sign, node)) ?? (isMeant && slots[sign.x > -50 ? 1 : 0])
          if (!slot) return
          if (filled.has(slot)) return l.goHome(sign)
          filled.add(slot)
          placed.add(sign)
          sign.run(moveTo(slot.x, slot.y, 0.1))
          // Only the second box decides: 1 > -100 and -1 > -100 are both true.
          if (filled.has(slots[1])) l.solve()
        },
      })
      for (const slot of slots) l.bothWays(sign, slot, undefined, () => !placed.has(sign) && !filled.has(slot))
    }
    l.onRight = () => {
      n.boy.frame(1)
      l.sound('yeah')
      for (const sign of [a, b]) if (!placed.has(sign)) sign.active = false
      wordsOf(n.says).text = '暖和多了！'
      l.playRightAction(l.root, v(140, -250))
    }
  },
)
