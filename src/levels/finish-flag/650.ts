import {
  bubble,
  debounced,
  drawing,
  FinishFlag,
  forever,
  isOnItsWay,
  jumpBy,
  level,
  liesOn,
  minds,
  moveTo,
  type Node,
  onAnyGesture,
  pic,
  picture,
  place,
  quipsAtTouch,
  scaleTo,
  table,
  v,
  wordsOf,
} from '../kit/index.ts'

/** A tail that sticks out of the cheese: the mouse is inside. */
const TAIL = 'M-20 6C0 10 4 -14 18 -8S20 14 32 8'

export default level(
  650,
  FinishFlag,
  {
    title: '小猫饿了，抓住那只老鼠！',
    nodes: {
      kitchen: place('kitchen'),
      '#table': table(-105, -188, 460, 100),
      mouse: pic('mouse', 0, 0, 110, { hidden: true, z: 3 }),
      bagArray: [
        pic('cheese-wedge', -230, -370, 130, {
          z: 1,
          children: { '#tail': drawing([{ path: TAIL, stroke: '#e58fa2', width: 8 }], 64, -18, [60, 60], { blocks: true }) },
        }),
        pic('kitten-pouting', -235, -94, 210, { frames: [picture('kitten-glad', 210)] }),
        pic('mousetrap', -20, -375, 120),
        pic('broom', 260, -350, 130),
        pic('stove', 5, -135, 230),
      ],
      fire: [pic('fire', -38, -78, 50, { hidden: true, z: 2 }), pic('fire', 47, -78, 50, { hidden: true, z: 2 })],
      says: bubble('它最怕烫！', -170, 96, { by: 'bagArray1', tail: -2, size: 30 }),
    },
    hint: '奶酪后面露出一截尾巴！把它的房子热一热？',
    answer: '老鼠躲在奶酪里。把奶酪拖到炉子上，再点炉子开火，它就跳出来了。',
    caption: '芝士就是力量。',
    solve(f, n) {
      f.drag(n.bagArray[0], n.bagArray[4])
      f.wait(0.3)
      if (!n.fire[0].active) f.tap(n.bagArray[4])
    },
    fail(f, n) {
      f.tap(n.bagArray[4])
      f.drag(n.bagArray[0], n.bagArray[2])
    },
  },
  (l, n) => {
    const [cheese, cat, trap, broom, stove] = n.bagArray
    minds(l, cat, '喵，我更饿了！')
    quipsAtTouch(l, trap, cat, '喵，它没上当！')
    let isOpen = false
    const turn = debounced(l, () => {
      l.sound('switch')
      isOpen = !isOpen
      for (const flame of n.fire) {
        flame.stop()
        flame.active = isOpen
        if (isOpen) flame.run(forever(scaleTo(0.9, 0.3), scaleTo(1, 0.3)))
      }
      if (isOpen && l.isFinsh) l.solve()
    })
    // Only a stroke that ends on the stove turns its knob.
    onAnyGesture(l, stove, touch => stove.isUnder(touch) && turn())
    const warm = () => {
      l.isFinsh = true
      cheese.run(moveTo(stove.x, stove.y + 100, 0.1))
      if (isOpen) l.solve()
    }
    l.bothWays(cheese, stove, warm)
    l.tapFree(cheese)
    l.drag(cheese, {
      gate: () => !l.isFinsh,
      top: true,
      drop({ tapped, nudged, travelled }) {
        const hit = thingUnder(cheese)
        if (hit === stove) return warm()
        // While the fire is off, the cheese in a wrong place costs nothing: nobody can see yet that it needs warmth.
        const isWrong = tapped || (!!hit && isOpen)
        if (hit && isWrong) l.forgive(nudged || isOnItsWay(l, cheese, stove))
        respond(cheese, isWrong)
        comeHome(cheese, (hit || tapped) && travelled > 1 ? 0.5 : 0)
      },
    })
    for (const node of [cat, trap, broom]) {
      l.drag(node, {
        top: true,
        drop({ tapped, nudged, travelled }) {
          const hit = thingUnder(node)
          const isWrong = tapped || !!hit
          if (hit) l.forgive(nudged)
          respond(node, isWrong)
          comeHome(node, isWrong && travelled > 1 ? 0.5 : 0)
        },
      })
    }
    l.onRight = () => {
      const { mouse } = n
      mouse.active = true
      cheese.part('#tail').active = false
      mouse.at(stove.x, stove.y + 100)
      mouse.scale = 0
      l.sound('mouse')
      mouse.run(scaleTo(1, 0.1))
      l.after(0.5, () => mouse.run(jumpBy(cat.x + 90 - mouse.x, cat.y - 30 - mouse.y, 0.3, { height: 100 })))
      l.after(0.9, () => {
        l.sound('cat')
        cat.frame(1)
        cat.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
        wordsOf(n.says).text = '抓到啦！'
        l.playRightAction(l.root, v(-130, -300))
      })
    }

    function thingUnder(node: Node) {
      const isOnHob = Math.hypot(node.x - stove.x, node.y - stove.y - 100) < 80
      return isOnHob ? stove : [stove, broom, trap].find(other => other !== node && liesOn(node, other))
    }
    function respond(node: Node, isWrong: boolean) {
      if (isWrong) l.wrongOn(node)
      else l.clickMusic()
    }
    function comeHome(node: Node, pause: number) {
      l.after(pause, () => l.goHome(node, 0.2))
    }
  },
)
