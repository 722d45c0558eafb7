import {
  bubble,
  call,
  FinishFlag,
  jumpBy,
  leadsTo,
  level,
  liesOn,
  moveBy,
  moveTo,
  type Node,
  person,
  pic,
  place,
  pushButton,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  511,
  FinishFlag,
  {
    title: '小兔子想吃胡萝卜。',
    nodes: {
      farm: place('farm', { ground: -35 }),
      mountainNode: [pic('rabbit', -190, -110, 190, { scaleX: -1 }), pic('basin-full', 80, -200, 210)],
      sunNode: pic('carrot', 62, 62, 120, { z: 1, children: { mud: pic('dirt-spot', 0, 0, 70) } }),
      water: pushButton('跳', 235, -370, 130, { button: ['jumpBtn'] }),
      farmer: person('farmer', { pose: 'point' }, -45, 60, 210, { frames: [{ pose: 'cheer' }] }),
      says: bubble('刚拔的，全是泥', -225, 150, { tail: 2, size: 26 }),
    },
    hint: '带泥的东西，能直接吃吗？',
    answer: '拖着胡萝卜先到水盆里洗一洗，再送到小兔子嘴边。',
    caption: '饭前洗菜，饭后洗碗，小兔子只负责饭中。',
    solve: (f, n) => f.drag(n.sunNode, n.mountainNode[1], n.mountainNode[0]),
    fail: 'none',
  },
  (l, n) => {
    const { sunNode: carrot, mountainNode: targets } = n
    const [rabbit, basin] = targets
    const entered = new Set<unknown>()
    let isRunning = false
    const enter = (next: Node) => {
      // The rabbit only takes a washed carrot.
      if (next === rabbit && !entered.has(basin)) return
      entered.add(next)
      if (next === basin) {
        n.mud.active = false
        l.sound('water')
      }
      if (entered.size === targets.length) l.solve()
    }
    const home = () => l.isEnd || l.goHome(carrot, 0.2)
    leadsTo(l, rabbit, basin)
    leadsTo(l, basin, carrot)
    l.drag(carrot, {
      top: true,
      move() {
        const next = targets.find(node => !entered.has(node) && liesOn(carrot, node))
        if (next) enter(next)
      },
      drop: home,
    })
    for (const node of targets) {
      l.bothWays(carrot, node, () => {
        enter(node)
        home()
      })
    }
    l.onRight = () => {
      carrot.run(moveTo(rabbit.x + 85, rabbit.y - 30, 0.3))
      l.after(0.4, () => {
        l.sound('eat')
        for (const node of [rabbit, carrot]) node.run(l.hop(2, { seconds: 0.24, height: 40, silent: true }))
        n.farmer.frame(1)
        wordsOf(n.says).text = '又脆又甜！'
        n.says.run(moveBy(6, 42, 0.1))
        l.playRightAction(l.root, v(-190, -280))
      })
    }
    return {
      jumpBtn() {
        if (l.isEnd || isRunning) return
        isRunning = true
        l.clickMusic()
        rabbit.run(
          jumpBy(0, 0, 0.5, { height: 200 }),
          call(() => {
            isRunning = false
          }),
        )
      },
    }
  },
)
