import { level, minds, moveTo, type Node, par, pic, turnBy, wantsTap, wordsOf } from '../kit/index.ts'
import { BossFight, bossScene } from '../kit/puzzles/bossFight.ts'

const REACH = 200

export default level(
  354,
  BossFight,
  {
    title: '打败大怪兽！',
    nodes: {
      ...bossScene('我这位子，有大炮！'),
      cannon: pic('cannon', 55, -235, 150, { scaleX: -1 }),
    },
    hint: '大炮不认人，只认位子。',
    answer: '把小英雄拖到怪兽身上，两个换了位子，再点“发射”。',
    caption: '这就叫换位思考。',
    solve(f, n) {
      f.drag(n.hero, n.boss)
      f.wait(0.3)
      f.tap(n.shootBtn)
    },
    fail: (f, n) => f.tap(n.boss),
  },
  (l, n) => {
    const { hero, boss } = n
    const goTo = (node: Node, other: Node) => {
      const { x, y } = l.home(other)
      node.run(par(moveTo(x, y, 0.2), turnBy(-360, 0.2)))
      node.scaleX *= -1
    }
    l.prepare(n)
    minds(l, boss, '不疼不痒！')
    l.tapFree(hero)
    l.tap(n.cannon, () => l.isBig && l.shoot())
    wantsTap(l, n.cannon)
    l.drag([hero, boss], {
      gate: () => !l.isBig,
      drop({ tapped, touch }) {
        const mine = touch.target
        if (tapped) l.playWrongAction(l.root, l.root.fromWorld(touch))
        if (Math.hypot(hero.x - boss.x, hero.y - boss.y) >= REACH) return l.goHome(mine)
        l.isBig = true
        wordsOf(n.taunt).text = '咦，我的大炮呢？'
        l.sound('swish')
        goTo(hero, boss)
        goTo(boss, hero)
      },
    })
  },
)
