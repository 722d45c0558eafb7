import {
  bubble,
  level,
  liesOn,
  minds,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  shelf,
  standing,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  271,
  OptionFlag,
  {
    title: '哪一个可以吃呢？',
    nodes: {
      room: place('living-room'),
      eater: person('pangpang', { pose: 'hold', hold: 'glass-of-milk', face: 'stars' }, -215, -270, 240, {
        frames: [{ pose: 'cheer', face: 'stars', hold: 'nothing' }],
      }),
      says: bubble('想吃熊掌饼干', 5, -190, { tail: -2, size: 30 }),
      '#shelf': shelf(0, 20, 640),
      dish: standing('plate', -215, 20, 170),
      clock: standing('alarm-clock', 215, 20, 140),
      bucket: standing('bucket', 10, 20, 140),
      cushion: pic('round-cushion', 200, -105, 160),
      footprint: pic('paw-prints', 150, -330, 110, { z: 1 }),
    },
    hint: '圆圆的坐垫，像不像一种点心？上面还差个花纹。',
    answer: '把脚印拖到圆坐垫上，拼成一块熊掌饼干。',
    caption: '坐垫：我当了一辈子坐垫，终于香了一回。',
    solve: (f, n) => f.drag(n.footprint, n.cushion),
    fail: (f, n) => f.tap(n.dish),
  },
  (l, n) => {
    const { cushion, footprint } = n
    const props = [n.dish, cushion, footprint, n.clock, n.bucket]
    l.rightPause = 1.5
    minds(l, n.eater, '咬不动呀！')
    l.tapFree(cushion, footprint)
    l.drag(props, {
      top: true,
      drop({ tapped, touch }) {
        if (!liesOn(footprint, cushion)) {
          if (tapped) l.playWrongAction(l.root, l.root.fromWorld(touch))
          return
        }
        l.isEnd = true
        footprint.order = 999
        // Down where he stands, the biscuit would hide his face: it is served beside him.
        const x = footprint.y < 0 ? Math.max(footprint.x, 130) : footprint.x
        for (const node of [cushion, footprint]) node.run(moveTo(x, footprint.y, 0.5))
        // Other things may have been offered to him, too.
        for (const node of [n.eater, n.says]) node.order = 999
        l.after(0.5, () => {
          for (const node of [cushion, footprint]) node.run(l.pulse(1.15, { times: 2 }))
          n.eater.frame(1)
          wordsOf(n.says).text = '熊掌饼干！'
          // Beside him the words would cover his raised hand.
          n.says.pos = v(-215, -95)
          l.sound('yummy')
        })
        l.after(1, () => l.playRightAction(l.root, v(5, -330)))
      },
    })
  },
)
