import { fadeOut, forever, level, liesOn, moveTo, OptionFlag, person, pic, picture, place, scaleTo, v } from '../kit/index.ts'

export default level(
  155,
  OptionFlag,
  {
    title: '再玩一次，请找出心形。',
    nodes: {
      sky: place('plain-pink'),
      glow: pic('light-rays', 0, 0, 320, { hidden: true }),
      girl: person('xiaomei', { pose: 'think' }, -235, -270, 260, { frames: [{ pose: 'hug', face: 'love' }] }),
      pictures: [
        pic('strawberry', -185, 90, 170, { z: 1 }),
        pic('spade-suit', 200, 70, 140),
        pic('heart-half-left', 170, -190, 170),
        pic('heart-half-right', -138, 52, 170, { frames: [picture('red-heart', 190)] }),
      ],
    },
    hint: '一颗心，被分成了两半，有一半被草莓挡住了。',
    answer: '把两半红心拖到一起，拼成一颗完整的心。',
    caption: '破镜重圆，破心也行。',
    solve: (f, n) => f.drag(n.pictures[2], [n.pictures[3].x, n.pictures[3].y]),
    fail: 'none',
  },
  (l, n) => {
    const [, , left, right] = n.pictures
    l.drag(n.pictures, {
      top: true,
      drop() {
        const isNear = Math.abs(left.x - right.x) <= 100 && Math.abs(left.y - right.y) <= 100
        if (!isNear && !liesOn(left, right)) return
        l.isEnd = true
        left.z = right.z = 2
        right.run(moveTo(left.x, left.y, 0.4))
        l.after(0.8, () => {
          left.active = false
          n.pictures[0].run(fadeOut(0.2))
          right.frame(1)
          right.run(forever(scaleTo(1.12, 0.35), scaleTo(1, 0.35)))
          n.glow.at(right.x, right.y)
          l.appear(n.glow)
          right.z = 2
          l.sound('heartGet')
          n.girl.frame(1)
        })
        l.after(1.2, () => l.playRightAction(l.root, v(left.x > 0 ? left.x - 150 : left.x + 150, left.y)))
      },
    })
  },
)
