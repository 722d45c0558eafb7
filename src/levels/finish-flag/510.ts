import { bubble, FinishFlag, leadsTo, level, moveTo, person, pic, place, turnTo, v, wantsPull, wordsOf } from '../kit/index.ts'

export default level(
  510,
  FinishFlag,
  {
    title: '别让电视掉到地上！',
    nodes: {
      room: place('toy-room'),
      mountainNode: [pic('television-on', 60, 110, 230, { angle: 12 }), pic('plank', 60, 5, 300, { angle: 12 })],
      nail: pic('nail', 185, 14, 50, { angle: 12, button: ['clickMusic'] }),
      sunNode: person('bigman', { pose: 'lift', face: 'pain' }, 60, -235, 280, { frames: [{ pose: 'lift', face: 'laugh' }] }),
      granny: person('granny', { pose: 'hug', face: 'shock' }, -230, -230, 250, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('快，要掉了！', -190, -60, { tail: 0, size: 30 }),
    },
    hint: '架子歪了，得有人从下面顶住。',
    answer: '把举着手的大叔往上拖，一直顶到架子和电视。',
    caption: '大叔：这集有多长？',
    solve: (f, n) => f.drag(n.sunNode, [60, -60]),
    fail: 'none',
  },
  (l, n) => {
    const { sunNode: man, mountainNode: targets } = n
    const reached = new Set<unknown>()
    l.staysCalm(man)
    leadsTo(l, targets, man, [n.says, '还没演完呢！'])
    wantsPull(l, man)
    l.drag(man, {
      axis: 'y',
      bounds: { x: -400, y: -400, width: 800, height: 400 - 60 + 5 },
      move() {
        const next = targets.find(node => !reached.has(node) && man.y + man.height * 0.6 > node.y - node.height / 2)
        if (!next) return
        reached.add(next)
        if (reached.size === targets.length) l.solve()
      },
    })
    // Dragging the television into the man's hands is right, too.
    for (const node of targets) l.bothWays(man, node, () => l.solve())
    l.onRight = () => {
      for (const node of targets) node.run(turnTo(0, 0.3))
      // He stands below the shelf, also when it was brought to him.
      man.run(moveTo(60, -143, 0.15))
      man.frame(1)
      l.sound('thanks')
      n.granny.frame(1)
      wordsOf(n.says).text = '大结局！别动'
      l.playRightAction(l.root, v(245, -250))
    }
  },
)
