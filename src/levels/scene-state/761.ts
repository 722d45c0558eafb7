import {
  fadeIn,
  fadeOut,
  leadsTo,
  level,
  liesOn,
  minds,
  moveTo,
  person,
  pic,
  pickUp,
  place,
  replies,
  rightMark,
  rubbing,
  SceneState,
  text,
} from '../kit/index.ts'

/** Opacity from which the note can be read. */
const READABLE = 110

export default level(
  761,
  SceneState,
  {
    title: '爸妈不在家，\n想出去玩怎么办？',
    nodes: {
      room: place('dining-room'),
      boy: person('xiaoming', { pose: 'think', face: 'think' }, -215, -172, 290, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'hold', face: 'laugh', hold: 'basketball' }],
      }),
      '#door': pic('door', 200, -25, 420),
      paperNode: pic('paper-sheet', 200, 0, 260),
      textNode: text('爸妈：\n我出去玩，\n六点回家！\n小明', 200, -10, 36, {
        colour: '#2f6fd0',
        outlineWidth: 0,
        align: 'center',
        opacity: 0,
      }),
      basketballNode: pic('basketball', -60, -385, 110),
      phoneNode: pic('phone-home', -280, -388, 110, { children: { videoIcon: pic('video-mark', 30, 40, 46) } }),
      pencilNode: pic('pencil', 270, -370, 130),
      rightNode: rightMark(60, -270),
    },
    hint: '出门前，总要留句话吧。',
    answer: '拿起铅笔，在白纸上来回涂，写一张留言条。',
    caption: '留了条子，玩得踏实。',
    solve(f, n) {
      f.drag(n.pencilNode, n.textNode, ...Array.from({ length: 50 }, (_, i) => [i % 2 ? 80 : 320, -10] as const))
    },
    fail: (f, n) => f.tap(n.boy),
  },
  (l, n) => {
    leadsTo(l, n.paperNode, n.pencilNode)
    replies(l, n.boy, '回来准挨骂！')
    replies(l, n.paperNode, '小心把我戳破！')
    minds(l, n.boy, '爸妈都静音了！')
    l.setTouch(n.basketballNode)
    l.setTouch(n.phoneNode, [], {
      after: l.video(n.phoneNode, () => {
        l.isEnd = true
        for (const node of [n.pencilNode, n.basketballNode, n.phoneNode]) node.active = false
        n.paperNode.run(moveTo(0, 0, 0.2))
        n.textNode.run(moveTo(0, 0, 0.2), fadeIn(0.2))
        l.after(0.4, leave)
      }),
    })
    pickUp(l, n.pencilNode, n.paperNode)
    // A tap on the pencil and then on the paper means to write.
    l.belongsTo(n.pencilNode, n.paperNode)
    l.tapWrong(n.paperNode)
    l.drag(n.pencilNode, {
      top: true,
      move(touch) {
        if (!liesOn(n.pencilNode, n.textNode)) return
        // Whoever taps the paper now means to write on.
        l.tapFree(n.paperNode)
        if (touch.maxDistance <= 30) return
        n.textNode.opacity = Math.min(255, n.textNode.opacity + 3 * rubbing(touch))
        if (n.textNode.opacity === 255) written()
      },
      // Letting go of the pencil is enough once the note can be read.
      drop() {
        if (n.textNode.opacity < READABLE) return
        n.textNode.run(fadeIn(0.2))
        written()
      },
    })
    function written() {
      n.pencilNode.run(fadeOut(0.3))
      leave()
    }
    function leave() {
      n.basketballNode.active = false
      n.boy.frame(1)
      l.sound('ball')
      l.playRightAction()
    }
  },
)
