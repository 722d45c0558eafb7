import {
  anywhere,
  area,
  call,
  fadeTo,
  forever,
  level,
  moveTo,
  type Node,
  onAnyGesture,
  par,
  person,
  pic,
  pinch,
  place,
  recedes,
  rightMark,
  SceneState,
  scaleTo,
  turnBy,
  wait,
} from '../kit/index.ts'

export default level(
  1080,
  SceneState,
  {
    title: '吴刚一直在砍树，\n帮帮他吧！',
    nodes: {
      sky: place('night'),
      moonNode: pic('full-moon', 175, 70, 310, { hidden: true }),
      sceneNode2: area(0, -55, 702, 790, {
        hidden: true,
        children: {
          // The first scene as seen from far away.
          '#tree': pic('deciduous-tree', 215, 175, 120),
          '#man': person('woodcutter', { pose: 'lift', face: 'angry' }, 140, 160, 84),
          sawNode1: pic('carpentry-saw', -215, -185, 150),
          '#stars': pic('sparkles', -200, 120, 90),
        },
      }),
      sceneNode1: anywhere({
        children: {
          '#ground': place('space', { ground: -165 }),
          grip: pic('carpentry-saw', -370, -215, 230, { angle: -20, offstage: true }),
          tree: pic('deciduous-tree', 95, -180, 430, { anchor: [0.5, 0] }),
          manNode1: person('woodcutter', { pose: 'lift', face: 'angry', hold: 'nothing' }, -140, -105, 300),
          manNode2: person('woodcutter', { pose: 'push', face: 'pain', hold: 'nothing' }, -140, -105, 300, {
            hidden: true,
            frames: [{ face: 'stars' }, { pose: 'cheer', face: 'laugh', hold: 'carpentry-saw' }],
          }),
          axeNode1: pic('axe', -86, 68, 130),
          axeNode2: pic('axe', 5, -110, 130, { hidden: true, angle: 70 }),
          collisionNode: pic('hit-flash', 60, -120, 120, { hidden: true }),
          sawNode2: pic('carpentry-saw', 58, -132, 190, { hidden: true, scaleX: -1, angle: 42 }),
        },
      }),
      pillNode: pic('pill', -220, -390, 105),
      energyDrinkNode: pic('energy-drink', 0, -390, 110),
      fireNode: pic('fire', 220, -390, 110),
      rightNode: rightMark(40, 110),
    },
    checks: { alsoSolves: n => [n.moonNode] },
    hint: '斧头太慢了。站远一点看看，他身边还有什么？',
    answer: '双指捏合把画面缩小，再把锯子拖到月亮上。',
    caption: '砍了几千年，原来只差一把锯。',
    solve(f, n) {
      if (!n.sceneNode2.active) f.pinch(n.sceneNode1, 300, 120)
      f.wait(0.8)
      f.drag(n.sawNode1, n.moonNode)
    },
    fail: 'none',
  },
  (l, n) => {
    const { sceneNode1: near, sceneNode2: far, moonNode: moon } = n
    let isFar = false
    l.setTouch([n.pillNode, n.energyDrinkNode, n.fireNode])
    const swing = (up: boolean) => () => {
      for (const node of [n.manNode1, n.axeNode1]) node.active = up
      for (const node of [n.manNode2, n.axeNode2, n.collisionNode]) node.active = !up
      if (!up) l.clickMusic()
    }
    const chopping = l.root.run(forever(call(swing(true)), wait(0.5), call(swing(false)), wait(0.5)))
    const appear = (node: Node, seconds: number) => {
      node.active = true
      node.opacity = 0
      node.run(wait(seconds), fadeTo(255, 0.2))
    }

    // The saw is too long to be pulled into the picture: touching its grip zooms out, which shows what it is.
    onAnyGesture(l, n.grip, zoom)
    pinch(l, near, fraction => fraction < 1 && zoom(), { instead: zoom, gesture: 'pinch', answer: () => recedes(near) })
    function zoom() {
      if (isFar || l.isPlaying) return
      isFar = true
      l.isPlaying = true
      l.clickMusic()
      chopping.stop()
      near.run(par(moveTo(moon.x, moon.y, 0.3), scaleTo(0.2, 0.3), fadeTo(0, 0.3)))
      appear(moon, 0.3)
      appear(far, 0.3)
      l.after(0.5, () => {
        near.active = false
        l.isPlaying = false
      })
    }

    l.setTouch(n.sawNode1, [
      {
        on: moon,
        run() {
          l.isEnd = true
          l.clickMusic()
          n.sawNode1.active = false
          for (const node of [n.manNode1, n.axeNode1, n.axeNode2, n.grip]) node.active = false
          for (const node of [n.manNode2, n.sawNode2, n.collisionNode]) node.active = true
          n.manNode2.frame(1)
          near.active = true
          const { x, y } = l.home(near)
          near.run(par(fadeTo(255, 0.3), moveTo(x, y, 0.3), scaleTo(1, 0.3)))
          for (const node of [moon, far]) node.run(fadeTo(0, 0.2))
          n.sawNode2.run(wait(0.8), l.pulse(1.2, { times: 2 }))
          l.after(0.8, () => l.sound('scrub'))
          l.after(1.6, () => {
            for (const node of [n.sawNode2, n.collisionNode]) node.active = false
            n.manNode2.frame(2)
            l.sound('woodBreak')
            n.tree.run(turnBy(70, 0.4))
            l.playRightAction()
          })
        },
      },
    ])
  },
)
