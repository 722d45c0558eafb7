import { bubble, level, OptionFlag, onAnyGesture, person, pic, picture, place, v, wordsOf } from '../kit/index.ts'

export default level(
  216,
  OptionFlag,
  {
    title: '地球上谁活得最久？',
    nodes: {
      meadow: place('meadow'),
      btn5: pic('old-tree', -30, 5, 400, { button: ['onBtn', '5'], frames: [picture('old-tree-smiling', 400)] }),
      redCircleNode: pic('red-ring', -30, -8, 470, { hidden: true, scaleY: 1.25 }),
      btn1: pic('tortoise', -215, -355, 190, { button: ['onBtn', '1'] }),
      btn2: pic('elephant', 15, -335, 190, { button: ['onBtn', '2'] }),
      btn3: person('grandpa', { pose: 'hips' }, 235, -275, 260, { button: ['onBtn', '3'] }),
      btn4: pic('parrot', 262, 70, 120, { button: ['onBtn', '4'] }),
      boast: bubble('我200岁！', -205, -240, { by: 'btn1', tail: 0, wrong: '活久见！' }),
    },
    hint: '会动的才算活着吗？',
    answer: '点后面那棵大树，它能活好几千岁。',
    caption: '别靠着我，叫我老祖宗！',
    solve: (f, n) => f.tap(n.btn5),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    l.rightCode = 5
    onAnyGesture(l, n.btn5)
    l.onRight = () => {
      l.showRedCircle(n.redCircleNode, v(-285, 165))
      n.btn5.frame(1)
      n.btn5.run(l.pulse(1.06))
      l.sound('wow')
      n.btn1.run(l.hop(2, { height: 15, silent: true }))
      wordsOf(n.boast).text = '老祖宗好！'
    }
  },
)
