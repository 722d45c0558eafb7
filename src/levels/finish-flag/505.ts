import {
  bubble,
  counterPanel,
  enterCount,
  FinishFlag,
  level,
  liesOn,
  moveTo,
  pic,
  picture,
  place,
  text,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

export default level(
  505,
  FinishFlag,
  {
    title: '大怪兽有几颗牙？',
    nodes: {
      cave: place('cave', { ground: -130 }),
      monster: pic('monster-two-teeth', -60, -25, 370, { frames: [picture('monster-two-teeth-shy', 370)] }),
      boast: bubble('我满嘴尖牙！', 215, 120, { by: 'monster', tail: -1, size: 32, wrong: '要我咬一口？' }),
      questionNode: pic('face-mask', -60, -75, 210, { children: { '#mark': text('？', 0, 0, 70, { outlineWidth: 0 }) } }),
      panel: counterPanel(),
    },
    hint: '口罩后面是什么样，他可没说实话。',
    answer: '把怪兽的口罩拖开，只有2颗牙！按到2，再点“确定”。',
    caption: '糖吃多了，怪兽也会掉牙。',
    solve(f, n) {
      f.drag(n.questionNode, [230, -60])
      enterCount(f, n, 2)
    },
    fail: (f, n) => enterCount(f, n, 8),
  },
  (l, n) => {
    l.counter(n.resultLabel, 2)
    wantsPull(l, n.questionNode)
    l.drag(n.questionNode, { drop: () => liesOn(n.questionNode, n.monster) || l.comeDown(n.questionNode, -126) })
    l.onRight = answerBox => {
      const down = moveTo(235, -126, 0.3)
      l.uncover(n.questionNode, down, () => {
        // Nor does a mask that was taken off hang in the air.
        n.questionNode.run(down)
        wordsOf(n.boast).text = '别说出去…'
        n.monster.frame(1)
        n.monster.run(l.pulse(0.94))
        l.sound('uhOh')
        l.playRightAction(answerBox, v(0, -100))
      })
    }
  },
)
