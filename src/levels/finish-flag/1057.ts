import { area, FinishFlag, level, liesOn, minds, moveTo, person, pic, place, v } from '../kit/index.ts'

export default level(
  1057,
  FinishFlag,
  {
    title: '女娲捏泥人，漏了三样，\n帮她补上！',
    nodes: {
      hills: place('mountain'),
      goddess: person('goddess', { pose: 'hold', hold: 'nothing', face: 'think' }, -235, -140, 320, {
        frames: [{ pose: 'hips', face: 'laugh' }],
      }),
      figures: [pic('clay-boy', -10, -165, 290), pic('clay-girl', 205, -165, 290)],
      spots: [area(9, -270, 50, 88), area(157, -198, 77, 72), area(205, -135, 50, 30)],
      pieces: [pic('clay-leg', -235, -185, 88), pic('clay-arm', -70, -385, 77), pic('clay-smile', -215, -385, 54)],
      people: [
        person('xiaoming', { pose: 'stand', face: 'laugh' }, -10, -165, 290, { hidden: true }),
        person('yuanyuan', { pose: 'hips', face: 'laugh' }, 205, -165, 290, { hidden: true }),
      ],
    },
    hint: '一个站不稳，一个笑不出来。女娲手里拿着谁的腿？',
    answer: '腿给男泥人，胳膊和嘴巴给女泥人，拖到缺的地方就粘住。',
    caption: '泥巴没干，先笑为敬。',
    solve(f, n) {
      n.pieces.forEach((piece, i) => {
        f.drag(piece, n.spots[i]!)
        f.wait(0.2)
      })
    },
    fail: (f, n) => f.tap(n.figures[0]!),
  },
  (l, n) => {
    const { pieces, figures, spots } = n
    const placed = new Set<number>()
    pieces.forEach((piece, i) => {
      l.drag(piece, {
        drop() {
          const spot = spots[i]!
          l.clickMusic()
          placed.delete(i)
          if (liesOn(piece, spot) || liesOn(piece, figures[i === 0 ? 0 : 1])) {
            placed.add(i)
            piece.run(moveTo(spot.x, spot.y, 0.1))
          }
          if (placed.size === pieces.length) l.solve()
        },
      })
    })
    l.tapWrong(...figures)
    minds(l, n.goddess, '一戳一个坑！')
    for (const piece of pieces) l.bothWays(piece, figures[piece === pieces[0] ? 0 : 1])
    l.tapCounts(...figures)
    l.onRight = () => {
      for (const node of [...figures, ...pieces]) node.run(l.hop(2, { seconds: 0.25, silent: true }))
      for (const second of [0.25, 0.5, 0.75, 1]) l.after(second, () => l.clickMusic())
      l.after(0.5, () => {
        l.sound('magic')
        n.goddess.frame(1)
        for (const clay of [...figures, ...pieces]) clay.active = false
        for (const node of n.people) {
          node.active = true
          node.run(l.hop(2, { seconds: 0.25, silent: true }))
        }
      })
      l.after(1, () => l.playRightAction(l.root, v(-60, -365)))
    }
  },
)
