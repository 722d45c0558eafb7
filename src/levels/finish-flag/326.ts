import {
  bubble,
  edgeAt,
  FinishFlag,
  fadeTo,
  isAway,
  level,
  overCard,
  person,
  pic,
  place,
  v,
  wait,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

/** The height at which the sun sets behind the trees. */
const SET = 25

export default level(
  326,
  FinishFlag,
  {
    title: '找出树林里的猫头鹰！',
    nodes: {
      woods: place('forest'),
      item1: pic('old-tree', 45, -130, 430, { button: ['onBtn', '1'] }),
      item3: pic('bush', 250, -355, 170, { button: ['onBtn', '1'] }),
      boy: person('doudou', { pose: 'raise', face: 'think', hold: 'magnifying-glass-tilted-left' }, -225, -270, 250, {
        frames: [{ pose: 'stand', face: 'sleepy', hold: 'nothing' }],
      }),
      meatNode: pic('sun', -225, 125, 160),
      bgNode: overCard('#1c1f52', { opacity: 0 }),
      tigerNode: pic('full-moon', 235, 130, 130, { opacity: 0 }),
      item2: pic('owl', 45, 5, 130, { hidden: true }),
      wonder: bubble('在哪儿呢？', -215, -60, { wrong: '有虫咬我！' }),
    },
    hint: '猫头鹰白天睡觉，什么时候才出来？',
    answer: '把太阳推出画面，天一黑，猫头鹰就醒了。',
    caption: '它上班，我下班。',
    solve: (f, n) => f.drag(n.meatNode, [-345, 125]),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    const { meatNode: sun, item2: owl, tigerNode: moon, bgNode: night } = n

    wantsPull(l, sun)
    l.drag(sun, {
      bounds: null,
      drop(drop) {
        // The boy stands below the sun, which may also set behind him.
        const isBehindBoy = sun.y < SET && Math.abs(sun.x - n.boy.x) < n.boy.width / 2
        // A sun that is dropped on a plant has not set, unless the finger had reached the card's edge.
        const isOnPlant = !edgeAt(drop.to) && [n.item1, n.item3].some(plant => plant.draws(sun.toWorld()))
        if (isBehindBoy || (isAway(l, sun, drop, { below: SET }) && !isOnPlant)) l.solve()
      },
    })
    l.onRight = () => {
      sun.active = false
      moon.run(wait(0.3), fadeTo(255, 0.2))
      night.run(fadeTo(150, 0.3))
      l.sound('owl')
      l.pop(owl)
      l.after(0.8, () => {
        n.boy.frame(1)
        wordsOf(n.wonder).text = '轮到我睡了'
        l.playRightAction(owl, v(25, -150))
      })
    }
  },
)
