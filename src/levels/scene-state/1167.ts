import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import {
  bubble,
  DOUBLE_TAP,
  denies,
  level,
  minds,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  text,
} from '../kit/index.ts'

const blue = { colour: '#2f6fd0', outlineWidth: 0, align: 'center' } as const
const sheet = (x: number, y: number, code: string, words: string) =>
  pic('paper-sheet', x, y, 215, { button: ['onBtn', code], children: { '#words': text(words, 0, 0, 30, blue) } })

export default level(
  1167,
  SceneState,
  {
    title: '谁抄了作业？',
    nodes: {
      table: place('desk-top'),
      boy: person('tiedan', { pose: 'peek', face: 'worried' }, 0, 203, 220, { frames: [{ face: 'shock' }] }),
      man1: sheet(-130, -70, '1', '姓名：小红\n3×7=21\n9-4=5'),
      man2: sheet(130, -70, '9', '姓名：铁蛋\n3×7=28\n9-4=6'),
      man3: sheet(-130, -305, '3', '姓名：豆豆\n3×7=21\n9-4=5'),
      man4: sheet(130, -305, '10', '姓名：铁蛋\n3×7=28\n9-4=6'),
      man0: pic('exercise-book-pile', 0, -260, 260),
      redCirle: pic('red-ring', 130, -70, 240, { hidden: true }),
      redCirle2: pic('red-ring', 130, -305, 240, { hidden: true }),
      eraser: pic('eraser', 285, -170, 110, { button: ['onBtn', '6'] }),
      says: bubble('名字也抄了！', 212, 165, { tail: 'left', size: 30, hidden: true }),
      rightNode: rightMark(265, -320),
    },
    hint: '先把本子摊开，再看看名字那一栏。',
    answer: '点一下作业堆，再点写着“铁蛋”的本子，连名字都抄了。',
    caption: '抄得太认真，名字也没放过。',
    solve: (f, n) => [n.man0.active && f.tap(n.man0), f.wait(0.4), f.tap(n.man2)],
    fail: (f, n) => [f.tap(n.man0), f.wait(0.4), f.tap(n.man1)],
  },
  (l, n) => {
    const books = [n.man1, n.man2, n.man3, n.man4]
    for (const book of books) {
      book.pos = n.man0.pos
      book.active = false
    }
    denies(l, n.boy, '我自己写的！')
    minds(l, n.boy, '我在捡笔！')
    onAnyGesture(l, n.man0, spread)
    for (const his of [n.man2, n.man4]) onAnyGesture(l, his)
    const judge = l.onBtn.bind(l)
    l.onBtn = (event, code) => {
      if (l.isEnd) return
      l.clickMusic()
      const ring = { 9: n.redCirle, 10: n.redCirle2 }[Number(code)]
      if (!ring) return judge(event, code)
      l.isEnd = true
      l.pop(ring, 0.2)
      l.sound('uhOh')
      n.boy.frame(1)
      l.say(n.says)
      l.after(1, () => l.playRightAction())
    }
    function spread() {
      n.man0.active = false
      l.sound('books')
      for (const book of books) {
        const { x, y } = l.home(book)
        book.active = true
        book.run(moveTo(x, y, 0.3))
        ignoreEarlyTaps(book, DOUBLE_TAP.seconds)
      }
    }
  },
)
