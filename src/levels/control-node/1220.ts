import {
  bubble,
  ControlNode,
  level,
  moveTo,
  onWord,
  par,
  person,
  pic,
  place,
  scaleTo,
  text,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

const paper = (score: string, x: number) =>
  pic('exam-paper', x, -170, 226, { children: { '#score': text(score, 0, 18, 64, { colour: '#f4454f', outlineWidth: 0 }) } })

const cheers = ['满分！', '真不错！', '刚好及格！', '完了……']

export default level(
  1220,
  ControlNode,
  {
    title: '　　 考了多少分？',
    nodes: {
      table: place('desk-top'),
      boy: person('boy', { pose: 'peek', face: 'worried' }, -90, 205, 220, {
        frames: [{ face: 'stars' }, { face: 'happy' }, { face: 'wink' }, { face: 'cry' }],
      }),
      wonder: bubble('哪张是我的？', 150, 145, { tail: -3, wrong: '四张都像呀！' }),
      '#pen': pic('fountain-pen', -250, -370, 90),
      '#tea': pic('hot-beverage', 255, -370, 90),
      paperArr: [paper('100', -240), paper('88', -80), paper('60', 80), paper('9', 240)],
      lihua: onWord('　　 ', tile('李华', 0, 0, [116, 72], { face: '#ffe27a', foot: '#e9b53c', letter: 46 })),
    },
    hint: '试卷上都没写名字！名字去哪儿了？',
    answer: '把题目里的“李华”拖到任意一张试卷上。贴在哪张，就考了哪张的分。',
    caption: '考多考少，全看名字贴得巧不巧。',
    solve: (f, n) => f.drag(n.lihua, n.paperArr[0]),
    fail: (f, n) => f.drag(n.paperArr[0], n.lihua),
  },
  (l, n) => {
    for (const node of n.paperArr) {
      l.dragger(node, { top: true, drop: () => false })
      // A tap on the name and then on a paper means to put it there.
      l.belongsTo(n.lihua, node)
    }
    l.dragger(n.lihua, { tapFree: true, toward: n.paperArr, oneWay: true, drop: name })

    function name() {
      const found = n.paperArr.findIndex(node => l.inBox(n.lihua, l.home(node), { width: 180, height: 300 }))
      if (found < 0) return false
      const { x, y } = l.home(n.paperArr[found]!)
      n.boy.frame(found + 1)
      wordsOf(n.wonder).text = cheers[found]!
      n.lihua.run(par(moveTo(x + 27, y + 88, 0.3), scaleTo(0.56, 0.3)))
      l.after(0.3, () => l.sound('stamp'))
      l.playRightAction(l.root, v(x + 30, y - 72))
      return true
    }
  },
)
