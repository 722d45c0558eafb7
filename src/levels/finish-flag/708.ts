import {
  bubble,
  counterPanel,
  enterCount,
  FinishFlag,
  fadeOut,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  708,
  FinishFlag,
  {
    title: '剪完羊毛，\n羊还能剩几根毛？',
    nodes: {
      farm: place('farm', { ground: -130 }),
      '#heap': pic('wool', 60, -150, 150),
      barber: person('farmer', { pose: 'point', hold: 'scissors', flip: true }, 225, -65, 250, {
        frames: [{ pose: 'shrug', face: 'shy', hold: 'nothing' }],
      }),
      boast: bubble('剪得真干净！', 195, 130, { tail: 1, wrong: '羊毛论斤卖！' }),
      sheep: pic('sheep-three-hairs', -150, -40, 330),
      questionNode: pic('question-card', -215, 22, 240),
      panel: counterPanel(),
    },
    hint: '那张问号卡片，是不是挡住了什么？',
    answer: '把问号卡片拖开，羊头上还剩3根毛。按到3，再点“确定”。',
    caption: '别剪了，再剪就没发型了。',
    solve(f, n) {
      f.drag(n.questionNode, [15, -110])
      enterCount(f, n, 3)
    },
    fail: (f, n) => enterCount(f, n, 0),
  },
  (l, n) => {
    const { questionNode: card, sheep } = n
    l.counter(n.resultLabel, 3)
    l.drag(card, { drop: () => l.clickMusic() })
    l.tap(sheep, () => l.sound('sheep'))
    l.onRight = answerBox =>
      l.uncover(card, par(moveBy(0, 200, 0.3), fadeOut(0.3)), () => {
        l.sound('sheep')
        // Wherever the player has left it, it may hide the sheep.
        card.run(fadeOut(0.3))
        sheep.run(l.hop(2, { height: 30, silent: true }))
        n.barber.frame(1)
        wordsOf(n.boast).text = '手下留了情……'
        l.playRightAction(answerBox, v(0, -100))
      })
  },
)
