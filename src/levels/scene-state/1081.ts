import {
  area,
  bubble,
  fadeOut,
  headArt,
  level,
  moveTo,
  person,
  pic,
  place,
  replies,
  rightMark,
  rubFade,
  SceneState,
} from '../kit/index.ts'

export default level(
  1081,
  SceneState,
  {
    title: '中秋夜，\n她最想要什么？',
    nodes: {
      sky: place('night'),
      moonNode: pic('full-moon', 160, 40, 340),
      photoNode: area(160, 40, 260, 200, {
        opacity: 25,
        children: {
          '#father': pic(headArt('father', 'laugh'), -62, 30, 120),
          '#mother': pic(headArt('mother', 'happy'), 62, 30, 120),
          '#girl': pic(headArt('xiaohong', 'laugh'), 0, -50, 105),
        },
      }),
      touchNode: area(160, 40, 330, 330),
      girl: person('xiaohong', { face: 'sad' }, -200, -195, 270, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      father: person('father', { pose: 'hug' }, 520, -183, 290, { offstage: true }),
      mother: person('mother', { pose: 'hug' }, 700, -188, 280, { offstage: true }),
      mooncakeNode: pic('moon-cake', -30, -385, 110),
      moneyNode: pic('money-bag', 200, -385, 110),
      says: bubble('这下团圆啦！', -150, 30, { hidden: true, tail: 1 }),
      rightNode: rightMark(-230, 150),
    },
    hint: '她一直望着月亮。月亮上好像有点什么？',
    answer: '用手指在月亮上来回擦，直到照片清楚。',
    caption: '月饼可以少，人一个也不能少。',
    solve: (f, n) => f.rub(n.touchNode, 60, 80),
    fail: (f, n) => f.tap(n.girl),
  },
  (l, n) => {
    const { photoNode: photo, moonNode: moon, father, mother, girl } = n
    replies(l, n.girl, '我已经有我啦！')
    l.setTouch([n.mooncakeNode, n.moneyNode])
    rubFade(l, n.touchNode, {
      picture: () => photo,
      step: 5,
      done() {
        l.isEnd = true
        l.sound('sparkle')
        for (const node of [moon, photo]) node.run(l.pulse(1.15, { times: 2 }))
        l.after(0.8, () => {
          l.sound('run')
          father.run(moveTo(35, father.y, 0.6))
          mother.run(moveTo(205, mother.y, 0.7))
        })
        l.after(1.5, () => {
          girl.frame(1)
          l.say(n.says)
          photo.run(fadeOut(0.4))
        })
        l.after(2.2, () => l.playRightAction())
      },
    })
  },
)
