import {
  box,
  bubble,
  counterPanel,
  drawing,
  enterCount,
  FinishFlag,
  fadeTo,
  level,
  liesOn,
  minds,
  person,
  pic,
  place,
  quipsAtTouch,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const GREY = '#8b93a8'

export default level(
  709,
  FinishFlag,
  {
    title: '纸下面的硬币是几元？',
    nodes: {
      desk: place('desk-top', { ground: 180 }),
      panel: counterPanel(),
      bagArray: [
        pic('pencil', 255, -70, 150, { z: 1 }),
        pic('eraser', 255, 90, 100, { z: 1 }),
        box(45, 20, 270, 270, { fill: '#ffffff', line: '#e3e6ef', round: 16 }),
      ],
      paper: drawing(
        [
          { circle: [0, 0, 100], fill: '#e9ebf2', stroke: GREY, width: 9 },
          { circle: [0, 0, 80], stroke: GREY, width: 4 },
        ],
        45,
        20,
        [210, 210],
        {
          opacity: 0,
          children: { '#number': text('9', -24, 0, 92, { colour: GREY }), '#unit': text('元', 32, -8, 46, { colour: GREY }) },
        },
      ),
      boy: person('xiaoming', { pose: 'think' }, -235, -65, 250, { frames: [{ pose: 'raise', face: 'surprised' }] }),
      says: bubble('不许掀开看', -215, 135, { size: 28 }),
    },
    hint: '拿铅笔在纸上来回涂一涂。',
    answer: '用铅笔涂白纸，印出一枚9元硬币：按到9，再点“确定”。',
    caption: '银行：我们没发行过这个。',
    solve(f, n) {
      f.drag(n.bagArray[0], n.bagArray[2], [100, 60], [0, -20], n.bagArray[2])
      enterCount(f, n, 9)
    },
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const [pencil, eraser, sheet] = n.bagArray
    const { paper } = n
    minds(l, n.boy, '找错钱啦！')
    quipsAtTouch(l, eraser, n.boy, '橡皮只会掉屑！')
    quipsAtTouch(l, sheet, n.boy, '戳不出答案！')
    l.counter(n.resultLabel, 9)
    l.items({
      moves: [pencil, eraser],
      fixed: [sheet],
      unjudged: [pencil],
      moved: node => {
        if (node !== pencil || !liesOn(pencil, sheet)) return
        paper.opacity = Math.min(255, paper.opacity + 4)
        // Whoever taps the paper now points at the coin.
        l.tapFree(sheet)
      },
    })
    l.bothWays(pencil, sheet)
    l.tapCounts(sheet)
    l.onRight = answerBox => {
      paper.run(fadeTo(255, 0.2))
      n.boy.frame(1)
      l.sound('surprise')
      wordsOf(n.says).text = '9元？！'
      l.playRightAction(answerBox, v(0, -100))
    }
  },
)
