import {
  bubble,
  drawing,
  FinishFlag,
  leadsTo,
  level,
  moveTo,
  person,
  pic,
  place,
  points,
  text,
  v,
  wantsPull,
  wearOff,
  wiped,
  wordsOf,
} from '../kit/index.ts'

/** A parking space in perspective: its far end is narrower. */
const lot = points('-76,52 76,52 100,-62 -100,-62')

export default level(
  560,
  FinishFlag,
  {
    title: '找一个停车位。',
    nodes: {
      winter: place('winter', { ground: 0 }),
      lots: [-225, 0, 225].map(x => drawing([{ outline: lot, fill: '#8d93a8', stroke: '#ffffff', width: 8 }], x, -95, [0, 0])),
      parked: [
        pic('bus', -225, -72, 150, { button: ['onBtn', '1'] }),
        pic('delivery-truck', 225, -72, 150, { button: ['onBtn', '1'] }),
      ],
      sign: text('P', 0, -98, 84, { colour: '#ffffff', outlineWidth: 0 }),
      snow: pic('snow-heap', 0, -50, 262),
      car: pic('automobile', 100, -330, 170),
      driver: person('driver', { pose: 'shrug', face: 'worried' }, -225, -300, 230, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      says: bubble('全满了？', -40, -245, { tail: 'left', size: 28, wrong: '有主啦！' }),
    },
    hint: '那堆雪不是山，下面压着什么？',
    answer: '在中间的雪堆上来回擦，把雪扫掉，车位就出来了。',
    caption: '扫雪十分钟，停车五秒钟。',
    solve: (f, n) => f.rub(n.snow, 34, 80),
    fail: (f, n) => f.tap(n.parked[0]),
  },
  (l, n) => {
    const { snow, car } = n
    leadsTo(l, car, snow)
    wantsPull(l, snow)
    wiped(l, snow, () => wearOff(snow, 5) && l.solve())
    l.onRight = () => {
      snow.active = false
      l.sound('carHorn')
      car.run(moveTo(0, -72, 0.6))
      l.after(0.7, () => {
        n.sign.active = false
        n.driver.frame(1)
        wordsOf(n.says).text = '停好啦！'
        l.playRightAction(l.root, v(110, -225))
      })
    }
  },
)
