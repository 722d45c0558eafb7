import { bubble, counterPanel, counting, level, OptionFlag, person, place, v, wordsOf } from '../kit/index.ts'

export default level(
  62,
  OptionFlag,
  {
    title: '那年我5岁，我哥的年龄\n是我的2倍，我现在10岁了，\n那哥哥是多少岁？',
    nodes: {
      room: place('living-room', { ground: -130 }),
      boy: person('kid', { pose: 'point' }, -170, -40, 210, { frames: [{ pose: 'cheer' }] }),
      brother: person('doudou', { pose: 'hips' }, 170, -5, 280, { frames: [{ pose: 'shrug', face: 'happy' }] }),
      says: bubble('20！', -40, 100, { tail: -1, size: 30, width: 228, wrong: '哥，你几岁？' }),
      panel: counterPanel(),
    },
    hint: '哥哥不会长得比你快，每年都只大一岁。',
    answer: '哥哥永远大5岁，10+5=15：按到15，再点“确定”。',
    caption: '我拼命长大，哥哥也不等等我。',
    ...counting(15, 20),
  },
  (l, n) => {
    l.counter(n.resultLabel, 15)
    l.onRight = () => {
      n.boy.frame(1)
      l.sound('laughBoys')
      n.brother.frame(1)
      wordsOf(n.says).text = '15！'
      l.playRightAction(l.root, v(5, -60))
    }
  },
)
