import { bubble, level, OptionFlag, onAnyGesture, pic, picture, place, tile, v } from '../kit/index.ts'

const places = ['新疆', '内蒙古', '青海', '西藏', '甘肃', '宁夏', '陕西', '河北', '羊身上']
const card = (i: number) =>
  tile(places[i]!, (i % 3) * 210 - 210, 100 - Math.floor(i / 3) * 120, [190, 100], {
    button: ['onBtn', String(i + 1)],
    letter: 46,
  })

export default level(
  137,
  OptionFlag,
  {
    title: '我国羊毛主要产自哪里？',
    nodes: {
      grass: place('meadow'),
      num: [0, 1, 2, 3, 4, 5, 6, 7, 8].map(card),
      redCircleNode: pic('red-ring', 210, -140, 230, { hidden: true, scaleY: 0.62 }),
      sheep: pic('sheep', -200, -340, 190, { button: ['onBtn', '9'], frames: [picture('sheep-shorn', 190)] }),
      says: bubble('咩——咩——', 95, -345, { by: 'sheep', tail: 'left', wrong: '咩？没去过！' }),
    },
    hint: '有句老话：羊毛出在……',
    answer: '羊毛当然长在羊身上：点“羊身上”。',
    caption: '羊毛出在羊身上，冷也冷在羊身上。',
    checks: { alsoSolves: n => [n.sheep] },
    solve: (f, n) => f.tap(n.num[8]!),
    fail: (f, n) => f.tap(n.num[0]!),
  },
  (l, n) => {
    l.rightCode = 9
    onAnyGesture(l, n.sheep)
    l.onRight = () => {
      l.sound('sheep')
      n.sheep.frame(1)
      n.sheep.run(l.shake(8, { distance: 6, seconds: 0.1 }))
      n.says.active = false
      l.showRedCircle(n.redCircleNode, v(40, -345))
    }
  },
)
