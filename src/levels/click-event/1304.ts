import {
  area,
  box,
  bubble,
  ClickEvent,
  drawing,
  forever,
  hold,
  level,
  moveBy,
  noUse,
  person,
  pic,
  place,
  pushButton,
  type Shape,
  scaleTo,
  text,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const sheet = (x: number, angle: number, hidden: boolean) =>
  area(x, 0, 210, 290, {
    angle,
    hidden,
    children: {
      '#shade': box(4, -6, 212, 290, { fill: '#9a6a35', round: 8, opacity: 90 }),
      '#paper': pic('test-sheet', 0, 0, 290),
    },
  })

const blue = '#2f8be6'
const marked: Shape[] = [
  { box: [-66, -21, 132, 42], round: 4, fill: blue, alpha: 0.3 },
  { box: [-69, -21, 5, 42], fill: blue },
  { box: [64, -21, 5, 42], fill: blue },
  { circle: [-66, 27, 10], fill: blue },
  { circle: [66, -27, 10], fill: blue },
]

export default level(
  1304,
  ClickEvent,
  {
    title: '把试卷抄3遍！',
    nodes: {
      desk: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'teary' }, -150, 188, 195, { frames: [{ face: 'laugh' }] }),
      says: bubble('手要断啦……', 90, 160, { tail: 'left' }),
      pencil: pic('pencil', -260, -370, 110),
      '#tea': pic('bubble-tea', 275, -350, 110),
      paperRoot: area(0, -180, 230, 290, { children: { sheets: [-2, 3, -3, 2].map((angle, i) => sheet(i * 80, angle, i > 0)) } }),
      // Selection marks, as on text that a phone can copy.
      marks: drawing(marked, 0, -83, [0, 0], { blocks: false }),
      countLbl: text('', 0, -400, 48, { hidden: true }),
      copyBtn: pushButton('复制', 0, 30, 190, { hidden: true, face: '#5a557f', foot: '#3d3a5c' }),
    },
    hint: '谁说抄试卷一定要用笔？按住它试试。',
    answer: '按住试卷不放，等“复制”出来，再点它三下。',
    caption: '老师：那我也复制三份作业给你。',
    solve(f, n) {
      f.hold(n.paperRoot, 1.3)
      while (n.copyBtn.active) f.tap(n.copyBtn)
    },
    fail: 'none',
  },
  (l, n) => {
    const { paperRoot: paper, copyBtn: copyButton, countLbl: countLabel, sheets } = n
    let completedCount = 1
    paper.on('start', () => l.ignoresTouches || l.clickMusic())
    l.tap(paper, () => wiggle(paper))
    noUse(l, n.says, [[n.pencil, '写不动了……']])
    hold(l, paper, 1, () => {
      if (copyButton.active) return
      l.clickMusic()
      n.marks.active = false
      copyButton.active = true
      copyButton.run(forever(scaleTo(1.15, 0.3), scaleTo(1, 0.3)))
    })
    l.tap(copyButton, () => {
      l.sound('page')
      countLabel.active = true
      countLabel.text = `已抄${completedCount}遍`
      sheets[completedCount]!.active = true
      paper.run(moveBy(-40, 0, 0.1))
      if (++completedCount < sheets.length) return
      l.isEnd = true
      copyButton.active = false
      n.boy.frame(1)
      l.sound('yeah')
      wordsOf(n.says).text = '一秒抄完！'
      l.after(0.7, () => l.playRightAction(l.root, v(60, 35)))
    })
  },
)
