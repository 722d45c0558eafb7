import {
  bubble,
  FinishFlag,
  level,
  minds,
  onWord,
  person,
  pic,
  place,
  text,
  v,
  wantsPull,
  wearOff,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  848,
  FinishFlag,
  {
    title: '这　是真的美人鱼！',
    nodes: {
      beach: place('beach'),
      not: onWord('　', text('不', 0, 2, 52, { colour: '#e2452f', outline: '#fffdf5', angle: -8, z: 6 })),
      octopus: pic('octopus', -250, -375, 120),
      lens: pic('magnifying-glass-tilted-left', 85, -375, 130, { children: { videoIcon: pic('video-mark', 48, 48, 46) } }),
      shell: pic('spiral-shell', 250, -375, 115),
      mermaid: person('mermaid', { pose: 'hips', face: 'grumpy' }, 130, -150, 330, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      boy: person('tiedan', { pose: 'shrug', face: 'smirk' }, -190, -165, 290, {
        frames: [{ pose: 'hold', hold: 'rose', face: 'shy' }],
      }),
      words: bubble('尾巴是\n借来的吧？', -205, 76, { width: 250 }),
    },
    hint: '是谁在题目里多写了一个字？',
    answer: '用手指反复擦掉题目里红色的“不”字。',
    caption: '一字之差，我差点变成假鱼。',
    solve: (f, n) => f.rub(n.not, 60),
    fail: (f, n) => f.tap(n.mermaid),
  },
  (l, n) => {
    l.items({ moves: [n.octopus, n.lens, n.shell], fixed: [n.mermaid], video: { item: n.lens } })
    minds(l, n.mermaid, '要看户口本吗？')
    const fade = (by: number) => wearOff(n.not, by) && l.solve()
    wantsPull(l, n.not)
    wiped(l, n.not, () => fade(15))
    // A long pull tears the word out of the question at once.
    n.not.on('up', ({ maxDistance }) => {
      if (maxDistance > 120 && !l.ignoresTouches) fade(255)
    })
    l.onRight = () => {
      n.mermaid.frame(1)
      n.boy.frame(1)
      wordsOf(n.words).text = '对、对不起！'
      l.sound('yeah')
      l.playRightAction(l.root, v(213, 130))
    }
  },
)
