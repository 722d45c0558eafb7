import { distance, level, moveBy, par, scaleTo, type Touch, wantsTwo, wordsOf } from '../kit/index.ts'
import { BossFight, bossScene } from '../kit/puzzles/bossFight.ts'

export default level(
  355,
  BossFight,
  {
    title: '打败大怪兽！',
    nodes: bossScene('就凭你这小不点？', 'hips'),
    hint: '嫌你小？照片太小的时候你会怎么做？',
    answer: '两根手指按住小英雄往两边拉，把他放大，再点“发射”。',
    caption: '格局打开，人也打开。',
    solve(f, n) {
      f.pinch(n.hero, 60, 200)
      f.wait(0.6)
      f.tap(n.shootBtn)
    },
    fail: 'none',
  },
  (l, n) => {
    const { hero } = n
    l.prepare(n)
    let began = 0
    l.root.on('start', () => (began = 0), 'capture')
    const spread = ({ all }: Touch) => {
      // Only the last two fingers count: an earlier one merely holds the phone.
      const [a, b] = all.slice(-2)
      if (!a || !b) return
      const apart = distance(a, b)
      began ||= apart
      if (apart < Math.max(100, 1.3 * began)) return
      // As with a photo, the two fingers may also come down on both sides of the hero.
      if (hero.contains(a) || hero.contains(b) || hero.contains({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })) grow()
    }
    l.root.on('move', spread, 'capture')
    wantsTwo(l, hero)
    l.createResult(grow, 'spread')

    function grow() {
      if (l.isEnd || l.isBig) return
      l.isBig = true
      l.sound('level_up')
      wordsOf(n.taunt).text = '你吃了什么？'
      hero.run(par(scaleTo(2, 0.5), moveBy(25, hero.height / 2, 0.5)))
    }
  },
)
