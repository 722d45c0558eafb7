import {
  ClickPlaces,
  fadeOut,
  level,
  minds,
  moveBy,
  onAnswerGesture,
  par,
  person,
  pic,
  picture,
  place,
  replies,
  text,
  turnBy,
  v,
} from '../kit/index.ts'

export default level(
  1173,
  ClickPlaces,
  {
    title: '选择小明带的违规物品！',
    nodes: {
      table: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'smile' }, 0, 205, 230, { frames: [{ face: 'shock' }] }),
      newspaper: pic('newspaper-open', -195, -55, 250, { angle: -6 }),
      homework: pic('homework-sheet', -185, -290, 200, { angle: 5 }),
      sharpener: pic('pencil-sharpener', 235, -75, 140),
      phone: pic('phone', 55, -175, 250, {
        angle: 6,
        frames: [picture('phone-call', 250)],
        children: {
          note: pic('sticky-note', 0, -5, 118, {
            angle: -10,
            children: { '#words': text('我不是\n手机', 0, -8, 32, { outlineWidth: 0 }) },
          }),
        },
      }),
    },
    hint: '越说自己不是，越可疑。',
    answer: '点贴着“我不是手机”的那个，它就是手机。',
    caption: '此地无银三百两，桌上没有小手机。',
    solve: (f, n) => f.tap(n.phone),
    fail: (f, n) => f.tap(n.homework),
  },
  (l, n) => {
    replies(l, n.boy, '我没带手机！')
    minds(l, n.boy, '老师也有呀！')
    l.tapWrong(n.newspaper, n.homework, n.sharpener)
    onAnswerGesture(l, n.phone, () => {
      l.isEnd = true
      n.boy.frame(1)
      n.phone.frame(1)
      n.note.run(par(moveBy(-90, -190, 0.6), turnBy(-200, 0.6), fadeOut(0.6)))
      l.sound('phone')
      n.phone.run(l.shake(8, { distance: 8, seconds: 0.1 }))
      l.after(0.1, () => l.playRightAction(l.root, v(164, -367)))
    })
  },
)
