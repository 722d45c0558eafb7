import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1472, {
  title: '保护火柴人！',
  figure: [105, -330, 150],
  stones: [['stone', -265, 150, 110]],
  platforms: [
    [0, -350, 560, 40],
    [-225, 30, 230, 30, 24],
  ],
  time: 5,
  line: points('-10,-120 220,-120'),
  scene: { ground: place('mountain') },
  wrong: '砸成火柴了！',
  hint: '头上差一块板。',
  answer: '在火柴人头顶上方，画一条长长的横线。',
  caption: '头顶有片瓦，心里就不慌。',
})
