import {
  bubble,
  drawing,
  level,
  moveBy,
  OptionFlag,
  person,
  pic,
  place,
  points,
  pushButton,
  turnTo,
  wordsOf,
} from '../kit/index.ts'

export default level(
  139,
  OptionFlag,
  {
    title: '一斤铁和一斤棉花，\n哪个重？',
    nodes: {
      room: place('playground'),
      beam: drawing(
        [
          { box: [-230, -10, 460, 20], round: 10, fill: '#b9743a' },
          { box: [-255, -2, 120, 12], round: 6, fill: '#8a5123' },
          { box: [135, -2, 120, 12], round: 6, fill: '#8a5123' },
        ],
        60,
        -90,
        [510, 20],
        { angle: 14, children: { iron: pic('weight', -195, 60, 110), cotton: pic('cotton', 195, 74, 170) } },
      ),
      '#stand': drawing([{ outline: points('-65,-120 65,-120 0,55'), fill: '#8a5123' }], 60, -155, [130, 175]),
      boy: person('xiaoming', { pose: 'lift' }, -215, -158, 240, { frames: [{ pose: 'sit', face: 'shy' }] }),
      says: bubble('我托着呢，猜吧', -225, 115, { size: 26, wrong: '嘿嘿，上当了！' }),
      ironButton: pushButton('铁', -230, -370, 180, { button: ['onBtn', '1'] }),
      sameButton: pushButton('一样重', 0, -370, 200, { button: ['onBtn', '2'] }),
      cottonButton: pushButton('棉花', 230, -370, 180, { button: ['onBtn', '3'] }),
    },
    hint: '再读一遍题目里的“一斤”。',
    answer: '点“一样重”，都是一斤。',
    caption: '棉花：我只是看起来胖。',
    solve: (f, n) => f.tap(n.sameButton),
    fail: (f, n) => f.tap(n.ironButton),
  },
  (l, n) => {
    l.rightCode = 2
    l.onRight = () => {
      l.sound('scale')
      n.beam.run(turnTo(0, 0.5))
      n.boy.frame(1)
      n.boy.run(moveBy(-42, 0, 0.2))
      wordsOf(n.says).text = '被发现了'
      n.says.y -= 45
      l.after(0.5, () => l.playRightAction(l.root, { x: 215, y: -215 }))
    }
  },
)
