import { bubble, FinishFlag, jumpBy, level, liesOn, minds, person, pic, place, v, wantsPull, wordsOf } from '../kit/index.ts'

export default level(
  668,
  FinishFlag,
  {
    title: '帮他健健身！',
    nodes: {
      gym: place('gym', { ground: -165 }),
      // The touch areas include the hands that hold the food.
      bagArray: [
        pic('hamburger', -165, -95, 120, { z: 1, area: [120, 200] }),
        pic('cup-with-straw', 165, -95, 120, { z: 1, area: [120, 200] }),
        person('pangpang', { pose: 'hug', face: 'full' }, 0, -140, 360, {
          frames: [{ pose: 'lift', face: 'laugh' }],
        }),
      ],
      dumbbells: [-130, 130].map(x => pic('dumbbell', x, 12, 120, { hidden: true })),
      coach: person('coach', { pose: 'hips', face: 'angry' }, -288, -65, 210, { frames: [{ face: 'laugh' }] }),
      says: bubble('练练手臂！', -165, 140, { tail: -1, size: 30 }),
    },
    hint: '左手一个，右手一个，怎么练？',
    answer: '把他手里的汉堡和汽水都拖走。',
    caption: '胖胖：手空了，心也空了。',
    solve(f, n) {
      if (n.bagArray[0].active) f.drag(n.bagArray[0], [-260, -360])
      f.wait(0.3)
      if (n.bagArray[1].active) f.drag(n.bagArray[1], [260, -360])
    },
    fail: (f, n) => f.tap(n.bagArray[2]),
  },
  (l, n) => {
    const man = n.bagArray[2]
    l.staysCalm(man)
    minds(l, n.coach, '胳膊还在放假！')
    l.tapWrong(man)
    wantsPull(l, n.bagArray[0], n.bagArray[1])
    for (const food of n.bagArray.slice(0, 2)) {
      l.drag(food, {
        drop({ nudged }) {
          // Dropping the food on the man is wrong; dropping it at his feet takes it away from him.
          if (!nudged && food.y > -230 && liesOn(food, man)) {
            l.wrongOn(food)
            l.after(0.5, () => l.goHome(food, 0.1))
            return
          }
          l.clickMusic()
          if (nudged) return l.goHome(food, 0.1)
          food.active = false
          if (n.bagArray.slice(0, 2).some(node => node.active)) return
          man.frame(1)
          for (const node of n.dumbbells) node.active = true
          l.solve()
        },
      })
    }
    l.onRight = () => {
      for (const node of [man, ...n.dumbbells]) node.run(jumpBy(0, 0, 0.5, { height: 50, count: 2 }))
      l.after(0.2, () => l.clickMusic())
      l.after(0.4, () => l.clickMusic())
      n.coach.frame(1)
      wordsOf(n.says).text = '好样的'
      l.after(0.5, () => l.playRightAction(l.root, v(235, -280)))
    }
  },
)
