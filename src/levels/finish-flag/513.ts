import { area, bubble, FinishFlag, level, moveBy, person, pic, place, v, wantsPull, wordsOf } from '../kit/index.ts'

export default level(
  513,
  FinishFlag,
  {
    title: '盒子里是什么？',
    nodes: {
      desk: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'think' }, -170, 198, 220, { frames: [{ face: 'shock' }] }),
      says: bubble('打不开……', 60, 160, { tail: -2, wrong: '盒子也怕疼！' }),
      bagArray: [
        pic('hammer', -230, -330, 130, { z: 1 }),
        pic('scissors', -70, -350, 110, { z: 1 }),
        pic('old-key', 90, -350, 110, { z: 1 }),
        area(0, -110, 340, 180, {
          children: {
            drawer: pic('matchbox-drawer', 22, 0, 290, { children: { inside: pic('cricket', 70, 12, 100, { hidden: true }) } }),
            '#sleeve': pic('big-matchbox', -14, 0, 300),
          },
        }),
      ],
    },
    hint: '又不是保险箱，别用工具。火柴盒怎么开？',
    answer: '按住盒子横着一滑，像推火柴盒那样推开。',
    caption: '蟋蟀：敲门了吗你们？',
    solve: (f, n) => f.swipe(n.bagArray[3], 80, 0),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
  },
  (l, n) => {
    const box = n.bagArray[3]
    const drawer = box.part('drawer')
    const cricket = drawer.part('inside')
    wantsPull(l, box)
    l.items({
      moves: n.bagArray.slice(0, 3),
      fixed: [box],
      right: box,
      finish: (node, _, { from, to }) => node === box && Math.abs(to.x - from.x) > 30,
    })
    // One finger may hold the matchbox's sleeve while another one pulls.
    box.on('move', ({ all, startX, x }) => {
      if (all.length > 1 && Math.abs(x - startX) > 30) l.solve()
    })
    l.onRight = () => {
      l.sound('box')
      cricket.active = true
      drawer.run(moveBy(150, 0, 0.3))
      l.after(0.4, () => cricket.run(l.hop(4, { seconds: 0.24, silent: true })))
      l.sound('cricket')
      n.boy.frame(1)
      wordsOf(n.says).text = '是蟋蟀！'
      l.playRightAction(l.root, v(235, -250))
    }
  },
)
