import {
  bubble,
  FinishFlag,
  fadeIn,
  fadeOut,
  hide,
  level,
  liesOn,
  moveTo,
  par,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  729,
  FinishFlag,
  {
    title: '找出藏起来的爱心！',
    nodes: {
      river: place('river'),
      heart: pic('heart-suit', 0, -90, 150, { scale: 0, opacity: 0, z: 1 }),
      bagArray: [
        pic('swan-bowing', -215, -110, 200, { scaleX: -1, z: 2 }),
        pic('swan-bowing', 215, -110, 200, { z: 2 }),
        pic('rose', -85, -385, 110, { z: 2 }),
        pic('lily-pad', 0, -165, 110),
      ],
      girl: person('xiaohong', { pose: 'hug', face: 'think' }, 235, -323, 220, { frames: [{ pose: 'cheer' }] }),
      says: bubble('它俩吵架了，不理人', 10, -228, { tail: 2, size: 28, z: 2, wrong: '花真香，可不是它' }),
    },
    hint: '两只天鹅的脖子，各是半个什么？',
    answer: '把两只天鹅拖到一起，让它们面对面，脖子就拼成一颗心。',
    caption: '谁先低头的？一起低的。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[1]),
    fail: (f, n) => f.drag(n.bagArray[2], n.girl),
  },
  (l, n) => {
    const [right, left, rose, pad] = n.bagArray
    l.drag([right, left], {
      drop() {
        l.clickMusic()
        if (right.meets(left) || Math.hypot(right.x - left.x, right.y - left.y) < 260) l.solve()
      },
    })
    l.drag(rose, {
      drop({ nudged }) {
        l.clickMusic()
        if (nudged || !liesOn(rose, n.girl)) return
        l.wrongOn(rose)
        // She takes it into her hand: it would hide her face.
        rose.run(moveTo(145, -330, 0.2))
      },
    })
    l.onRight = () => {
      const y = -90
      for (const thing of [rose, pad]) thing.run(fadeOut(0.2), hide)
      right.run(moveTo(92, y, 0.2))
      left.run(moveTo(-92, y, 0.2))
      l.after(0.2, () => {
        l.sound('scale')
        n.heart.run(par(fadeIn(0.6), scaleTo(1, 1)))
        n.girl.frame(1)
        wordsOf(n.says).text = '和好啦！'
      })
      l.after(1.2, () => l.playRightAction(l.root, v(-215, -225)))
    }
  },
)
