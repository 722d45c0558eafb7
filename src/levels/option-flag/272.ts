import {
  bubble,
  type DragRules,
  drawing,
  level,
  liesOn,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  points,
  type Shape,
  v,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'
import { glimpse } from '../tips/field.ts'

const lawn: Shape[] = [
  { box: [-351, -980, 702, 680], fill: '#c4e8a4' },
  { box: [-351, -980, 702, 620], fill: '#b2df90' },
]

export default level(
  272,
  OptionFlag,
  {
    title: '肚子好饿，\n动手做点吃的吧！',
    nodes: {
      night: place('plain-blue'),
      '#lawn': drawing(lawn, 0, 0, [0, 0]),
      cloud: pic('white-cloud', 170, 60, 230, { z: 1 }),
      star1: pic('star', -270, 130, 70),
      star2: pic('star', 20, 150, 60),
      star3: pic('star', 290, 165, 56),
      moon: pic('crescent-moon', -60, 50, 110),
      house: pic('house', 230, -250, 210),
      sun: pic('yellow-circle', -200, -20, 104, { z: 1 }),
      face: person('pangpang', { pose: 'sit', face: 'sad' }, -170, -270, 270, { frames: [{ pose: 'cheer', face: 'stars' }] }),
      says: bubble('想吃煎蛋……', 50, -105, { by: 'face', size: 30, wrong: '光看不顶饱！' }),
    },
    tip: nodes => glimpse(nodes, [0, -70, 700, 510], [{ arrow: points('-150,-10 110,50') }]),
    hint: '圆圆黄黄的，放在白白软软的上面，像什么？',
    answer: '把黄黄的太阳拖到白云中间，就成了煎蛋。',
    caption: '单面煎，太阳味的。',
    solve: (f, n) => f.drag(n.sun, n.cloud),
    fail: (f, n) => f.tap(n.moon),
  },
  (l, n) => {
    const { sun, cloud, face, house } = n
    l.rightPause = 1.5
    l.tapFree(sun, cloud)
    const rules: DragRules = {
      top: true,
      drop({ tapped, touch }) {
        if (!liesOn(sun, cloud)) {
          if (tapped) l.playWrongAction(l.root, l.root.fromWorld(touch))
          return
        }
        l.isEnd = true
        sun.order = 999
        l.goHome(face, 0.3)
        // The house may have been put down on him.
        for (const node of [face, n.says]) node.order = 999
        // Down where he sits, the egg might hide him or his words: it is served beside him.
        const dish = cloud.y < -10 ? v(80, -255) : cloud.pos
        cloud.run(moveTo(dish.x, dish.y, 0.5))
        sun.run(moveTo(dish.x + 10, dish.y, 0.5))
        l.after(0.5, () => {
          l.sound('sizzle')
          for (const node of [cloud, sun]) node.run(l.pulse(1.15, { times: 2 }))
          face.frame(1)
          wordsOf(n.says).text = '煎蛋！'
        })
        // Below the egg, but clear of the boy's place and his words.
        l.after(1, () => l.playRightAction(l.root, v(Math.max(130, cloud.x + 90), cloud.y - 125)))
      },
    }
    l.drag([sun, cloud, n.star1, n.star2, n.star3, n.moon, house], rules)
    // The boy cannot be dragged as high as the other things: his speech bubble needs room above him.
    l.drag(face, { ...rules, bounds: { ...LEVEL_CARD, height: 445 } })
  },
)
