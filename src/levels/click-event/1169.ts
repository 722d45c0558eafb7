import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import {
  bubble,
  ClickPlaces,
  DOUBLE_TAP,
  denies,
  forever,
  group,
  guideHand,
  level,
  minds,
  moveBy,
  moveTo,
  onAnswerGesture,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  text,
  tween,
  v,
} from '../kit/index.ts'

const inks = ['#2f8be6', '#e2564f', '#39a35f']
const rows = (count: number, size: number, apart = size * 1.3) =>
  Array.from({ length: count }, (_, i) =>
    text('我错了', 0, (count / 2 - i - 0.5) * apart, size, { colour: inks[i % 3], outline: '#fffdf5', outlineWidth: 1 }),
  )

export default level(
  1169,
  ClickPlaces,
  {
    title: '找到小明不认真\n抄写的证据！',
    nodes: {
      table: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'smirk' }, 0, 175, 165, { frames: [{ face: 'shock' }] }),
      says: bubble('被发现了！', 175, 163, { by: 'boy', tail: 'left', size: 30, hidden: true }),
      book: pic('exercise-book-open', -75, -130, 430, {
        angle: -4,
        children: {
          '#left': group(-108, 5, { children: { '#rows': rows(6, 29, 34.4) } }),
          '#right': group(108, 5, { children: { '#rows': rows(6, 29, 34.4) } }),
        },
      }),
      copied: pic('paper-sheet', -130, -150, 280, {
        hidden: true,
        children: { lines: group(0, 0, { children: { '#rows': rows(3, 48) } }) },
      }),
      '#case': group(190, -320, {
        children: {
          writingCase: pic('pencil-case', 0, 0, 210),
          eraser: pic('eraser', 40, 285, 120, { hidden: true, angle: -12 }),
          pen1: pic('pen', -125, -10, 150, { hidden: true }),
          gameCard: pic('game-card', 35, 25, 160, { hidden: true, angle: 10 }),
          pen2: pic('pen-bundle', -260, 170, 230, { hidden: true }),
        },
      }),
      hand: guideHand(-50, -250, 110, { hidden: true }),
    },
    hint: '每三行的字都一模一样，看看文具盒里有什么？',
    answer: '先点开文具盒，再点绑在一起的三支笔。',
    caption: '一笔写三行，聪明用错了地方！',
    solve: (f, n) => {
      if (n.writingCase.active) f.tap(n.writingCase)
      f.wait(0.4)
      f.tap(n.pen2)
    },
    fail: (f, n) => f.tap(n.book),
  },
  (l, n) => {
    let cancelHand = () => {}
    l.tapWrong(n.book, n.eraser, n.pen1, n.gameCard)
    denies(l, n.boy, '我抄得可认真了！')
    minds(l, n.boy, '这算啥证据！')
    onAnyGesture(l, n.writingCase, () => {
      l.clickMusic()
      n.book.active = false
      n.writingCase.active = false
      for (const thing of [n.eraser, n.pen1, n.pen2, n.gameCard]) {
        const { x, y } = l.home(thing)
        thing.active = true
        thing.at(0, 0).run(moveTo(x, y, 0.3))
        ignoreEarlyTaps(thing, DOUBLE_TAP.seconds)
      }
      cancelHand = l.after(3, () => {
        n.hand.active = true
        n.hand.run(forever(l.pulse(1.15, { seconds: 0.6 })))
      })
    })
    onAnswerGesture(l, n.pen2, () => {
      l.isEnd = true
      cancelHand()
      n.hand.active = false
      n.boy.frame(1)
      l.sound('write')
      n.copied.active = true
      n.pen2.run(
        par(
          moveBy(170, 0, 0.5),
          tween({ from: 0, to: 180 }, 0.5, width => (n.lines.mask = { shapes: [{ box: [-90, -120, width, 240] }] })),
        ),
      )
      l.after(0.5, () => {
        l.say(n.says)
        l.playRightAction(l.root, v(-184, -370))
      })
    })
  },
)
