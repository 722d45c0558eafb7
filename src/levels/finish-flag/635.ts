import {
  area,
  box,
  bubble,
  FinishFlag,
  leadsTo,
  level,
  liesOn,
  minds,
  moveTo,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  635,
  FinishFlag,
  {
    title: '帮帮他吧！',
    nodes: {
      cliff: place('river'),
      '#sides': [
        box(-235, -265, 250, 300, { fill: '#b9855a', line: '#8a5a3c', round: 12 }),
        box(240, -265, 240, 300, { fill: '#b9855a', line: '#8a5a3c', round: 12 }),
      ],
      man: person('lele', { pose: 'hug', face: 'worried' }, -240, 5, 240, { frames: [{ pose: 'walk', face: 'happy' }] }),
      says: bubble('桥断了，回不了家', -90, 182, { tail: -2, size: 30 }),
      '#home': pic('house-with-garden', 270, -45, 150),
      bagArray: [pic('plank', -150, -385, 300), pic('feather', 95, -385, 90), area(5, -128, 10, 10), area(5, -135, 270, 230)],
      item1: pic('umbrella', 245, -370, 120, { button: ['onBtn', '1'] }),
    },
    hint: '缺口有多宽，地上就有多长的东西。',
    answer: '把长木板拖到悬崖中间的缺口上，搭一座桥。',
    caption: '桥梁工程师的第一件作品，免费通行。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    const [plank, feather, column, gap] = n.bagArray
    l.drag(feather, { moves: false, drop: ({ tapped }) => tapped && l.wrongOn(feather) })
    l.tapWrong(gap)
    l.bothWays(plank, gap)
    l.tapCounts(gap)
    leadsTo(l, n.man, plank)
    minds(l, n.man, '踩上去会掉的！')
    l.drag(plank, {
      drop() {
        l.clickMusic()
        if (liesOn(plank, gap)) l.solve()
        else l.goHome(plank, 0.2)
      },
    })
    l.rightPause = 1.2
    l.onRight = () => {
      plank.run(moveTo(column.x, column.y, 0.1))
      n.man.frame(1)
      wordsOf(n.says).text = '谢谢你！'
      l.sound('walk')
      n.man.run(moveTo(155, 5, 1))
      l.after(1.1, () => l.playRightAction(l.root, v(5, 60)))
    }
  },
)
