import {
  bubble,
  counterPanel,
  enterCount,
  FinishFlag,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

const egg = (x: number, y: number) => pic('egg', x, y, 84)

export default level(
  619,
  FinishFlag,
  {
    title: '有多少个蛋？',
    nodes: {
      farm: place('farm', { ground: -130 }),
      '#nest': pic('straw-bale', 80, -120, 380),
      '#eggs': [egg(-75, -5), egg(-15, -10), egg(180, -10), egg(240, -5), egg(45, 0), egg(115, 0), egg(80, 20)],
      questionNode: pic('rooster-mother', 80, 75, 230),
      girl: person('sister', { pose: 'point' }, -240, -30, 220, { frames: [{ pose: 'cheer' }] }),
      says: bubble('四个！', -200, 150),
      panel: counterPanel(),
    },
    hint: '母鸡坐着不肯起来，它在藏什么？',
    answer: '把母鸡抱开，下面还有3个，一共7个：按到7，再点“确定”。',
    caption: '母鸡：我就起来两分钟，你就数完了？',
    solve(f, n) {
      f.drag(n.questionNode, [232, 130])
      enterCount(f, n, 7)
    },
    fail: (f, n) => enterCount(f, n, 4),
  },
  (l, n) => {
    l.counter(n.resultLabel, 7)
    minds(l, n.girl, '我数学刚及格')
    l.drag(n.questionNode, {
      drop() {
        l.sound('hen')
        l.comeDown(n.questionNode)
      },
    })
    l.onRight = answerBox => {
      // She flies onto the barn, also from where the player has put her: there she hides no egg.
      const flight = par(moveTo(236, 202, 0.3), scaleTo(0.5, 0.3))
      l.uncover(n.questionNode, flight, () => {
        n.questionNode.run(flight)
        n.girl.frame(1)
        wordsOf(n.says).text = '七个！'
        l.sound('hen')
        l.playRightAction(answerBox, v(0, -100))
      })
    }
  },
)
