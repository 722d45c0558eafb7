import {
  bubble,
  FinishFlag,
  forever,
  level,
  person,
  pic,
  place,
  quips,
  scaleTo,
  turnBy,
  v,
  wantsPull,
  wearOff,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  841,
  FinishFlag,
  {
    title: '如何叫美人鱼停止晕眩？',
    nodes: {
      sea: place('underwater'),
      shell: pic('spiral-shell', -255, -365, 115),
      octopus: pic('octopus', -90, -365, 125),
      pill: pic('pill', 80, -365, 105),
      crab: pic('crab', 250, -365, 130, { children: { videoIcon: pic('video-mark', 48, 48, 46) } }),
      mermaid: person('mermaid', { face: 'dizzy', floats: true }, 0, -130, 330, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      whirl: pic('cyclone', 0, 105, 150),
      words: bubble('转了一百圈……', 210, 60, { tail: -1, size: 30, wrong: '一百零一圈……' }),
    },
    hint: '她头上的圈圈，一直转个不停。',
    answer: '用手指来回擦美人鱼头上的圈圈，擦到看不见。',
    caption: '下次转呼啦圈，记得喊停。',
    solve: (f, n) => f.rub(n.whirl, 60),
    fail: (f, n) => f.drag(n.pill, n.mermaid),
  },
  (l, n) => {
    const { whirl, mermaid } = n
    whirl.run(forever(scaleTo(0.9, 0.2), scaleTo(1, 0.2)))
    whirl.run(forever(turnBy(-360, 2)))
    // Before the things are judged: so the joke comes first, and she does not count on.
    quips(l, n.pill, mermaid, '晕船药？\n我又不坐船！', { point: v(228, 75) })
    l.items({ moves: [n.shell, n.octopus, n.pill, n.crab], fixed: [mermaid], video: { item: n.crab } })
    wantsPull(l, whirl)
    wiped(l, whirl, () => wearOff(whirl, 5) && l.solve())
    l.onRight = () => {
      mermaid.frame(1)
      mermaid.run(l.hop(3, { seconds: 0.3, height: 40, silent: true }))
      wordsOf(n.words).text = '不转啦！'
      l.sound('sparkle')
      l.after(0.2, () => l.playRightAction(l.root, v(215, -140)))
    }
  },
)
