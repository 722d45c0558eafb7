import {
  area,
  bubble,
  call,
  drawing,
  FinishFlag,
  fadeOut,
  level,
  moveBy,
  person,
  pic,
  place,
  points,
  type Shape,
  v,
  wordsOf,
} from '../kit/index.ts'

const skin: Shape[] = [
  { circle: [0, 0, 175], fill: '#ffffff38', stroke: '#ffffffcc', width: 7 },
  { line: points('-128,55 -108,92 -78,118'), stroke: '#ffffff', width: 16 },
  { circle: [112, -92, 10], fill: '#ffffffcc' },
]
/** What is left of the bubble when it bursts. */
const drops = Array.from({ length: 14 }, (_, i): Shape => {
  const [x, y] = [Math.cos((i * Math.PI) / 7), Math.sin((i * Math.PI) / 7)]
  return {
    line: [
      [x * 165, y * 165],
      [x * (195 + (i % 2) * 25), y * (195 + (i % 2) * 25)],
    ],
    stroke: '#ffffff',
    width: 14,
  }
})

export default level(
  851,
  FinishFlag,
  {
    title: '救出美人鱼！',
    nodes: {
      sea: place('underwater'),
      captive: area(0, -40, 350, 350, {
        children: {
          mermaid: person('mermaid', { pose: 'sit', face: 'teary', floats: true }, 0, -10, 270, {
            frames: [{ pose: 'cheer', face: 'laugh' }],
          }),
          ball: drawing(skin, 0, 0, [350, 350], { frames: [{ kind: 'shapes', shapes: drops }] }),
        },
      }),
      blowfish: pic('blowfish', -250, -350, 130),
      octopus: pic('octopus', -85, -350, 130),
      shell: pic('spiral-shell', 85, -350, 120),
      crab: pic('crab', 250, -350, 135, { children: { videoIcon: pic('video-mark', 48, 48, 46) } }),
      words: bubble('泡泡太圆了，\n爬不出去！', 225, 130, { tail: -1, size: 30, wrong: '我快成\n鱼丸了！' }),
    },
    hint: '泡泡最怕什么？',
    answer: '把浑身是刺的河豚拖到大泡泡上。',
    caption: '河豚：我只是想抱抱她。',
    solve: (f, n) => f.drag(n.blowfish, n.captive),
    fail: (f, n) => f.drag(n.octopus, n.captive),
  },
  (l, n) => {
    // Comes before the items, whose cross would lie on her face.
    l.tapWrong(n.captive)
    l.items({
      moves: [n.blowfish, n.octopus, n.shell, n.crab],
      fixed: [n.captive],
      right: n.blowfish,
      goal: n.captive,
      unjudged: [n.blowfish],
      pierces: true,
      video: {
        item: n.crab,
        watched() {
          n.crab.run(
            moveBy(0, 200, 0.2),
            moveBy(-160, 0, 0.2),
            call(() => l.solve()),
            moveBy(160, 0, 0.2),
          )
        },
      },
    })
    l.tapCounts(n.captive)
    l.onRight = () => {
      l.clickMusic()
      l.sound('balloonBurst')
      n.ball.frame(1)
      for (const node of [n.ball, n.blowfish]) node.run(fadeOut(0.2))
      l.after(0.2, () => {
        n.mermaid.frame(1)
        n.mermaid.run(l.hop(3, { seconds: 0.3, height: 40, silent: true }))
        wordsOf(n.words).text = '自由啦！'
        l.playRightAction(l.root, v(-215, 90))
      })
    }
  },
)
