import { type Body, physics } from '../../engine/physics/index.ts'
import {
  area,
  box,
  call,
  FinishFlag,
  jumpBy,
  level,
  minds,
  person,
  pic,
  place,
  pushButton,
  type Vec,
  WalkPad,
  wantsTap,
  wiggle,
} from '../kit/index.ts'

const APPLE = 2
const HAZARD = 3

export default level(
  573,
  FinishFlag,
  {
    title: '小美怎样才能吃到苹果？',
    nodes: {
      forest: place('forest'),
      ground: box(0, -300, 702, 60, { fill: '#b9855a', line: '#8a5a3c', round: 12 }),
      shelf: box(258, 95, 186, 34, { fill: '#c98a4b', line: '#8f5a2c', round: 12 }),
      wallArray: [area(0, 345, 702, 10), area(351, 0, 10, 1200), area(-351, 0, 10, 1200)],
      hazards: [pic('cactus', 108, -226, 90), pic('cactus', 170, -238, 66)],
      woman: person('xiaomei', { pose: 'stand' }, -230, -175, 190, { frames: [{ pose: 'eat', hold: 'red-apple' }] }),
      trabecula: pic('red-apple', 250, 155, 96),
      moveArry: [pic('left-arrow', -270, -390, 104), pic('right-arrow', -140, -390, 104)],
      jumpBtn: pushButton('跳', 250, -390, 130),
    },
    hint: '小美够不着，那就别让小美去找苹果。',
    answer: '用手指直接把苹果拖给小美，小心别碰仙人掌。',
    caption: '仙人掌：我举了半天手，没人点我。',
    solve: (f, n) => f.drag(n.trabecula, [-60, 130], n.woman),
    fail: (f, n) => f.drag(n.trabecula, [105, 120], [105, -180]),
  },
  (l, n) => {
    const { woman: girl, trabecula: apple, jumpBtn: jumpButton } = n
    const world = physics(l.root)
    let isHeld = false
    let isRunning = false
    const pad = new WalkPad(l, [n.moveArry[0], n.moveArry[1]], () => !isHeld)

    for (const solid of [n.ground, n.shelf, ...n.wallArray]) world.body(solid, { type: 'static' })
    for (const cactus of n.hazards) {
      const { width, height } = cactus
      world.body(cactus, { type: 'static', tag: HAZARD, area: { box: [-width * 0.3, -height / 2, width * 0.6, height * 0.9] } })
    }
    const appleBody = world.body(apple, { tag: APPLE, area: { circle: [0, 0, 42] }, allowSleep: false, touched: touch })
    world.body(girl, {
      area: { box: [-42, -95, 84, 180] },
      fixedRotation: true,
      allowSleep: false,
      touched(other, own, points) {
        touch(other, own, points)
        if (other.tag === APPLE && !l.isPlaying) l.solve()
      },
    })

    l.each(() => {
      if (!l.ignoresTouches) girl.x += pad.direction * 4
    })
    l.tap(jumpButton, () => {
      if (isRunning) return
      isRunning = true
      l.clickMusic()
      girl.run(
        jumpBy(0, 0, 0.5, { height: 200 }),
        call(() => {
          isRunning = false
        }),
      )
    })
    wantsTap(l, girl, () => wiggle(apple))
    minds(l, girl, '刺猬才走这儿！')
    l.drag(apple, {
      bounds: { x: -300, y: -225, width: 600, height: 520 },
      gate: () => pad.direction === 0,
      grab() {
        isHeld = true
        appleBody.gravityScale = 0
      },
      drop() {
        isHeld = false
        appleBody.gravityScale = 3
        if (!l.ignoresTouches && apple.meets(girl)) l.solve()
      },
    })
    l.onRight = () => {
      girl.frame(1)
      apple.active = false
      l.sound('eat')
      l.playRightAction(l.root, { x: girl.x + 130, y: girl.y + 60 })
    }

    function touch(other: Body, own: Body, [point]: Vec[]) {
      if (l.ignoresTouches) return
      l.clickMusic()
      if (other.tag !== HAZARD) return
      const { x, y } = l.root.fromWorld(point ?? own.node.toWorld())
      l.playWrongAction(l.root, { x: x + 30, y: y - 50 }, reset)
      l.isPlaying = true
      // On its way home the apple would be caught under the shelf.
      appleBody.type = 'static'
      pad.stop()
    }

    function reset() {
      l.isPlaying = false
      isHeld = false
      appleBody.gravityScale = 4
      appleBody.type = 'dynamic'
      apple.angle = 0
      for (const node of [girl, apple]) node.pos = l.home(node)
    }
  },
)
