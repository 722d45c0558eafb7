import {
  area,
  call,
  FinishFlag,
  fadeOut,
  level,
  moveTo,
  par,
  person,
  pic,
  place,
  scaleTo,
  text,
  type Vec,
  v,
} from '../kit/index.ts'
import { rim } from '../kit/puzzles/magnifier.ts'

const LENS = 180

export default level(
  1230,
  FinishFlag,
  {
    title: '找到他身上的违纪物品！',
    nodes: {
      room: place('corridor'),
      suspect: person('tiedan', { pose: 'stand', face: 'worried', clothes: 'suit' }, -90, -150, 400, {
        frames: [{ face: 'cry' }],
      }),
      hiddenLayer: area(0, -55, 702, 790, {
        mask: {},
        children: {
          '#inside': person('tiedan', { pose: 'stand', face: 'shock' }, -90, -95, 400),
          item1: pic('comic', -105, -165, 80),
          item2: pic('game-console', -75, -245, 84),
        },
      }),
      '#tray': pic('open-file-folder', 225, -275, 230, { children: { '#label': text('没收', 3, -48, 44, { outlineWidth: 0 }) } }),
      lens: area(172, 60, LENS, LENS, { z: 5, children: { '#rim': rim(LENS, { blocks: true }) } }),
    },
    hint: '衣服下面好像鼓鼓的。',
    answer: '把放大镜移到他的衣服上，分别对准漫画和游戏机再松手。',
    caption: '这件外套比书包还能装。',
    solve(f, n) {
      f.drag(n.lens, [-105, -215])
      f.wait(0.4)
      f.drag(n.lens, [-75, -300])
    },
    fail: 'none',
  },
  (l, n) => {
    const found = new Set<typeof n.lens>()
    const look = () => {
      const { x, y } = n.hiddenLayer.fromWorld(n.lens.toWorld())
      n.hiddenLayer.mask = { shapes: [{ circle: [x, y, LENS / 2] }] }
    }
    look()
    l.drag(n.lens, {
      move: look,
      drop: ({ tapped, to }) => find(tapped ? to : null),
    })
    l.bothWays(n.lens, n.suspect, () => find())

    function find(pointed: Vec | null = null) {
      look()
      for (const [i, item] of [n.item1, n.item2].entries()) {
        const lens = n.lens.toWorld()
        const point = item.toWorld()
        const isSeen = Math.hypot(point.x - lens.x, point.y - lens.y) <= LENS / 2 || (pointed && item.isUnder(pointed))
        if (found.has(item) || !isSeen) continue
        found.add(item)
        l.clickMusic()
        l.root.adopt(item)
        item.run(
          par(moveTo(180 + i * 88, -225, 0.3), scaleTo(1.5, 0.3)),
          call(() => l.sound('stamp')),
        )
      }
      if (found.size < 2) return
      l.isEnd = true
      l.after(0.4, () => {
        n.hiddenLayer.active = false
        n.lens.run(fadeOut(0.2))
        n.suspect.frame(1)
        l.sound('ku')
      })
      l.after(0.7, () => l.playRightAction(l.root, v(215, -60)))
    }
  },
)
