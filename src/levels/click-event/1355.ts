import { box, bubble, ClickEvent, level, person, pic, picture, place, text, v, wordsOf } from '../kit/index.ts'

const scroll = { fill: '#e2433f', line: '#ffc93c', lineWidth: 6, round: 8, z: 1 }
const ink = { colour: '#ffe066', outlineWidth: 0, align: 'center', lineHeight: 58 } as const

export default level(
  1355,
  ClickEvent,
  {
    title: '开门！',
    nodes: {
      night: place('plain-orange'),
      doorRoot1: pic('door', -10, -110, 420, { frames: [picture('door-open', 420)] }),
      scroll1: box(-10, 150, 330, 76, scroll, { '#words': text('出入平安', 0, 0, 46, ink) }),
      scroll2: box(-190, -75, 78, 330, scroll, { '#words': text('喜\n迎\n新\n春', 0, 0, 46, ink) }),
      doorbell: pic('doorbell', 172, -75, 92, { hidden: true }),
      scroll3: box(172, -75, 78, 330, scroll, { '#words': text('福\n满\n家\n门', 0, 0, 46, ink) }),
      father: person('father', { pose: 'shrug', face: 'worried' }, -260, -290, 270, {
        z: 2,
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      boy: person('xiaoming', { pose: 'cold' }, 265, -310, 220, { z: 2, frames: [{ pose: 'cheer', face: 'laugh' }] }),
      dialog: bubble('忘记带钥匙了！', -170, -85, { z: 3, size: 26 }),
    },
    hint: '门铃呢？春联是不是贴歪了地方？',
    answer: '把右边的春联往右拖开，按下面的门铃。',
    caption: '妈妈：谁把春联贴门铃上的？',
    solve(f, n) {
      if (n.scroll3.x < 250) f.drag(n.scroll3, [300, -75])
      f.tap(n.doorbell)
    },
    fail: (f, n) => f.tap(n.father),
  },
  (l, n) => {
    for (const one of [n.scroll1, n.scroll2]) l.prop(one)
    l.tapWrong(n.father, n.boy)
    l.drag(n.scroll3, {
      axis: 'x',
      bounds: { x: 172, y: -400, width: 140, height: 800 },
      grab: () => l.clickMusic(),
      move() {
        n.doorbell.active = n.scroll3.x > 240
      },
    })
    l.tapWins(n.doorbell, () => {
      l.sound('doorbell')
      l.at({
        0.6() {
          l.sound('doorOpen')
          n.doorRoot1.frame(1)
          n.father.frame(1)
          n.boy.frame(1)
          wordsOf(n.dialog).text = '回来了？'
        },
        1.4: () => l.playRightAction(l.root, v(0, -370)),
      })
    })
  },
)
