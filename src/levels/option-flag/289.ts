import {
  area,
  bubble,
  drawing,
  level,
  OptionFlag,
  onAnyGesture,
  person,
  pic,
  place,
  quipsAtTouch,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  289,
  OptionFlag,
  {
    title: '司机靠什么吃饭？',
    nodes: {
      road: place('bus-stop', { ground: 50 }),
      driver: person('driver', { pose: 'stand', face: 'surprised' }, -60, -90, 460, { frames: [{ pose: 'eat', face: 'full' }] }),
      mouth: area(-60, -42, 110, 52),
      redCircle: drawing([{ oval: [0, 0, 48, 30], stroke: '#f8312f', width: 7 }], -60, -59, [96, 60], { hidden: true, z: 3 }),
      pocket: pic('purse', 245, -130, 120),
      yellowCar: pic('taxi', 215, 40, 200),
      steeringWheel: pic('steering-wheel', 245, -320, 140),
      says: bubble('开了一天车……', -130, 190, { tail: 0, size: 30 }),
    },
    hint: '不管做什么工作，吃饭都靠它。',
    answer: '吃饭当然靠嘴巴：点司机的嘴。',
    caption: '方向盘再圆，也咬不动。',
    solve: (f, n) => f.tap(n.mouth),
    fail: (f, n) => f.tap(n.yellowCar),
  },
  (l, n) => {
    l.rightPause = 1.5
    l.tapWrong(n.driver, n.pocket, n.yellowCar, n.steeringWheel)
    quipsAtTouch(l, n.driver, n.driver, '我都饿瘦了！')
    quipsAtTouch(l, n.pocket, n.driver, '钱包不能吃！')
    quipsAtTouch(l, n.yellowCar, n.driver, '车可咬不动！')
    quipsAtTouch(l, n.steeringWheel, n.driver, '方向盘太硬！')
    onAnyGesture(l, n.mouth, touch => {
      if (!n.mouth.isUnder(touch)) return
      l.isEnd = true
      n.redCircle.active = true
      l.clickMusic()
      l.after(0.8, () => {
        n.redCircle.active = false
        n.driver.frame(1)
        wordsOf(n.says).text = '真香！'
        l.sound('eat')
        l.playRightAction(l.root, v(-265, -60))
      })
    })
  },
)
