import { bubble, level, minds, moveBy, OptionFlag, person, pic, pinch, place, v, wordsOf } from '../kit/index.ts'

export default level(
  171,
  OptionFlag,
  {
    title: '刚吃完饭，请用一张纸\n给两个小朋友擦嘴巴！',
    nodes: {
      room: place('dining-room', { ground: -145 }),
      boy1: person('kid', { pose: 'stand', face: 'happy', wear: 'dirt' }, -235, -190, 290, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'cheer', face: 'laugh', wear: 'nothing' }],
      }),
      boy2: person('sister', { pose: 'stand', face: 'happy', wear: 'dirt' }, 235, -190, 290, {
        button: ['onBtn', '2'],
        frames: [{ pose: 'cheer', face: 'laugh', wear: 'nothing' }],
      }),
      says: bubble('只有一张？', 150, 60, { tail: 2 }),
      bigWhitePaperNode: pic('tissue', 0, -190, 190, { area: [300, 260] }),
      whitePaperNode: [pic('tissue', -40, -190, 120, { hidden: true }), pic('tissue', 40, -190, 120, { hidden: true })],
      btn1: pic('guide-hand', 75, -250, 84, { opacity: 150 }),
      btn2: pic('guide-hand', -75, -250, 84, { opacity: 150, scaleX: -1 }),
    },
    hint: '一张纸变两张，得用两根手指。',
    answer: '用两根手指按住纸的两边，往左右两边拉开，撕成两半。',
    caption: '省一张纸，少洗两件衣服。',
    solve: (f, n) => f.pinch(n.bigWhitePaperNode, 120, 240),
    fail: (f, n) => f.tap(n.boy1),
  },
  (l, n) => {
    const { btn1: guideHand, btn2: guideHand2 } = n
    l.rightCode = -1
    minds(l, n.boy2, '我用袖子擦！')

    pinch(l, n.bigWhitePaperNode, fraction => fraction > 1.15 && tear(), { instead: tear })

    function tear() {
      l.isEnd = true
      l.sound('tear')
      n.bigWhitePaperNode.active = false
      for (const hand of [guideHand, guideHand2]) hand.active = false
      n.whitePaperNode.forEach((half, i) => {
        half.active = true
        half.run(moveBy(i ? 205 : -205, 10, 0.3))
      })
      l.after(0.6, () => {
        for (const child of [n.boy1, n.boy2]) {
          child.frame(1)
          // Their raised hands need room.
          child.run(moveBy(-child.x / 5, 0, 0.2))
        }
        for (const half of n.whitePaperNode) half.active = false
        wordsOf(n.says).text = '谢谢！'
        l.sound('thanks')
        l.playRightAction(l.root, v(0, -260))
      })
    }
  },
)
