import { bubble, counterPanel, counting, FinishFlag, level, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  532,
  FinishFlag,
  {
    title: '图里一共有几条腿？',
    nodes: {
      meadow: place('meadow', { ground: -130 }),
      dog: pic('dog', -18, -90, 170, { button: ['clickMusic'] }),
      chicken: pic('rooster', 142, -100, 140, { button: ['clickMusic'] }),
      spider: pic('spider', 250, 60, 130, { button: ['clickMusic'] }),
      boy: person('xiaoming', { pose: 'point' }, -226, -65, 250, { button: ['clickMusic'], frames: [{ pose: 'cheer' }] }),
      says: bubble('狗、鸡、蜘蛛……', -130, 135, { size: 28, wrong: '腿都数麻了！' }),
      panel: counterPanel(),
    },
    hint: '数的人自己，算不算？',
    answer: '狗4条，鸡2条，蜘蛛8条，小明也有2条：按到16，再点“确定”。',
    caption: '小明：我数来数去，忘了数我。',
    ...counting(16, 14),
  },
  (l, n) => {
    l.counter(n.resultLabel, 16)
    l.onRight = answerBox => {
      n.boy.frame(1)
      // Raised hands need more room.
      n.boy.x += 12
      l.sound('yeah')
      wordsOf(n.says).text = '还有我！'
      l.playRightAction(answerBox, v(0, -100))
    }
  },
)
