import {
  area,
  box,
  bubble,
  FinishFlag,
  fadeIn,
  level,
  onAnyGesture,
  onFloor,
  person,
  pic,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const water = (y: number, fill: string, depth: string) =>
  box(0, y, 702, 112, { fill, children: { '#depth': text(depth, 255, 0, 34, { colour: '#ffffff', outlineWidth: 0 }) } })

export default level(
  474,
  FinishFlag,
  {
    title: '找到最深的颜色。',
    nodes: {
      pic: place('sea'),
      shallows: [water(-15, '#7fd0f2', '10米'), water(-127, '#5bb7e6', '100米'), water(-239, '#3f95d1', '500米')],
      '#depths': [water(-351, '#3a7fbd', '1000米'), box(0, -630, 702, 460, { fill: '#3a7fbd' })],
      '#piers': [-255, 255].map(x =>
        box(x, 32, 200, 24, {
          fill: '#c98a4b',
          line: '#8f5a2c',
          lineWidth: 4,
          round: 6,
          children: { '#posts': [-70, 70].map(post => box(post, -44, 18, 66, { fill: '#8f5a2c', round: 4 })) },
        }),
      ),
      '#life': [
        pic('black-cat', -235, 100, 130),
        pic('top-hat', 55, 50, 100),
        pic('black-heart', -255, -25, 70),
        pic('whale', 130, -130, 150),
        pic('squid', -150, -240, 100),
        pic('octopus', 115, -390, 80),
      ],
      captain: person('pirate', { pose: 'think' }, 250, 130, 170, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble('黑的最深？', 60, 180, { tail: 'right', wrong: '我就一只眼！' }),
      redCircle: pic('red-ring', -130, -375, 170, { opacity: 0 }),
      spot: area(0, -378, 702, 165, { button: ['onBtn', '2'], children: { '#floor': onFloor(82) } }),
    },
    hint: '黑不等于深。看看右边的数字。',
    answer: '最深的是1000米的海底，那里的颜色就是最深的颜色：点最下面的海水。',
    caption: '黑猫：论黑我第一，论深我不行。',
    solve: (f, n) => f.tap(n.spot),
    fail: (f, n) => f.tap(n.shallows[2]),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightPause = 1.5
    l.tapWrong(n.pic, ...n.shallows)
    onAnyGesture(l, n.spot)
    l.onRight = () => {
      l.clickMusic()
      n.redCircle.run(fadeIn(0.3))
      n.captain.frame(1)
      l.sound('bubble')
      wordsOf(n.says).text = '一千米深！'
      l.after(0.3, () => l.playRightAction(l.root, v(-10, -330)))
    }
  },
)
