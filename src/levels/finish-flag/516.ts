import {
  box,
  bubble,
  FinishFlag,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  place,
  sayAside,
  text,
  tile,
  v,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const option = (letter: string, words: string, i: number, children = {}) =>
  tile(`${letter === 'B' ? '　' : letter} ${words}`, i % 2 ? 170 : -170, i < 2 ? -75 : -195, [310, 100], {
    button: ['onBtn', '1'],
    letter: 42,
    ...children,
  })

export default level(
  516,
  FinishFlag,
  {
    title: '钱包一般用来装什么？',
    nodes: {
      room: place('shop'),
      purse: pic('purse', -190, 105, 150, { button: ['clickMusic'] }),
      sheet: box(90, 105, 350, 120, { fill: '#fffdf4', line: '#e6c48a', round: 24 }),
      '#sum': text('钱包放', 15, 105, 54, { outlineWidth: 0 }),
      mountainNode: box(170, 105, 84, 84, { fill: '#fff3c4', line: '#e0a21c', lineWidth: 5, round: 14 }),
      item1: option('A', '石头', 0),
      item2: option('B', '作业', 1),
      item3: option('C', '零食', 2),
      item4: option('D', '空气', 3),
      sunNode: text('B', 96, -71, 56, { colour: '#e0568a', outline: '#ffffff', z: 4 }),
      girl: person('tiantian', { pose: 'think' }, -220, -343, 180, { frames: [{ pose: 'cheer' }] }),
      says: bubble('四个都不对呀', 50, -355, { tail: 'left', wrong: '钱包撑破了！' }),
    },
    hint: '钱包里放的是“币”。哪个字母念起来像？',
    answer: '把选项里的字母“B”拖进空格：“B”念起来就是“币”。',
    caption: '钱包：其实我更常装小票。',
    solve: (f, n) => f.drag(n.sunNode, [170, 105]),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    const { sunNode: letter, mountainNode: blank } = n
    l.rightPause = 1.5
    wantsTap(l, n.item2, () => wiggle(letter))
    // The missing letter may also be dropped beside the blank, or on the purse.
    const places = [blank, n.sheet, n.purse]
    for (const node of places) l.bothWays(letter, node, () => l.solve())
    l.drag(letter, {
      top: true,
      move() {
        if (liesOn(letter, blank)) l.solve()
      },
      drop({ tapped }) {
        if (tapped) {
          l.wrongOn(n.item2)
          // The letter itself is right.
          sayAside(l, n.says, '作业撑破啦！', 1.8)
        } else if (places.some(node => liesOn(letter, node))) return l.solve()
        letter.pos = l.home(letter)
      },
    })
    l.onRight = () => {
      letter.run(moveTo(blank.x, blank.y, 0.3))
      l.sound('coinDrop')
      n.girl.frame(1)
      wordsOf(n.says).text = '原来是硬币！'
      l.after(0.5, () => l.playRightAction(l.root, v(265, -340)))
    }
  },
)
