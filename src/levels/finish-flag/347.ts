import {
  bubble,
  DOUBLE_TAP,
  FinishFlag,
  level,
  type Node,
  onAnyGesture,
  person,
  pic,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

/** Codes of what must be tapped in turn: cat, dog, diamond, pentagon, and the diamond again, which is also the square. */
const ORDER = [1, 2, 4, 3, 4]

export default level(
  347,
  FinishFlag,
  {
    title: '先从左到右点动物，\n再点菱形、\n五边形、正方形！',
    nodes: {
      paper: place('plain-green'),
      item1: pic('cat-face', -195, 50, 160, { button: ['onBtn', '1'] }),
      item2: pic('dog-face', 195, 50, 160, { button: ['onBtn', '2'] }),
      item4: pic('diamond-square', -100, -180, 170, { button: ['onBtn', '4'] }),
      item3: pic('pentagon', 110, -180, 160, { button: ['onBtn', '3'] }),
      numBox: [1, 2, 3, 4, 5].map(number =>
        text(String(number), 0, 0, 54, { colour: '#f4454f', outline: '#ffffff', hidden: true, z: 3 }),
      ),
      girl: person('xiaomai', { pose: 'think' }, -250, -343, 180, { frames: [{ pose: 'cheer' }] }),
      says: bubble('正方形在哪儿？', 10, -360, { tail: 'left', wrong: '我也点乱了！' }),
    },
    hint: '四条边一样长，就是菱形。谁也是？',
    answer: '依次点：猫、狗、斜着的方块、五边形，最后再点一次斜着的方块。',
    caption: '正方形只是站累了，靠一靠。',
    solve(f, n) {
      f.wait(0.8)
      for (const item of [n.item1, n.item2, n.item4, n.item3, n.item4]) f.tap(item)
    },
    fail: (f, n) => f.tap(n.item3),
  },
  (l, n) => {
    const spots: Node[] = [n.item1, n.item2, n.item4, n.item3, n.item4]
    let count = 0
    // A quick second tap on the thing just tapped, as in a double tap, costs nothing.
    let isDouble = false
    let tappedAt = -Infinity
    const now = () => l.root.stage!.now
    for (const item of new Set(spots)) {
      onAnyGesture(l, item)
      item.on('start', () => {
        isDouble = now() - tappedAt < DOUBLE_TAP.seconds
      })
    }
    l.init = () => {
      count = 0
      for (const number of n.numBox) number.active = false
    }
    l.onBtn = ({ target }, code) => {
      if (l.ignoresTouches) return
      const isRepeated = isDouble && Number(code) === ORDER[count - 1]
      if (!isRepeated && Number(code) !== ORDER[count]) return l.wrongOn(target)
      tappedAt = now()
      if (isRepeated) return
      const number = n.numBox[count]!
      number.pos = v(spots[count]!.x + (count === 4 ? 50 : -50), spots[count]!.y + 70)
      number.active = true
      l.clickMusic()
      if (++count === ORDER.length) l.solve()
    }
    l.onRight = () => {
      n.girl.frame(1)
      l.sound('surprise')
      wordsOf(n.says).text = '原来歪着站！'
      l.playRightAction(l.root, v(280, -200))
    }
  },
)
