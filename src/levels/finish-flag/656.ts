import {
  bubble,
  counterPanel,
  counting,
  FinishFlag,
  level,
  minds,
  moveTo,
  person,
  pic,
  place,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  656,
  FinishFlag,
  {
    title: '骰子下面的数字是几？',
    nodes: {
      table: place('plain-green'),
      row: ['2', '4', '6', '8', '10'].map((number, i) => tile(number, i * 122 - 244, 0, [108, 108], { letter: 62 })),
      questionNode: pic('game-die', 122, 8, 150),
      boy: person('xiaoming', { pose: 'think' }, -250, 150, 150, { button: ['clickMusic'], frames: [{ pose: 'cheer' }] }),
      says: bubble('是不是掷出来的？', 30, 160, { size: 30, tail: 'left' }),
      panel: counterPanel(),
    },
    hint: '前面的数字有规律，不用掷骰子。',
    answer: '2、4、6，后面是8：按到8，再点“确定”。也可以把骰子拿开看。',
    caption: '骰子：我只是路过，坐一会儿。',
    ...counting(8, 6),
  },
  (l, n) => {
    l.counter(n.resultLabel, 8)
    minds(l, n.boy, '骰子在偷笑！')
    l.drag(n.questionNode)
    const down = moveTo(122, -122, 0.3)
    l.onRight = answerBox =>
      l.uncover(n.questionNode, down, () => {
        // Wherever the die was left, it hides neither the boy, his words nor the 8.
        if ([n.boy, n.says, n.row[3]!].some(node => node.meets(n.questionNode))) n.questionNode.run(down)
        n.boy.frame(1)
        wordsOf(n.says).text = '是规律！'
        l.sound('yeah')
        l.playRightAction(answerBox, v(0, -100))
      })
  },
)
