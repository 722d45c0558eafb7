import {
  area,
  bubble,
  call,
  group,
  jumpTo,
  level,
  liesOn,
  minds,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  repeat,
  rightMark,
  SceneState,
  turnTo,
  wait,
  wiggle,
} from '../kit/index.ts'

const swarm = [
  [0, 0],
  [-58, 30],
  [55, 42],
  [-30, 78],
  [40, -35],
] as const

export default level(
  1025,
  SceneState,
  {
    title: '赶走淘气的男生！',
    nodes: {
      ground: place('meadow'),
      '#tree': pic('old-tree', -135, 5, 410),
      nest: pic('bee-nest', -15, 10, 92),
      touchNode: area(-35, 20, 250, 230),
      bat2: pic('baseball-bat', -105, -30, 140, { hidden: true, angle: 60, anchor: [0.5, 0] }),
      girl: person('yuanyuan', { pose: 'hips', face: 'angry' }, -200, -195, 255, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      boys: group(0, 0, {
        children: {
          qiang: person('qiang', { pose: 'shrug', face: 'tongue' }, 85, -205, 255, {
            button: ['onBtn', '3'],
            frames: [{ pose: 'run', face: 'shock' }],
          }),
          tiedan: person('tiedan', { pose: 'hips', face: 'laugh' }, 258, -205, 245, {
            button: ['onBtn', '3'],
            frames: [{ pose: 'stride', face: 'cry' }],
          }),
        },
      }),
      bee: group(-15, 10, {
        hidden: true,
        children: { swarm: swarm.map(([x, y]) => pic('honeybee', x, y, 52, { scaleX: -1 })) },
      }),
      stick: pic('wood', -265, -390, 110),
      peel: pic('banana-peel', -95, -390, 115),
      bat: pic('baseball-bat', 85, -385, 150, { angle: 68 }),
      duster: pic('feather-duster', 265, -385, 135, { angle: 68, children: { videoIcon: pic('video-mark', 30, 40, 46) } }),
      dialogueNode: bubble('你们走开！', -200, -5, { hidden: true }),
      rightNode: rightMark(170, -100),
    },
    hint: '打人可不对。树上住着一群脾气不太好的邻居。',
    answer: '把球棒拖到树上的蜂窝那儿，敲醒蜜蜂。',
    caption: '真蜂窝千万别碰，它们认不出好人。',
    solve: (f, n) => f.drag(n.bat, n.nest),
    fail: (f, n) => f.drag(n.stick, n.qiang),
  },
  (l, n) => {
    const { bat, bat2, bee, boys, girl } = n
    minds(l, n.tiedan, '哈哈，不怕你！')
    // The nest is nearly right: it buzzes, and touching it costs nothing.
    const buzz = () => {
      wiggle(n.nest)
      l.sound('bee')
    }
    l.setTouch(n.peel, [], { miss: 'wrong' })
    l.setTouch(n.stick, [], { miss: 'wrong', after: () => liesOn(n.stick, n.nest) && buzz() })
    l.setTouch(n.duster, [], { after: l.video(n.duster) })
    l.setTouch(bat, [{ on: n.touchNode, run: wakeBees }], { miss: 'wrong' })
    onAnyGesture(l, n.nest, buzz)
    l.tap(girl, () => {
      if (!n.dialogueNode.active) l.say(n.dialogueNode, 1)
    })

    function wakeBees() {
      l.isEnd = true
      n.dialogueNode.active = false
      l.swap(bat, bat2)
      const knock = call(() => l.sound('knock'))
      bat2.run(repeat(3, knock, turnTo(52, 0.1), turnTo(0, 0.1)))
      n.nest.run(l.shake(3, { distance: 12 }))
      l.at({
        0.6() {
          bat2.active = false
          bee.active = true
          bee.run(jumpTo(175, -130, 1, { height: 50, count: 4 }))
        },
        1.6() {
          l.sound('bee')
          // Nobody's face leaves the picture yet.
          boys.x -= 35
          boys.run(l.shake(5, { distance: 20 }))
          for (const boy of [n.qiang, n.tiedan]) boy.frame(1)
        },
        2.6() {
          l.sound('scream')
          boys.run(moveBy(460, 0, 0.7))
          bee.run(wait(0.3), moveBy(420, 0, 0.7))
          girl.frame(1)
          girl.run(l.hop(3, { seconds: 0.3, height: 40, silent: true }))
        },
        3.3: () => l.playRightAction(),
      })
    }
  },
)
