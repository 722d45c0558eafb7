import {
  box,
  bubble,
  ClickEvent,
  distance,
  fadeOut,
  group,
  level,
  moveBy,
  type Node,
  person,
  pic,
  place,
  table,
  text,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'
import { lookThrough, magnifier } from '../kit/puzzles/magnifier.ts'

export default level(
  1395,
  ClickEvent,
  {
    title: '考场安检！',
    nodes: {
      gate: place('corridor'),
      human1: person('guard', { pose: 'hips' }, -245, -95, 270, { frames: [{ pose: 'salute', face: 'happy' }] }),
      human2: person('tiedan', { pose: 'shrug', face: 'worried' }, 245, -105, 250, { frames: [{ pose: 'cry', face: 'cry' }] }),
      '#table': table(0, -300, 680, 120),
      bag: pic('backpack-blue', 0, -170, 290),
      zipper: pic('zip-pull', 62, -112, 44, { angle: 90 }),
      mask: group(0, 0, {
        children: {
          '#inside': box(0, -180, 210, 220, { fill: '#2c4a7a', round: 30 }),
          '#book': pic('exercise-book', 50, -130, 80),
          phone1: pic('phone', -55, -145, 90),
          spitBall1: pic('paper-ball', 10, -232, 70),
        },
      }),
      // What was found stays in sight when the magnifier has moved on.
      rings: [
        pic('red-ring', -55, -145, 120, { hidden: true, z: 3, children: { '#phone': pic('phone', 0, 0, 90) } }),
        pic('red-ring', 10, -232, 120, { hidden: true, z: 3, children: { '#paper': pic('paper-ball', 0, 0, 70) } }),
      ],
      '#tray': box(-235, -285, 190, 40, {
        fill: '#ffc93c',
        line: '#e0a21c',
        round: 8,
        z: 1,
        children: { '#words': text('没收', 0, 0, 30) },
      }),
      phone2: pic('phone', -190, -225, 90, { hidden: true }),
      spitBall2: pic('paper-ball', -280, -235, 70, { hidden: true }),
      magnifyingGlass: magnifier(150, -325, 130),
      says: bubble('包里只有书！', 130, 55, { size: 28 }),
    },
    hint: '用放大镜把书包照一遍，前面的小口袋也别漏了。',
    answer: '把放大镜拖到书包上，找出里面的手机和小抄纸团。',
    caption: '铁蛋：它们自己跳进去的。',
    solve: (f, n) => f.drag(n.magnifyingGlass, n.phone1, n.spitBall1),
    fail: 'none',
  },
  (l, n) => {
    const { magnifyingGlass: glass, mask } = n
    const things: readonly (readonly [hidden: Node, found: Node])[] = [
      [n.phone1, n.phone2],
      [n.spitBall1, n.spitBall2],
    ]
    const caught = new Set<Node>()
    for (const node of [n.human1, n.human2]) l.tap(node, () => l.clickMusic())
    // The bag cannot be opened by hand, only looked into with the magnifier.
    n.bag.on('up', () => {
      if (l.ignoresTouches) return
      wiggle(n.bag)
      wiggle(n.zipper)
    })
    lookThrough(glass, mask)
    const search = (reach: number) =>
      things.forEach(([hidden, found], i) => {
        if (!caught.has(hidden) && distance(glass.toWorld(), hidden.toWorld()) <= reach) confiscate(hidden, found, n.rings[i]!)
      })
    l.drag(glass, {
      grab: () => l.clickMusic(),
      move() {
        lookThrough(glass, mask)
        search(45)
      },
      // When it is let go, the magnifier finds things within a larger radius.
      drop: () => search(75),
    })

    function confiscate(hidden: Node, found: Node, ring: Node) {
      caught.add(hidden)
      l.sound('movra_dasp_right_ding')
      ring.active = true
      wordsOf(n.says).text = '咦，哪来的？'
      l.after(0.8, () => {
        ring.active = false
        hidden.active = false
        l.pop(found)
        if (n.phone2.active && n.spitBall2.active) close()
      })
    }

    /** When everything forbidden has been found, the bag is shut again. */
    function close() {
      l.isEnd = true
      n.human2.frame(1)
      wordsOf(n.says).text = '被发现了……'
      l.at({
        0.5() {
          for (const node of [glass, mask]) node.run(fadeOut(0.3))
        },
        1() {
          l.sound('zipper')
          n.zipper.run(moveBy(-124, 0, 0.3))
          n.human1.frame(1)
        },
        1.7: () => l.playRightAction(l.root, v(0, -390)),
      })
    }
  },
)
