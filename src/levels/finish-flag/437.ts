import {
  bubble,
  counterPanel,
  enterCount,
  FinishFlag,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  text,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

const card = (number: string, x: number, angle: number) =>
  pic('blank-card', x, -85, 180, {
    angle,
    button: ['clickMusic'],
    children: { '#number': text(number, 0, 4, 96, { outlineWidth: 0 }) },
  })

export default level(
  437,
  FinishFlag,
  {
    title: '问号下面是数字几？',
    nodes: {
      table: place('desk-top'),
      boy: person('doudou', { pose: 'peek', face: 'smirk' }, 60, 200, 230, { frames: [{ face: 'shock' }] }),
      guess: bubble('肯定是1！', -150, 135, { tail: 3, wrong: '居然不对？' }),
      item: [card('7', -228, 7), card('2', -76, 0), card('3', 76, 0), card('4', 228, 0)],
      questionNode: pic('question-card', -232, -85, 184),
      panel: counterPanel(),
    },
    hint: '别猜，“下面”到底藏着什么？',
    answer: '把问号卡片拖开，下面压着一个7。把数字加到7，再点“确定”。',
    caption: '谁规定2的前面一定是1？',
    solve(f, n) {
      f.drag(n.questionNode, [265, 150])
      enterCount(f, n, 7)
    },
    fail: (f, n) => enterCount(f, n, 1),
  },
  (l, n) => {
    l.counter(n.resultLabel, 7)
    wantsPull(l, n.questionNode)
    l.drag(n.questionNode)
    l.onRight = answerBox =>
      l.uncover(n.questionNode, moveBy(-2 * n.questionNode.width, 0, 0.3), () => {
        // Wherever the card was left, it hides neither his face, his words nor the 7.
        if ([n.boy, n.guess, n.item[0]].some(node => node.meets(n.questionNode))) n.questionNode.run(moveTo(265, 150, 0.3))
        n.boy.frame(1)
        l.sound('surprise')
        n.item[0].run(l.pulse(1.3))
        wordsOf(n.guess).text = '怎么是7？'
        l.playRightAction(answerBox, v(0, -100))
      })
  },
)
