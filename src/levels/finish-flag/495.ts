import { type Body, physics } from '../../engine/physics/index.ts'
import {
  area,
  box,
  bubble,
  FinishFlag,
  leadsTo,
  level,
  moveTo,
  person,
  pic,
  place,
  type Vec,
  WalkPad,
  wordsOf,
} from '../kit/index.ts'

const CAKE = 2
const WATER = 3

export default level(
  495,
  FinishFlag,
  {
    title: '她怎么才能吃到蛋糕？',
    nodes: {
      cliff: place('river'),
      sea: box(0, -285, 702, 130, { fill: '#5bb7e6', children: { '#shark': pic('shark', 60, 0, 110) } }),
      left: box(-250, -190, 210, 180, { fill: '#b9855a', line: '#8a5a3c', round: 12 }),
      right: box(255, -190, 200, 180, { fill: '#b9855a', line: '#8a5a3c', round: 12 }),
      cake: pic('birthday-cake', 290, -50, 100),
      woman: person('guoguo', { pose: 'stand' }, -280, -12, 170, {
        frames: [
          { pose: 'eat', hold: 'shortcake' },
          { pose: 'hug', face: 'shock' },
        ],
      }),
      trabecula: pic('plank', -115, 125, 330, {
        children: {
          balloons: area(0, 0, 0, 0, {
            children: { '#pair': [-120, 120].map(x => pic('balloon', x, 50, 84, { blocks: true })) },
          }),
        },
      }),
      wallArray: [area(0, 345, 702, 10), area(351, 0, 10, 1200), area(0, -372, 702, 10), area(-351, 0, 10, 1200)],
      says: bubble('有鲨鱼！', -120, 30, { tail: 'left', wrong: '它想亲我！' }),
      moveArry: [pic('left-arrow', -100, -390, 104), pic('right-arrow', 40, -390, 104)],
    },
    hint: '两边之间缺一座桥。天上飘着的那块木板正合适！',
    answer: '把木板往右拖到缺口上面，它会落下来，正好当桥。再按住右箭头走过去。',
    caption: '鲨鱼：这桥，能不能再矮一点？',
    solve(f, n) {
      f.drag(n.trabecula, [0, 125])
      f.wait(1)
      f.hold(n.moveArry[1], 4)
    },
    fail: (f, n) => f.hold(n.moveArry[1], 3),
  },
  (l, n) => {
    const { woman, trabecula: plank } = n
    const world = physics(l.root)
    const pad = new WalkPad(l, [n.moveArry[0], n.moveArry[1]], () => !l.isHeld(n.trabecula))

    for (const solid of [n.left, n.right, ...n.wallArray]) world.body(solid, { type: 'static' })
    world.body(n.sea, { type: 'static', tag: WATER, area: { box: [-351, -65, 702, 60] } })
    world.body(n.cake, { type: 'static', tag: CAKE, area: { box: [-45, -45, 90, 80] } })
    world.body(plank, {
      type: 'static',
      area: { box: [-165, -20, 330, 40] },
      fixedRotation: true,
      allowSleep: false,
    })
    world.body(woman, { area: { box: [-34, -85, 68, 165] }, fixedRotation: true, allowSleep: false, touched: touch })

    // Once the plank bridges the gap, the woman also follows a finger that drags her.
    let aim: number | null = null
    woman.on('move', touch => {
      if (plank.y < 0) aim = l.root.fromWorld(touch).x
    })
    l.each(() => {
      if (l.ignoresTouches) return
      if (pad.direction !== 0 || (aim !== null && Math.abs(aim - woman.x) < 5)) aim = null
      woman.x += (aim === null ? pad.direction : Math.sign(aim - woman.x)) * 3
    })
    leadsTo(l, [n.cake, woman], plank)
    l.drag(plank, {
      axis: 'x',
      bounds: { x: -200, y: -450, width: 400, height: 790 },
      gate: () => pad.direction === 0 && plank.y > 60,
      drop({ tapped }) {
        if (tapped || plank.x < -60 || plank.x > 160) return
        n.balloons.active = false
        // Beside her the words would slide over her face as she reaches the card's edge.
        n.says.at(woman.x + 30, woman.y + 150)
        wordsOf(n.says).text = '有桥啦！'
        l.sound('woodBreak')
        plank.run(moveTo(5, -120, 0.3))
      },
    })
    l.onRight = () => {
      woman.frame(1)
      n.cake.active = false
      wordsOf(n.says).text = '好甜！'
      l.sound('eat')
      l.playRightAction(l.root, { x: woman.x - 160, y: woman.y + 40 })
    }

    function touch(other: Body, _own: Body, [point]: Vec[]) {
      if (l.ignoresTouches) return
      if (other.tag === CAKE) l.solve()
      if (other.tag !== WATER) return
      l.sound('water')
      woman.frame(2)
      // The bridge is gone again.
      wordsOf(n.says).text = '有鲨鱼！'
      const { x, y } = l.root.fromWorld(point ?? woman.toWorld())
      l.playWrongAction(l.root, { x: x + 30, y: y + 50 }, reset)
      l.isPlaying = true
      pad.stop()
    }
    function reset() {
      l.isPlaying = false
      aim = null
      woman.frame(0)
      n.balloons.active = true
      for (const node of [woman, plank, n.says]) node.pos = l.home(node)
    }
  },
)
