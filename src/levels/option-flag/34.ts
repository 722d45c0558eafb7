import {
  bubble,
  drawing,
  edgeAt,
  forever,
  leadsTo,
  level,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  putAt,
  type Shape,
  trembles,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

const dash = (_: unknown, i: number): Shape => ({ box: [-7, i * 100 - 880, 14, 56], round: 7, fill: '#ffffff' })
const asphalt: Shape[] = [
  { box: [-135, -900, 270, 1400], fill: '#efe5d6' },
  { box: [-118, -900, 236, 1400], fill: '#b4bbcc' },
  ...Array.from({ length: 14 }, dash),
]

export default level(
  34,
  OptionFlag,
  {
    title: '帮助奶奶过马路。',
    nodes: {
      grass: place('plain-green'),
      '#trees': [pic('deciduous-tree', 285, 130, 140), pic('evergreen-tree', 275, -340, 150), pic('tulip', 225, -190, 60)],
      '#home': pic('house-with-garden', 262, -30, 170),
      road: drawing(asphalt, 45, -60, [270, 1000], {
        children: { cars: [pic('oncoming-automobile', -60, 500, 112), pic('oncoming-bus', 60, 500, 124)] },
      }),
      grandma: person('granny', { face: 'worried', hold: 'shopping-bags' }, -180, -205, 270, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      wish: bubble('我走不动啦！', -190, 5),
    },
    hint: '奶奶走不过去，那就让马路走过来。',
    answer: '按住马路往左拖，一直拖到奶奶的左边再松手。',
    caption: '山不过来我过去，我不过去路过来。',
    solve: (f, n) => f.drag(n.road, [-345, -60]),
    fail: 'none',
  },
  (l, n) => {
    const { road, grandma } = n
    n.cars.forEach((car, i) => {
      car.run(wait(i * 0.9), forever(moveTo(car.x, -560, 2.4), putAt(car.x, 560), wait(0.4)))
    })

    trembles(l, road)
    leadsTo(l, n.grass, road)
    leadsTo(l, grandma, road, [n.wish, '腿都睡着了！'])
    l.drag(road, {
      bounds: { x: -700, y: -130, width: 950, height: 140 },
      drop({ touch }) {
        if (road.x >= grandma.x - 50 && edgeAt(touch) >= 0) return
        road.run(moveTo(grandma.x - 235, road.y, 0.2))
        grandma.frame(1)
        grandma.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
        wordsOf(n.wish).text = '过来啦！'
        l.sound('yeah')
        l.playRightAction(l.root, v(60, -230))
      },
    })
  },
)
