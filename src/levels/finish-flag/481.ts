import {
  area,
  bubble,
  drawing,
  FinishFlag,
  level,
  minds,
  moveTo,
  person,
  pic,
  place,
  points,
  replies,
  type Shape,
  v,
  wantsPull,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

/** The surf in front of the mountain's foot. */
const surf: Shape[] = [
  {
    path: 'M-351 450V150C-300 130 -260 130 -210 150S-110 130 -60 150 40 130 90 150 190 130 240 150 320 130 351 150V450Z',
    fill: '#8fd0ea',
  },
  {
    path: 'M-351 450V270C-290 250 -240 250 -180 270S-70 250 -10 270 110 250 170 270 290 250 351 270V950H-351Z',
    fill: '#79c2e2',
  },
]

/** The mountain's outline, without the sky beside it. */
const slopes: Shape = { outline: points('-30,205 30,205 230,-55 230,-235 -230,-235 -230,-55') }

export default level(
  481,
  FinishFlag,
  {
    title: '帮美人鱼登上山顶！',
    nodes: {
      sky: place('sea', { ground: 0 }),
      mountain: pic('snow-capped-mountain', 130, -60, 470, { button: ['onBtn', '1'], mask: { shapes: [slopes] } }),
      '#surf': drawing(surf, 0, 22, [0, 0]),
      '#water': area(0, -290, 702, 330, { blocks: true }),
      bagArray: [
        area(140, 100, 130, 110),
        person('mermaid', { pose: 'raise', face: 'happy' }, -210, -160, 210, { frames: [{ pose: 'wave', face: 'laugh' }] }),
        pic('surf-wave', -210, -315, 250),
      ],
      says: bubble('我会冲浪！', -185, 0, { tail: 0 }),
      goat: pic('duck', 250, -345, 120, { button: ['onBtn', '1'] }),
    },
    hint: '她不会走路，可是会乘风破浪。',
    answer: '拖动美人鱼脚下的大浪，把她一直送到山顶。',
    caption: '水往高处流，只为她一个人。',
    solve: (f, n) => f.drag(n.bagArray[2], [140, -15]),
    fail: (f, n) => f.tap(n.goat),
  },
  (l, n) => {
    const [top, mermaid, wave] = n.bagArray
    minds(l, mermaid, '尾巴爬不了山！')
    replies(l, n.goat, '我又不是船！')
    const ride = v(mermaid.x - wave.x, mermaid.y - wave.y)
    // Dragging the mermaid makes the wave wiggle that carries her.
    l.drag(mermaid, { moves: false, drop: () => wiggle(wave) })
    wantsTap(l, n.mountain, () => wiggle(wave))
    wantsPull(l, wave)
    l.drag(wave, {
      move: () => mermaid.at(wave.x + ride.x, wave.y + ride.y),
      drop() {
        l.clickMusic()
        if (mermaid.y > top.y - 100 && Math.abs(mermaid.x - top.x) < 110) return l.solve()
        for (const node of [mermaid, wave]) l.goHome(node, 0.2)
      },
    })
    l.onRight = () => {
      wave.run(moveTo(top.x, top.y - 150, 0.1))
      mermaid.run(moveTo(top.x, top.y + 5, 0.1))
      mermaid.frame(1)
      l.sound('water')
      wordsOf(n.says).text = '登顶啦！'
      l.playRightAction(l.root, v(-60, 60))
    }
  },
)
