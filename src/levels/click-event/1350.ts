import {
  area,
  bubble,
  ClickEvent,
  fadeOut,
  level,
  moveBy,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  swipe,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1350,
  ClickEvent,
  {
    title: '防止小明抄作业！',
    nodes: {
      room: place('living-room'),
      humanRoot: person('xiaoming', { pose: 'write', face: 'smirk' }, -190, -60, 290, {
        frames: [{ pose: 'hug', face: 'shock' }],
      }),
      dog: pic('dog', 235, -90, 160),
      phone: pic('phone', 250, -380, 110),
      // The sheet of answers that the boy copies from sticks out of the book.
      leaf: pic('paper-sheet', 62, -312, 140, {
        angle: 14,
        children: { '#words': text('答案', 22, 30, 30, { colour: '#f4454f' }) },
      }),
      homework1: pic('holiday-homework', 10, -335, 150),
      homeworkRoot2: pic('exercise-book-open', 0, -180, 480, {
        hidden: true,
        scale: 0,
        z: 2,
        children: {
          answers: pic('paper-sheet', 115, 5, 215, {
            children: {
              '#words': text('参考答案\nABCDA\nCBDDA', 0, 0, 34, { align: 'center', lineHeight: 46, colour: '#f4454f' }),
              answerPageTouchNode: area(-15, -5, 240, 270, { blocks: true }),
            },
          }),
        },
      }),
      dialog: bubble('写得可快了！', -120, 125, { size: 28, wrong: '我照样快！' }),
    },
    hint: '他写得这么快，翻开作业本看看后面。',
    answer: '点作业本把它打开，把右边的“参考答案”往右一划撕掉。',
    caption: '小明：那……一加一等于几来着？',
    solve(f, n) {
      if (!n.homeworkRoot2.active) f.tap(n.homework1)
      f.wait(0.5)
      f.swipe(n.answerPageTouchNode, 150, 0)
    },
    fail: (f, n) => f.tap(n.phone),
  },
  (l, n) => {
    const { answers, homework1, homeworkRoot2 } = n
    for (const node of [n.phone, n.dog]) l.prop(node, { tapNow: true })
    l.tapWrong(n.humanRoot)
    const open = () => {
      if (l.ignoresTouches || homeworkRoot2.active) return
      l.clickMusic()
      homework1.active = false
      n.leaf.active = false
      l.pop(homeworkRoot2)
    }
    onAnyGesture(l, homework1, open)
    // Pulling at the sheet that sticks out opens the book, too.
    n.leaf.on('up', open)
    n.answerPageTouchNode.on('start', () => l.ignoresTouches || l.clickMusic())
    swipe(l, n.answerPageTouchNode, 60, () => {
      if (l.isEnd) return
      l.isEnd = true
      l.sound('tear')
      answers.run(par(moveBy(260, 60, 0.4), fadeOut(0.4)))
      n.humanRoot.frame(1)
      // His face shows above the book.
      homeworkRoot2.run(moveBy(0, -70, 0.3))
      wordsOf(n.dialog).text = '我的答案！'
      l.after(0.7, () => l.playRightAction(l.root, v(115, -250)))
    })
  },
)
