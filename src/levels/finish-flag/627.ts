import {
  bubble,
  drawing,
  FinishFlag,
  fadeTo,
  level,
  liesOn,
  minds,
  type Node,
  onWord,
  person,
  pic,
  picture,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const sheep = (x: number, y: number) => pic('sheep', x, y, 190, { frames: [picture('sheep-black', 190)] })

export default level(
  627,
  FinishFlag,
  {
    title: '　色的羊在哪里？',
    nodes: {
      meadow: place('meadow', { ground: 55 }),
      // No flowers grow out of the farmer.
      '#grass': drawing(
        [
          { circle: [-290, -279, 28], fill: '#b3df93' },
          { circle: [-216, -374, 28], fill: '#b3df93' },
          { circle: [-104, -299, 28], fill: '#b3df93' },
        ],
        0,
        0,
        [0, 0],
      ),
      bagArray: [
        onWord('　', text('黑', 0, 0, 50, { z: 6, colour: '#2b2233' })),
        sheep(-200, 40),
        sheep(40, -60),
        sheep(210, 60),
      ],
      farmer: person('farmer', { pose: 'shrug' }, -225, -270, 240, { frames: [{ pose: 'cheer' }] }),
      says: bubble('我家全是白羊啊', 40, -300, { tail: 'left', size: 30 }),
    },
    hint: '没有黑羊，就送它一个“黑”字。',
    answer: '把题目里的“黑”字拖到任意一只羊身上。',
    caption: '写上一个“黑”字，不用晒太阳。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[2]),
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const [word, ...flock] = n.bagArray
    minds(l, n.farmer, '这只也是白的！')
    for (const node of flock) l.tap(node, () => l.playWrongAction(node, v(38, 0)))
    l.drag(word, {
      top: true,
      drop() {
        l.clickMusic()
        const one = flock.find(other => liesOn(word, other))
        if (one) blacken(one)
        else l.goHome(word, 0.2)
      },
    })
    const blacken = (node: Node) => {
      word.active = false
      l.solve(node)
    }
    for (const node of flock) l.bothWays(word, node, () => blacken(node))
    l.tapCounts(...flock)
    l.onRight = node => {
      l.sound('sheep')
      node.run(...[150, 255, 150, 255].map(opacity => fadeTo(opacity, 0.1)))
      l.after(0.4, () => node.frame(1))
      l.after(0.7, () => {
        n.farmer.frame(1)
        wordsOf(n.says).text = '咦，有一只！'
        l.playRightAction(l.root, v(node.x, node.y + 125))
      })
    }
  },
)
