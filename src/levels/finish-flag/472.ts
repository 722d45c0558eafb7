import {
  bubble,
  counterPanel,
  enterCount,
  FinishFlag,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

const hair = (x: number, angle: number) => pic('one-hair', x, 148, 64, { angle })

export default level(
  472,
  FinishFlag,
  {
    title: '他有几根头发？',
    nodes: {
      street: place('park', { ground: -130 }),
      '#hair': [hair(-30, -18), hair(0, 0), hair(30, 18)],
      man: person('baldman', { pose: 'hips', face: 'smirk' }, 0, -10, 360, {
        button: ['clickMusic'],
        frames: [{ pose: 'hug', face: 'shy' }],
      }),
      questionNode: pic('top-hat', 0, 138, 210),
      says: bubble('头发很多！', 215, 100, { tail: -1, wrong: '再数会掉！' }),
      panel: counterPanel(),
    },
    hint: '戴帽子的人说的话，要摘了帽子再信。',
    answer: '把帽子往上拖开，只有3根：按到3，再点“确定”。',
    caption: '每根都有名字：大毛、二毛、三毛。',
    solve(f, n) {
      f.drag(n.questionNode, [-230, 60])
      enterCount(f, n, 3)
    },
    fail: (f, n) => enterCount(f, n, 9),
  },
  (l, n) => {
    l.staysCalm(n.man)
    l.counter(n.resultLabel, 3)
    l.drag(n.questionNode, { drop: () => liesOn(n.questionNode, n.man) || l.comeDown(n.questionNode, -75) })
    l.onRight = answerBox => {
      const down = moveTo(-230, -75, 0.3)
      l.uncover(n.questionNode, down, () => {
        // A hat that was put down on him does not hang in the air.
        if (liesOn(n.questionNode, n.man)) n.questionNode.run(down)
        n.man.frame(1)
        l.sound('uhOh')
        wordsOf(n.says).text = '别数了……'
        l.playRightAction(answerBox, v(0, -100))
      })
    }
  },
)
