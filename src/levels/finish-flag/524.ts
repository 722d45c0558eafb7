import { bubble, FinishFlag, level, liesOn, person, pic, picture, place, v, wordsOf } from '../kit/index.ts'

export default level(
  524,
  FinishFlag,
  {
    title: '哪个核桃不硬？',
    nodes: {
      table: place('table-top'),
      granny: person('granny', { pose: 'peek', face: 'worried' }, -170, 150, 220, { frames: [{ face: 'laugh' }] }),
      says: bubble('碰一碰就知道', 60, 155, { tail: -2, wrong: '手指疼不疼？' }),
      bagArray: [
        pic('walnut', -210, -90, 150),
        pic('walnut', 20, -200, 150, { frames: [picture('walnut-cracked', 170)] }),
        pic('walnut', 220, -80, 150),
      ],
    },
    hint: '咬是咬不出来的。让它们自己比一比。',
    answer: '拖起一个核桃，去撞另一个，不硬的那个就裂开了。',
    caption: '核桃：何苦为难同类。',
    checks: { alsoSolves: n => n.bagArray },
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[1]),
    fail: (f, n) => f.tap(n.bagArray[2]),
  },
  (l, n) => {
    const soft = n.bagArray[1]
    for (const node of n.bagArray) {
      l.drag(node, {
        top: true,
        move() {
          if (n.bagArray.some(other => other !== node && liesOn(node, other))) l.solve()
        },
        drop: ({ tapped }) => tapped && l.wrongOn(node),
      })
    }
    l.onRight = () => {
      l.sound('crack')
      soft.frame(1)
      soft.z = 1
      soft.run(l.shake(3, { distance: 8, seconds: 0.1 }))
      n.granny.frame(1)
      wordsOf(n.says).text = '谢谢，真香！'
      l.playRightAction(l.root, v(soft.x + 25, soft.y - 140))
    }
  },
)
