import {
  bubble,
  FinishFlag,
  level,
  moveTo,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  scaleTo,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  725,
  FinishFlag,
  {
    title: '怎样让她开心？',
    nodes: {
      yard: place('beach'),
      girl: person('xiaohong', { pose: 'shrug', face: 'sad' }, 60, -130, 330, { frames: [{ pose: 'cheer', face: 'full' }] }),
      bagArray: [
        pic('spoon', -255, -330, 120, { z: 2 }),
        pic('watermelon-half', 60, -250, 180, { z: 1 }),
        pic('bouquet', -120, -380, 115, { z: 1 }),
        pic('handbag', 150, -385, 105, { z: 1 }),
        pic('ring', 270, -375, 95, { z: 1 }),
      ],
      '#sand': pic('sand-heap', -290, -306, 200, { z: 3 }),
      says: bubble('这怎么吃呀？', -190, 90, { by: 'girl' }),
    },
    hint: '她面前有半个西瓜，还缺什么？沙子里露出来一截。',
    answer: '把埋在沙子里的勺子拖给她，挖着吃才过瘾。',
    caption: '中间那一口，谁也不许抢。',
    solve: (f, n) => f.drag(n.bagArray[0], n.girl),
    fail: (f, n) => f.drag(n.bagArray[2], n.girl),
  },
  (l, n) => {
    const [spoon, melon, ...gifts] = n.bagArray
    // Comes before the items, whose cross would lie on the melon.
    l.tap(n.girl, () => l.playWrongAction(n.girl, v(125, -20)))
    l.items({ moves: [spoon, ...gifts], fixed: [melon, n.girl], onto: [n.girl], right: spoon, goal: n.girl })
    l.tapCounts(n.girl)
    quipsAtTouch(l, gifts[0], n.girl, '花又不能吃！')
    quipsAtTouch(l, gifts[1], n.girl, '装不下大西瓜！')
    quipsAtTouch(l, gifts[2], n.girl, '戒指又不甜！')
    for (const item of [spoon, ...gifts]) item.on('start', () => l.ignoresTouches || melon.run(l.pulse(1.05, { seconds: 0.2 })))
    // The melon is right, it only lacks the spoon: tapping it costs nothing.
    l.tapFree(melon)
    l.onRight = () => {
      spoon.run(par(scaleTo(0.7, 0.2), turnBy(180, 0.2), moveTo(melon.x - 20, melon.y + 50, 0.2)))
      l.after(0.2, () => {
        l.sound('gulp')
        n.girl.frame(1)
        wordsOf(n.says).text = '第一口最甜！'
        l.playRightAction(l.root, v(262, -258))
      })
    }
  },
)
