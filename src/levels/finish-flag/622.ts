import {
  bubble,
  counterPanel,
  counting,
  FinishFlag,
  fadeOut,
  hide,
  level,
  minds,
  moveBy,
  par,
  person,
  pic,
  place,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

const cube = (column: number, row: number) => pic('cube', column * 100 - 65, row * 96 - 105, 112)

export default level(
  622,
  FinishFlag,
  {
    title: '有多少立方体？',
    nodes: {
      room: place('toy-room', { ground: -130 }),
      cubes: [cube(0, 0), cube(1, 0), cube(2, 0), cube(3, 0), cube(0, 1), cube(1, 1), cube(2, 1), cube(1, 2), cube(2, 2)],
      questionNode: pic('curtain-wide', 85, 75, 330),
      girl: person('baby', { pose: 'raise' }, -250, -55, 190, {
        button: ['clickMusic'],
        frames: [{ pose: 'push', face: 'laugh' }],
      }),
      says: bubble('高高！', -235, 115),
      panel: counterPanel(),
    },
    hint: '露出来的只是一部分，布后面堆得有多高？',
    answer: '把布拖开数一数，一共9个：按到9，再点“确定”。',
    caption: '宝宝：数完了吗？我要推倒了。',
    ...counting(9, 4),
  },
  (l, n) => {
    l.counter(n.resultLabel, 9)
    minds(l, n.girl, '宝宝都会数！')
    l.drag(n.questionNode, {
      drop({ nudged }) {
        if (nudged) return
        l.sound('swish')
        n.questionNode.run(par(moveBy(0, -250, 0.4), fadeOut(0.4)), hide)
      },
    })
    /** All but the lowest row tumble out of the picture. */
    function topple() {
      l.sound('books')
      for (const cube of n.cubes.slice(4)) cube.run(par(moveBy(500, n.cubes[0].y - cube.y, 0.7), turnBy(360, 0.7)))
    }
    l.onRight = answerBox => {
      n.questionNode.run(moveBy(0, 300, 0.3))
      l.after(0.3, () => {
        n.questionNode.active = false
        n.girl.frame(1)
        wordsOf(n.says).text = '推！'
        l.playRightAction(answerBox, v(0, -100))
        l.after(0.5, topple)
      })
    }
  },
)
