import {
  bubble,
  FinishFlag,
  fadeOut,
  fadeTo,
  group,
  level,
  moveTo,
  person,
  pic,
  picture,
  place,
  quips,
  quipsAtTouch,
  rainDown,
  raindrops,
  scaleTo,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

export default level(
  730,
  FinishFlag,
  {
    title: '救救庄稼！',
    nodes: {
      farm: place('meadow'),
      bankerSprite: pic('crops-dry', 40, -230, 330, { frames: [picture('crops-ripe', 330)] }),
      rain: group(0, 0, { opacity: 0, children: { drops: raindrops(-75, -30) } }),
      bagArray: [
        pic('cloud', -245, 90, 160, { z: 2 }),
        pic('cloud', 245, 60, 160, { z: 2 }),
        pic('sun-with-face', 60, 130, 130),
        pic('water-bottle', 270, -380, 110),
        pic('hammer', 130, -385, 100),
      ],
      farmer: person('farmer', { pose: 'cry' }, -228, -276, 238, {
        frames: [
          { pose: 'cheer', face: 'laugh' },
          { pose: 'hug', face: 'happy' },
        ],
      }),
      says: bubble('一瓶水不够浇呀', -190, -85, { size: 28, wrong: '庄稼又不是钉子' }),
    },
    hint: '一朵云不下雨，两朵云碰一碰呢？',
    answer: '把两朵云都拖到庄稼上，叠在一起就下雨了。',
    caption: '庄稼：好喝，再来一碗！',
    solve(f, n) {
      f.drag(n.bagArray[0], [40, -170])
      f.drag(n.bagArray[1], [60, -170])
    },
    fail: (f, n) => f.tap(n.bagArray[2]),
  },
  (l, n) => {
    const [one, two, ...others] = n.bagArray
    const field = n.bankerSprite
    for (const cloud of [one, two]) {
      l.drag(cloud, {
        top: true,
        drop() {
          l.clickMusic()
          // The clouds may be at any height above the field.
          const isOver = Math.abs(cloud.x - field.x) < field.width / 2
          if (isOver && one.meets(two)) l.solve()
        },
      })
      l.bothWays(cloud, field)
    }
    l.tapWrong(field)
    l.tapCounts(field)
    for (const cloud of [one, two]) quips(l, n.bagArray[4], n.farmer, '那是云，不是西瓜！', { onto: cloud })
    quipsAtTouch(l, field, n.farmer, '别踩我的庄稼！')
    quipsAtTouch(l, n.bagArray[2], n.farmer, '太阳？更干啦！')
    quipsAtTouch(l, n.bagArray[3], n.farmer, '就够漱个口！')
    for (const other of others) {
      l.drag(other, {
        top: true,
        drop({ travelled }) {
          l.clickMusic()
          l.wrongOn(other)
          l.after(travelled > 1 ? 0.5 : 0, () => l.goHome(other, 0))
        },
      })
    }
    l.onRight = () => {
      l.sound('water')
      n.farmer.frame(2)
      wordsOf(n.says).text = '下雨啦！'
      rainDown(n.drops, 180, 0.05)
      n.rain.run(fadeTo(150, 0.2), fadeTo(255, 0.2), fadeTo(150, 0.2), fadeTo(255, 0.2), fadeTo(0, 0.2))
      for (const [cloud, x] of [
        [one, -35],
        [two, 110],
      ] as const) {
        cloud.run(moveTo(x, 0, 0.2), wait(0.6), fadeOut(0.3))
      }
      l.after(1, () => field.run(scaleTo(0, 0.1)))
      l.after(1.1, () => {
        field.frame(1)
        field.y += 20
        field.run(scaleTo(1, 0.1))
      })
      l.after(1.3, () => {
        n.farmer.frame(1)
        wordsOf(n.says).text = '大丰收！'
        l.playRightAction(l.root, v(20, -365))
      })
    }
  },
)
