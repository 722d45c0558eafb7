import {
  area,
  bubble,
  fadeOut,
  level,
  minds,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  place,
  pushButton,
  replies,
  rightMark,
  SceneState,
  scaleTo,
  text,
} from '../kit/index.ts'
export default level(
  884,
  SceneState,
  {
    title: '公主好无聊，怎么办？',
    nodes: {
      garden: place('castle'),
      '#pond': pic('pond', -235, -345, 230),
      girlNode: person('princess', { pose: 'stand', face: 'bored' }, 150, -150, 330, {
        button: ['onBtn', '1'],
        frames: [
          { pose: 'kneel', face: 'kiss' },
          { pose: 'hug', face: 'love' },
        ],
      }),
      mouthNode: area(60, -190, 0, 0),
      beside: area(60, -230, 220, 260),
      words: bubble('好无聊呀……', 150, 90, { size: 32 }),
      boyNode: person('prince', { pose: 'bow' }, -85, -150, 330, { hidden: true }),
      heartNode: pic('red-heart', 60, -130, 90, { hidden: true }),
      frogNode: pic('frog', -235, -315, 130),
      videoBtnNode: area(190, -392, 270, 98, {
        children: {
          '#face': pushButton('', 0, 0, 270),
          videoIcon: pic('video-mark', -95, 2, 46),
          label: text('找朋友', 0, 4, 40, { colour: '#ffffff' }),
        },
      }),
      rightNode: rightMark(0, 130),
    },
    hint: '童话里，那只青蛙其实是谁？',
    answer: '把池塘里的青蛙拖到公主身边，让她亲一下。',
    caption: '亲之前：呱。亲之后：您好。',
    solve: (f, n) => f.drag(n.frogNode, n.girlNode),
    fail: (f, n) => f.tap(n.label),
  },
  (l, n) => {
    const { girlNode: girl, frogNode: frog, boyNode: prince, heartNode: heart, videoBtnNode: button } = n
    const askVideo = l.video(button)
    l.staysCalm(girl)
    minds(l, girl, '谁都没来……')
    replies(l, n.girlNode, '戳我也不好玩！')
    if (n.videoIcon.active) {
      n.label.text = '看视频'
      n.label.x = 20
    }
    l.setTouch(
      frog,
      [girl, n.beside].map(on => ({ on, run: kiss })),
      { miss: 'stay' },
    )
    l.tapCounts(girl)
    l.drag(button, {
      drop() {
        const home = l.home(button)
        // The button can be dragged out of the way.
        if (Math.abs(button.x - home.x) > 200 || Math.abs(button.y - home.y) > 90) {
          button.active = false
          return
        }
        l.goHome(button)
        askVideo()
      },
    })

    function kiss() {
      l.isEnd = true
      l.clickMusic()
      n.words.active = false
      frog.run(moveTo(n.mouthNode.x, n.mouthNode.y, 0.1))
      l.at({
        0.2() {
          l.sound('kiss')
          girl.frame(1)
          heart.active = true
          heart.run(par(moveBy(-60, 200, 0.5), scaleTo(0.3, 0.5)), fadeOut(0.1))
        },
        0.7: () => frog.run(moveTo(prince.x, prince.y - 120, 0.2)),
        0.9() {
          l.sound('magic')
          l.swap(frog, prince)
          girl.frame(2)
          girl.run(l.hop(2, { seconds: 0.4 }))
        },
        2.2: () => l.playRightAction(),
      })
    }
  },
)
