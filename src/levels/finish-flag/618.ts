import { bubble, counterPanel, counting, FinishFlag, level, minds, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  618,
  FinishFlag,
  {
    title: '一年有几个月有28天？',
    nodes: {
      room: place('classroom', { ground: -130 }),
      calendar: pic('calendar', 90, 10, 290, { button: ['clickMusic'] }),
      boy: person('doudou', { pose: 'raise', face: 'smirk' }, -210, -30, 270, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('一个，二月！', -160, 168, { tail: -1, size: 30 }),
      panel: counterPanel(),
    },
    hint: '一月有没有28号？三月呢？',
    answer: '每个月都有28天，一共12个月：按到12，再点“确定”。',
    caption: '二月：只有我刚刚好。',
    ...counting(12, 1),
  },
  (l, n) => {
    l.counter(n.resultLabel, 12)
    minds(l, n.boy, '日历都翻烂了')
    l.onRight = answerBox => {
      n.boy.frame(1)
      l.sound('surprise')
      wordsOf(n.says).text = '每月都有！'
      l.playRightAction(answerBox, v(0, -100))
    }
  },
)
