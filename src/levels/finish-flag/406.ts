import {
  bubble,
  FinishFlag,
  leadsTo,
  level,
  liesOn,
  moveBy,
  type Node,
  noUse,
  par,
  person,
  pic,
  place,
  turnBy,
  v,
} from '../kit/index.ts'

export default level(
  406,
  FinishFlag,
  {
    title: '把偷吃的人都吓跑！',
    nodes: {
      kitchen: place('kitchen', { ground: -150 }),
      mountainNode: [
        person('lele', { pose: 'eat', hold: 'cupcake' }, -225, -40, 240, {
          frames: [{ pose: 'hug', face: 'shock', floats: true }],
        }),
        person('tiedan', { pose: 'eat', hold: 'doughnut' }, 0, -40, 240, {
          frames: [{ pose: 'hug', face: 'shock', floats: true }],
        }),
        person('pangpang', { pose: 'eat', hold: 'shortcake' }, 225, -40, 240, {
          frames: [{ pose: 'hug', face: 'shock', floats: true }],
        }),
      ],
      says: bubble('真香！', 100, 165, { tail: -2, wrong: '不给！' }),
      saved: bubble('得救了！', -150, -190, { by: 'mountain', hidden: true }),
      mountain: pic('birthday-cake', -170, -330, 170, { button: ['onBtn', '1'] }),
      sunNode: pic('spider', 160, -350, 130),
    },
    hint: '他们什么都吃，就是怕八条腿的。',
    answer: '把蜘蛛拖到三个偷吃的同学身上，一个一个吓跑。',
    caption: '蜘蛛：蛋糕归我了？',
    solve(f, n) {
      for (const node of n.mountainNode) {
        if (node.active) f.drag(n.sunNode, [node.x, node.y])
        f.wait(0.4)
      }
    },
    fail: (f, n) => f.tap(n.mountain),
  },
  (l, n) => {
    const { sunNode: spider } = n
    const scared = new Set<unknown>()
    noUse(l, n.says, [[n.mountain, '谢啦！']])
    leadsTo(l, n.mountainNode, spider, [n.says, '不怕！'])
    function scare(node: Node) {
      if (scared.has(node)) return
      scared.add(node)
      l.isEnd = scared.size === 3
      node.frame(1)
      l.sound('scream')
      n.says.active = false
      node.run(par(turnBy(1080, 0.5), moveBy(node === n.mountainNode[0] ? -375 : 375, 500, 0.5)))
      l.after(0.5, () => {
        node.active = false
        if (l.isEnd) l.onRight(spider)
      })
    }
    l.drag(spider, {
      top: true,
      move() {
        const next = n.mountainNode.find(node => liesOn(spider, node))
        if (next) scare(next)
      },
    })
    for (const node of n.mountainNode) l.bothWays(spider, node, () => scare(node))
    l.onRight = () => {
      n.saved.active = true
      spider.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
      l.playRightAction(l.root, v(20, -170))
    }
  },
)
