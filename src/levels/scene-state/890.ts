import {
  area,
  box,
  bubble,
  isGivenAway,
  isOnItsWay,
  level,
  liesOn,
  moveTo,
  person,
  place,
  rightMark,
  SceneState,
  wordsOf,
} from '../kit/index.ts'

const HEIGHT = 185
const STEP = 135

export default level(
  890,
  SceneState,
  {
    title: '小矮人们想比公主还高！',
    nodes: {
      meadow: place('meadow'),
      lineNode: box(0, 52, 640, 8, { fill: '#f4454f', round: 4, hidden: true }),
      girl: person('princess', { pose: 'stand', face: 'smile' }, 215, -160, 350, {
        button: ['onBtn', '1'],
        frames: [{ face: 'surprised' }],
      }),
      dwarfNode: [
        person('dwarf', { pose: 'hips', face: 'happy' }, 0, -250, HEIGHT),
        person('dwarf', { pose: 'stand', face: 'happy' }, -250, -150, HEIGHT),
        person('dwarf', { pose: 'wave' }, -190, -350, HEIGHT),
      ],
      posNode: [area(0, -250 + STEP, 0, 0), area(0, -250 + 2 * STEP, 0, 0)],
      says: bubble('我比你们高多啦', 215, 130, { size: 28, wrong: '你们够不着！' }),
      rightNode: rightMark(-190, -30),
    },
    hint: '一个人不够高，三个人呢？',
    answer: '把左边两个小矮人一个接一个地拖到中间那个的头上，叠起来。',
    caption: '最下面那位：你们今天吃了多少？',
    solve(f, n) {
      const [base, ...others] = n.dwarfNode
      const waiting = others.filter(node => Math.abs(node.x - base.x) > 20)
      let top = waiting.length < 2 ? others.find(node => !waiting.includes(node))! : base
      for (const node of waiting) {
        f.drag(node, top)
        f.wait(0.3)
        top = node
      }
    },
    fail: (f, n) => f.tap(n.girl),
  },
  (l, n) => {
    const [base, ...others] = n.dwarfNode
    const tower = [base]
    for (const node of others) {
      l.bothWays(node, base)
      l.drag(node, {
        gate: () => !tower.includes(node),
        top: true,
        drop({ nudged }) {
          // A dwarf that is dropped on another one, or above the lowest one, climbs up the tower by himself.
          const isOver = Math.abs(node.x - base.x) < 90 && node.y > base.y
          if (!isOver && !n.dwarfNode.some(other => other !== node && liesOn(node, other)))
            return l.miss(node, {
              wrong:
                !nudged &&
                isGivenAway(l, node) &&
                !isOnItsWay(l, node, base) &&
                !n.dwarfNode.some(other => other !== node && node.meets(other)),
            })
          const spot = n.posNode[tower.length - 1]!
          tower.push(node)
          // The hat of the one below him would hide his face.
          node.order = 999
          node.run(moveTo(spot.x, spot.y, 0.1))
          l.clickMusic()
          if (tower.length < 3) return
          l.isEnd = true
          l.after(0.2, () => {
            n.lineNode.active = true
            n.girl.frame(1)
            l.sound('laughBoys')
            wordsOf(n.says).text = '你们作弊！'
            l.playRightAction()
          })
        },
      })
    }
  },
)
