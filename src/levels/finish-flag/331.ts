import {
  bubble,
  FinishFlag,
  level,
  minds,
  noUse,
  person,
  pic,
  place,
  table,
  v,
  wantsPull,
  wearOff,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  331,
  FinishFlag,
  {
    title: '请把鞋子擦干净。',
    nodes: {
      room: place('corridor'),
      boy: person('lele', { pose: 'shrug', face: 'shy' }, -215, -235, 270, { z: 1, frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('明天要拍照！', -190, -30, { size: 30 }),
      '#table': table(90, -125, 420, 110),
      shoe: pic('sneaker', 90, -40, 330, { children: { pointNode: pic('dirt-spot', 10, -10, 170) } }),
      item2: pic('toothbrush', 40, -330, 130, { button: ['onBtn', '1'] }),
      item3: pic('soap-bar', 235, -330, 130, { button: ['onBtn', '1'] }),
    },
    hint: '不用牙刷也不用肥皂，你有手指呀。',
    answer: '用手指在鞋子的污点上来回擦，擦到干净为止。',
    caption: '鞋子干净了，手指黑了。',
    solve: (f, n) => f.rub(n.pointNode, 40, 60),
    fail: (f, n) => f.tap(n.item2),
  },
  (l, n) => {
    const spot = n.pointNode
    noUse(l, n.says, [
      [n.item2, '那是刷牙的！'],
      [n.item3, '那是洗手的！'],
    ])
    wantsPull(l, spot)
    minds(l, n.boy, '那就只拍头吧！')
    wiped(l, spot, () => wearOff(spot, 8) && l.solve())
    l.onRight = () => {
      l.sound('sparkle')
      spot.active = false
      n.shoe.run(l.pulse(1.1, { times: 2 }))
      n.boy.frame(1)
      wordsOf(n.says).text = '闪闪发亮！'
      l.playRightAction(l.root, v(130, -190))
    }
  },
)
