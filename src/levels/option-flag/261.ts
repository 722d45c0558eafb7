import {
  area,
  bubble,
  distance,
  drawing,
  level,
  type Node,
  OptionFlag,
  person,
  place,
  points,
  type Shape,
  TAP_SLOP,
  text,
  v,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

const chalk = { stroke: '#f4fbf5', width: 8 }
const book = (thick: number): Shape[] => [
  { box: [-80, -100, 160, 200], round: 10, ...chalk },
  {
    line: [
      [80, 92],
      [80 + thick, 120],
      [80 + thick, -80],
      [80, -92],
    ],
    ...chalk,
  },
  {
    line: [
      [-74, 100],
      [-74 + thick, 126],
      [80 + thick, 120],
    ],
    ...chalk,
  },
]
/** A smear that shows that the chalk can be wiped off. */
const smear: Shape = {
  line: points('70,-118 130,-70 96,-112 156,-52 128,-108 170,-66'),
  stroke: '#f4fbf5',
  width: 15,
  alpha: 0.3,
}

export default level(
  261,
  OptionFlag,
  {
    title: '哪本书更薄？',
    nodes: {
      board: place('blackboard'),
      book1: drawing(book(60), -175, 40, [230, 240], {
        children: { '#name1': text('字典', 0, 0, 56, { colour: '#ffe9a8', outlineWidth: 0 }) },
      }),
      book2: drawing([...book(30), smear], 145, 40, [210, 240], {
        children: { '#name2': text('历史', 0, 0, 56, { colour: '#ffe9a8', outlineWidth: 0 }) },
      }),
      touchNode1: area(-175, 40, 240, 250),
      touchNode2: area(145, 40, 220, 250),
      /** The eraser on the ledge, which is part of the backdrop. */
      eraser: area(235, -335, 110, 70),
      girl: person('meizi', { pose: 'think' }, -215, -338, 190, { frames: [{ pose: 'cheer' }] }),
      says: bubble('粉笔画的书……', 26, -286, { tail: 'left', wrong: '翻都翻不开！' }),
    },
    hint: '粉笔画的书，用手擦得掉。两本都擦擦看。',
    answer: '用手指把两本书都擦掉：都没了，一样薄！',
    caption: '最薄的书，就是没有书。',
    solve(f, n) {
      f.rub(n.touchNode1, 10, 60)
      f.rub(n.touchNode2, 10, 60)
      f.tap(n.touchNode2)
    },
    fail: (f, n) => f.tap(n.touchNode1),
  },
  (l, n) => {
    const books = [n.book1, n.book2]
    const rubbed = [0, 0]
    /** Books that were stroked: a tap on them costs nothing any more, as the player has seen that chalk comes off. */
    const known = new Set<Node>()
    const isClean = () => rubbed.every(distance => distance > 200)
    ;[n.touchNode1, n.touchNode2].forEach((area, i) => {
      // The stroke may begin on the eraser.
      wiped(l, [area, n.eraser], (from, to, { maxDistance }) => {
        if (!area.contains(to)) return
        if (maxDistance > TAP_SLOP) known.add(area)
        const before = rubbed[i]!
        rubbed[i] = before + distance(from, to)
        books[i]!.opacity = 255 * Math.max(0, 1 - rubbed[i]! / 200)
        if (before <= 200 && rubbed[i]! > 200) l.sound('scrub')
      })
      l.tap(area, () => {
        if (isClean()) return
        if (known.has(area)) wiggle(books[i]!)
        else l.wrongOn(area)
      })
    })
    l.root.on(
      'up',
      () => {
        if (l.ignoresTouches || !isClean()) return
        n.girl.frame(1)
        wordsOf(n.says).text = '一样薄！'
        l.playRightAction(l.root, v(0, 30))
      },
      'capture',
    )
  },
)
