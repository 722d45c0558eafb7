import {
  area,
  bubble,
  forever,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  scaleTo,
  turnBy,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  911,
  SceneState,
  {
    title: '谁藏了钻石？',
    nodes: {
      shop: place('shop'),
      girl1: person('lady', { pose: 'stand', face: 'neutral' }, -235, -170, 300, { button: ['onBtn', '1'] }),
      girlNode: person('heroine', { pose: 'cold', face: 'smirk' }, 0, -170, 300, {
        frames: [
          { pose: 'lift', face: 'laugh' },
          { pose: 'shrug', face: 'shy' },
        ],
      }),
      girl3: person('woman', { pose: 'hips' }, 235, -170, 300, { button: ['onBtn', '1'] }),
      glint: pic('sparkles', 46, -205, 66),
      touchNode: area(0, -210, 170, 190),
      diamondNode: pic('gem-stone', 20, -200, 95, { hidden: true, z: 2 }),
      wordNode: bubble('好痒啊！', 0, 65, { hidden: true }),
      rightNode: rightMark(120, -370),
    },
    hint: '谁一直抱着胳膊不松手？挠挠她。',
    answer: '在中间那位身上来回挠痒痒，钻石就掉下来了。',
    caption: '钻石：她胳肢窝好挤。',
    solve: (f, n) => f.rub(n.touchNode, 16, 80),
    fail: (f, n) => f.tap(n.girl1),
  },
  (l, n) => {
    const { girlNode: girl, diamondNode: diamond, touchNode: touchArea } = n
    let count = 0
    replies(l, n.girl1, '我家有一箱！')
    replies(l, n.girl3, '我只藏零食！')
    n.glint.run(forever(scaleTo(0.7, 0.5), scaleTo(1, 0.5)))
    touchArea.on('up', () => {
      if (!l.ignoresTouches) l.say(n.wordNode, 0.6, '嘻嘻……')
    })
    wiped(l, [touchArea, girl], () => {
      if (++count < 20) return
      l.isEnd = true
      n.glint.active = false
      n.wordNode.active = false
      l.say(n.wordNode, undefined, '好痒啊！')
      l.sound('laughGirls')
      girl.frame(1)
      girl.run(l.hop(2))
      l.at({
        0.4() {
          diamond.active = true
          diamond.run(par(moveBy(-60, -180, 0.3), turnBy(270, 0.3)))
          l.sound('coinDrop')
        },
        1() {
          girl.frame(2)
          wordsOf(n.wordNode).text = '哎呀！'
          l.playRightAction()
        },
      })
    })
  },
)
