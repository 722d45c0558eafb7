import { common } from '../../framework/common.ts'
import {
  bubble,
  level,
  moveDevice,
  person,
  pic,
  place,
  rainDown,
  raindrops,
  rightMark,
  SceneState,
  turnBy,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1102,
  SceneState,
  {
    title: '解决干旱问题！',
    nodes: {
      desert: place('desert'),
      cloudNode: pic('cloud', -240, 140, 130),
      sunNode: pic('sun-with-face', 240, 130, 140),
      drops: raindrops(-55, -50, 33),
      symbol: pic('taiji', 20, 0, 200, { button: ['onBtn', '1'] }),
      crops: pic('crops-dry', 95, -290, 330),
      ripe: pic('crops-ripe', 95, -270, 330, { hidden: true }),
      farmer: person('farmer', { pose: 'pray', face: 'sad' }, -203, -220, 270, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('天地要是\n能倒过来……', -205, -5, { size: 30, wrong: '雨没下，\n汗下来了！' }),
      rightNode: rightMark(255, 0),
    },
    hint: '农民伯伯说得对：倒过来。倒什么？',
    answer: '把手机整个倒过来拿，太极一转，雨就下来了。',
    caption: '天气预报：请把手机转回来。',
    solve(f) {
      f.wait(0.3)
      f.moveDevice()
    },
    fail: (f, n) => f.tap(n.symbol),
  },
  (l, n) => {
    l.setTouch([n.cloudNode, n.sunNode])
    moveDevice(l, 'HANDSTAND', 0.2, () => {
      l.isEnd = true
      l.clickMusic()
      common.addVibrate()
      n.symbol.run(turnBy(540, 0.6))
      rainDown(n.drops, 230)
      l.sound('water')
      l.after(0.9, () => {
        l.swap(n.crops, n.ripe)
        n.farmer.frame(1)
        wordsOf(n.says).text = '下雨啦！\n麦子有救啦！'
        l.playRightAction()
      })
    })
  },
)
