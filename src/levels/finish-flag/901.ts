import {
  area,
  bubble,
  drawing,
  FinishFlag,
  fadeOut,
  group,
  level,
  minds,
  moveTo,
  onFloor,
  par,
  person,
  pic,
  place,
  scaleTo,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

/** The gap in the grass through which the Earth can be seen. */
const gap = Array.from({ length: 60 }, (_, i) => {
  const angle = (i * Math.PI) / 30
  return [185 * Math.cos(angle), 118 * Math.sin(angle) + 30] as const
})

export default level(
  901,
  FinishFlag,
  {
    title: '哪个球更大？',
    nodes: {
      space: place('space', { ground: -155 }),
      earth: pic('earth-happy', 0, -345, 520, { hidden: true }),
      swipeItem: area(0, -270, 702, 360, {
        children: {
          '#floor': onFloor(180),
          cover: group(0, 270, {
            children: {
              '#meadow': place('meadow'),
              '#hole': area(0, -345, 520, 520, {
                mask: { shapes: [{ outline: gap }] },
                children: { '#eyes': pic('earth-happy', 0, 0, 520) },
              }),
              '#edge': drawing([{ outline: gap, stroke: '#7cc47f', width: 12 }], 0, -345, [0, 0]),
            },
          }),
        },
      }),
      boy1: person('xiaoming', { pose: 'point', face: 'angry' }, -225, -40, 250, { frames: [{ pose: 'stand', face: 'shock' }] }),
      boy2: person('qiang', { pose: 'point', face: 'angry', flip: true }, 225, -40, 250, {
        frames: [{ pose: 'stand', face: 'shock' }],
      }),
      ball1: pic('soccer-ball', -64, -105, 120),
      ball2: pic('basketball', 64, -105, 120),
      words: bubble('我的更大！', -45, 105),
    },
    hint: '脚下踩着的那个，也是球。',
    answer: '在草地上划一下，露出地球，再点一下地球。',
    caption: '地球：都别吵，我最圆。',
    solve(f, n) {
      if (n.cover.opacity === 255) f.swipe(n.swipeItem, 0, -80)
      f.wait(0.3)
      f.tap(n.swipeItem)
    },
    fail: (f, n) => f.tap(n.ball1),
  },
  (l, n) => {
    const { earth } = n
    minds(l, n.boy2, '这俩差不多大！')
    let isBare = false
    l.drag([n.ball1, n.ball2], {
      moves: false,
      drop: ({ tapped, touch }) => (tapped ? l.playWrongAction(l.root, l.root.fromWorld(touch)) : l.clickMusic()),
    })
    const eyes = n.cover.part('#hole')
    l.drag(n.swipeItem, {
      moves: false,
      grow: earth,
      drop({ tapped, touch }) {
        l.clickMusic()
        if (isBare) l.solve()
        else if (tapped && !eyes.maskContains(touch)) wiggle(eyes)
        else {
          isBare = true
          l.appear(earth, 0.2)
          l.sound('swish')
          n.cover.run(fadeOut(0.2))
          for (const ball of [n.ball1, n.ball2]) ball.run(moveTo(ball.x * 0.8, -38, 0.3))
          wordsOf(n.words).text = '哇，脚下……'
          n.words.at(-92, 128)
          for (const [boy, x] of [
            [n.boy1, -150],
            [n.boy2, 150],
          ] as const) {
            boy.frame(1)
            boy.run(moveTo(x, -30, 0.3))
          }
        }
      },
    })
    l.onRight = () => {
      l.sound('wow')
      earth.run(l.pulse(1.08, { times: 3 }))
      for (const ball of [n.ball1, n.ball2]) ball.run(par(scaleTo(0.7, 0.2), moveTo(ball.x * 0.7, -52, 0.2)))
      wordsOf(n.words).text = '地球最大！'
      l.playRightAction(l.root, v(290, -208))
    }
  },
)
