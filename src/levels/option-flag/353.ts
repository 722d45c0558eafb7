import { knocks, level, wordsOf } from '../kit/index.ts'
import { BossFight, bossScene } from '../kit/puzzles/bossFight.ts'

export default level(
  353,
  BossFight,
  {
    title: '打败大怪兽！',
    nodes: bossScene('有本事你戳我！'),
    hint: '光打它不怕，它自己说了怕什么。',
    answer: '别用“发射”，直接用手指戳怪兽五下。',
    caption: '一指禅，天下无敌。',
    solve(f, n) {
      for (let i = 0; i < 5 && n.boss.activeInTree; i++) f.tap(n.boss)
    },
    fail: 'none',
  },
  (l, n) => {
    l.prepare(n)
    knocks(l, n.boss, {
      times: 5,
      done: () => l.win(),
      each(count) {
        l.clickMusic()
        if (count === 2) wordsOf(n.taunt).text = '哎哟！别再戳！'
        n.boss.run(l.shake(1, { distance: 12, seconds: 0.1 }))
      },
    })
  },
)
