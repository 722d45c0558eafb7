import {
  area,
  bubble,
  fadeOut,
  group,
  leadsTo,
  level,
  moveBy,
  moveTo,
  type Node,
  onWord,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  text,
  tile,
  turnBy,
} from '../kit/index.ts'

const bag = (x: number) => pic('gift-bag', x, -330, 150, { button: ['onBtn', '3'] })

const zodiac = ['rat', 'ox', 'tiger', 'rabbit', 'dragon', 'snake', 'horse', 'goat', 'monkey', 'rooster', 'dog', 'pig'] as const
/** The twelve animals in a ring, like the numbers of a clock. */
const guests = zodiac.map((animal, i) => {
  const angle = (i * Math.PI) / 6
  return pic(animal, 255 * Math.sin(angle), -115 + 255 * Math.cos(angle), 105, { scale: 0 })
})

const friend = (who: 'xiaoming' | 'yuanyuan' | 'lele', word: string, x: number) =>
  group(x, -225, {
    children: {
      '#friend': person(who, { pose: 'cheer', face: 'laugh' }, 0, -15, 240),
      '#word': tile(word, 0, 180, [96, 96], { face: '#f2625a', foot: '#cc4540', letter: 62, ink: '#ffe08a' }),
    },
  })

export default level(
  1338,
  SceneState,
  {
    title: '抽中新年　袋！',
    nodes: {
      home: place('new-year'),
      before: group(0, 0, {
        children: {
          '#rat': pic('rat', -200, -165, 170),
          '#ox': pic('ox', 185, -110, 240),
          says: bubble('来了呀！\n牛小弟！', -190, -5, { wrong: '四袋全是\n空气！' }),
        },
      }),
      sign: area(123, 100, 130, 130),
      m1: bag(-255),
      m2: bag(-85),
      m3: bag(85),
      m4: bag(255),
      NewYear: pic('luck-sign', 0, -115, 290, { hidden: true }),
      m6: group(0, 0, { hidden: true, children: { guests } }),
      m7: group(0, 0, {
        hidden: true,
        children: {
          first: friend('xiaoming', '新', -220),
          second: friend('yuanyuan', '年', 0),
          third: friend('lele', '好', 220),
        },
      }),
      m5: onWord('　', text('福', 0, 0, 54, { colour: '#e2452f', outline: '#fffdf5', z: 20 })),
      rightNode: rightMark(0, 140),
    },
    hint: '袋子上空空的，少了一个字。',
    answer: '把题目里的“福”字拖到任意一个红袋子上。',
    caption: '福到了，袋子就是福袋。',
    finale: true,
    solve: (f, n) => f.drag(n.m5, n.m2),
    fail: (f, n) => f.tap(n.m3),
  },
  (l, n) => {
    const bags = [n.m1, n.m2, n.m3, n.m4]
    l.setTouch(
      n.m5,
      bags.map(bag => ({ on: bag, run: () => open(bag) })),
      { miss: 'wrong', dropSound: true },
    )
    l.tapCounts(...bags)
    // The Chinese character on the wall is of no use: touching it points at the same one in the question.
    leadsTo(l, n.sign, n.m5)
    function open(bag: Node) {
      l.isEnd = true
      l.sound('movra_dasp_right')
      n.m5.run(moveTo(bag.x, bag.y - 15, 0.3))
      l.at({
        0.5() {
          for (const node of [n.before, ...bags]) node.active = node === bag
          for (const node of [bag, n.m5]) node.run(moveTo(0, node.y - bag.y, 0.3), par(scaleTo(3, 0.3), fadeOut(0.3)))
        },
        1.1: celebrate,
        4.7() {
          n.m6.active = false
          n.NewYear.active = false
          n.m7.active = true
          l.sound('flyin')
          // The Chinese character goes back to its place in the question.
          n.m5.set({ pos: l.home(n.m5), scale: 1, opacity: 255 })
        },
        6: () => l.playRightAction(),
      })
      for (const [i, one] of [n.first, n.second, n.third].entries()) {
        l.after(4.8 + i * 0.1, () => {
          l.clickMusic()
          one.run(l.shake(5, { axis: 'y' }))
        })
      }
    }
    function celebrate() {
      l.sound('firecrackers')
      n.m6.active = true
      n.NewYear.active = true
      n.NewYear.y += 200
      n.NewYear.scale = 0
      n.NewYear.run(
        par(moveBy(0, -100, 0.2), turnBy(180, 0.2), scaleTo({ x: 0.5, y: 0.75 }, 0.2)),
        par(moveBy(0, -100, 0.2), turnBy(180, 0.2), scaleTo(1, 0.2)),
      )
      for (const [i, guest] of n.guests.entries()) l.after((i + 1) * 0.2, () => guest.run(scaleTo(1, 0.4)))
    }
  },
)
