import {
  area,
  bubble,
  drawing,
  fadeOut,
  level,
  minds,
  moveBy,
  moveTo,
  person,
  pic,
  pinch,
  place,
  rightMark,
  SceneState,
  swipe,
  wiggle,
} from '../kit/index.ts'

const straw = [-95, 5, 105]
/** Where arrows stick in the straw, and how they lean. */
const hits = [
  [-120, -195, 8],
  [-75, -165, -10],
  [-18, -205, 4],
  [28, -160, 12],
  [85, -200, -6],
  [128, -170, 8],
] as const

export default level(
  1019,
  SceneState,
  {
    title: '没有箭了，\n怎样向对岸借？',
    nodes: {
      ground: place('river'),
      // The boat is afloat, and no tuft of grass is cut off at the new shore.
      '#water': drawing(
        [
          { path: 'M-351 90H351V210H-351Z', fill: '#b3df93' },
          { path: 'M-351 0H351V122Q0 152 -351 126Z', fill: '#a5dff0' },
        ],
        0,
        -240,
        [0, 0],
      ),
      soldierNode: [-235, -55, 125].map(x =>
        person('general', { pose: 'listen', face: 'bored', clothes: 'villager' }, x, 20, 190, {
          frames: [
            { pose: 'fight', face: 'angry', hold: 'bow-and-arrow' },
            { pose: 'shrug', face: 'shock' },
          ],
        }),
      ),
      touchNode: area(0, -230, 702, 260),
      boatNode: pic('rowing-boat', 0, -285, 400),
      scarecrowNode1: area(5, -185, 300, 150, { children: { '#bare': straw.map(x => pic('scarecrow', x - 5, 0, 165)) } }),
      scarecrowNode2: area(5, -185, 300, 150, {
        hidden: true,
        children: {
          '#dressed': straw.map(x => pic('scarecrow-soldier', x - 5, 0, 165)),
          arrows: hits.map(([x, y, angle]) => pic('arrow', x - 5, y + 160, 75, { hidden: true, angle })),
        },
      }),
      grassNode1: pic('reeds', -110, -240, 250),
      grassNode2: pic('reeds', 110, -240, 250, { scaleX: -1 }),
      clothesNode: pic('armour', -262, -388, 110),
      bookNode: pic('old-book', 268, -388, 105, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
      chilly: bubble('好冷……', 255, -140, { by: 'scarecrowNode1', tail: 'left', hidden: true }),
      thanks: bubble('谢谢你们的箭！', 265, -150, { by: 'boatNode', hidden: true, tail: 'left', size: 28 }),
      rightNode: rightMark(135, -270),
    },
    hint: '芦苇后面藏着什么？对面的兵只射“人”。',
    answer: '两根手指向两边拨开芦苇，再把军装拖到稻草人身上。',
    caption: '有借有还？下次一定。',
    solve(f, n) {
      if (n.grassNode1.active) f.pinch(n.touchNode, 100, 260)
      f.wait(0.3)
      f.drag(n.clothesNode, n.scarecrowNode1)
    },
    fail: (f, n) => f.tap(n.bookNode),
  },
  (l, n) => {
    const { soldierNode: soldiers, clothesNode: clothes, scarecrowNode1: bare, scarecrowNode2: dressed } = n
    const look = (frame: number) => {
      for (const soldier of soldiers) soldier.frame(frame)
    }
    let isParted = false
    minds(l, soldiers[1]!, '想要箭？没门！')

    pinch(l, n.touchNode, (_, apart) => apart > 50 && part(), {
      instead: part,
      answer() {
        wiggle(n.grassNode1, -14)
        wiggle(n.grassNode2, 14)
      },
    })
    // One finger can also push the reeds aside.
    swipe(l, n.touchNode, 60, (direction, { startX, startY }) => {
      const reeds = [n.grassNode1, n.grassNode2].some(node => node.contains({ x: startX, y: startY }))
      if (reeds && (direction === 'left' || direction === 'right')) part()
    })
    function part() {
      if (isParted) return
      isParted = true
      l.clickMusic()
      n.grassNode1.run(moveBy(-300, 0, 0.3), fadeOut(0.1))
      n.grassNode2.run(moveBy(300, 0, 0.3), fadeOut(0.1))
      l.after(0.5, () => l.say(n.chilly))
    }

    l.tap(n.bookNode, l.video(n.bookNode))
    l.setTouch(clothes, [{ on: bare, when: () => isParted, run: borrow }], {
      move: () => look(1),
      after: () => look(0),
    })
    function borrow() {
      l.isEnd = true
      l.clickMusic()
      clothes.active = false
      n.chilly.active = false
      l.swap(bare, dressed)
      look(1)
      n.arrows.forEach((arrow, i) => {
        const { x, y } = arrow
        arrow.at(x * 0.8, y + 190)
        l.after(0.3 + i * 0.12, () => {
          l.sound('bullet')
          arrow.active = true
          arrow.run(moveTo(x, y, 0.2))
        })
      })
      l.after(1.4, () => {
        look(2)
        for (const node of [dressed, n.boatNode]) node.run(moveBy(-130, 0, 1.1))
      })
      // By then the boat has made room for the words beside the last scarecrow.
      l.after(1.9, () => l.say(n.thanks))
      l.after(2.2, () => l.playRightAction())
    }
  },
)
