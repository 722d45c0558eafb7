import { area, box, bubble, level, OptionFlag, onWord, person, pic, place, v, wantsTap, wordsOf } from '../kit/index.ts'

export default level(
  88,
  OptionFlag,
  {
    title: '非洲在哪里？',
    nodes: {
      room: place('library'),
      '#stand': [box(40, -205, 34, 60, { fill: '#a86b3c' }), box(40, -235, 190, 30, { fill: '#8a5530', round: 14 })],
      earth: pic('globe-showing-asia-australia', 40, -30, 330, { button: ['onBtn', '1'] }),
      btn: onWord('非洲', area(0, 0, 110, 62, { z: 6, button: ['onBtn', '2'] })),
      redCircleNode: onWord('非洲', pic('red-ring', 0, 0, 118, { hidden: true, scaleY: 0.8, z: 7 })),
      girl: person('guoguo', { pose: 'think' }, -230, -280, 260, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble('地球仪转不动了', 70, -290, { tail: 'left', wrong: '地理老师哭了' }),
    },
    hint: '地球这一面没有它。还有哪里写着“非洲”？',
    answer: '“非洲”两个字就写在题目里，点它。',
    caption: '最近的非洲，只隔着三厘米。',
    solve: (f, n) => f.tap(n.btn),
    fail: (f, n) => f.tap(n.earth),
  },
  (l, n) => {
    l.rightCode = 2
    wantsTap(l, n.earth)
    l.onRight = () => {
      n.girl.frame(1)
      l.sound('write')
      wordsOf(n.says).text = '在题目里！'
      l.showRedCircle(n.redCircleNode, v(275, -295))
    }
  },
)
