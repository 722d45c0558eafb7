import { bubble, FinishFlag, level, person, pic, place, v, wearOff, wiggle, wiped, wordsOf } from '../kit/index.ts'

export default level(
  921,
  FinishFlag,
  {
    title: '帮她清洗干净\n身上的泡泡吧。',
    nodes: {
      bathroom: place('bathroom'),
      girl: person('xiaomai', { pose: 'hug', face: 'pain', clothes: 'raincoat' }, 0, -160, 380, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      foam: [pic('bubbles', -75, -20, 230, { z: 1 }), pic('bubbles', 70, -190, 230, { z: 1, scaleX: -1 })],
      '#duck': pic('duck-body', 245, -370, 110, { children: { '#beak': pic('duck-beak', 46, 17, 30) } }),
      says: bubble('我看不见啦！', -200, 130, { by: 'girl', size: 28, wrong: '好辣眼睛呀！' }),
    },
    hint: '泡泡点是点不掉的，要多擦擦。',
    answer: '在两团泡泡上来回擦，直到全部擦干净。',
    caption: '小黄鸭：下一个洗我。',
    solve(f, n) {
      for (const node of n.foam) if (node.active) f.rub(node, 40, 70)
    },
    fail: (f, n) => f.tap(n.girl),
  },
  (l, n) => {
    for (const node of n.foam) {
      l.tap(node, () => wiggle(node))
      wiped(l, node, () => {
        if (!node.active) return
        if (!wearOff(node, 3)) return
        node.active = false
        l.sound('pop')
        if (!n.foam.some(other => other.active)) l.solve()
      })
    }
    l.tapWrong(n.girl)
    l.onRight = () => {
      l.sound('water')
      n.girl.frame(1)
      wordsOf(n.says).text = '好干净！'
      l.playRightAction(l.root, v(245, -215))
    }
  },
)
