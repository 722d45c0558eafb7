import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1480, {
  title: '保护火柴人！',
  figure: [0, -330, 150],
  stones: [
    ['stone', -160, 110, 85],
    ['stone', 0, 150, 85],
    ['stone', 160, 110, 85],
  ],
  platforms: [[0, -350, 660, 40]],
  banned: [[0, -60, 660, 60]],
  falls: true,
  time: 6,
  markAt: [205, -235],
  guide: points('0,130 240,0 0,-130'),
  line: points('-120,-325 -115,-190 0,-140 115,-190 120,-325'),
  scene: { ground: place('stone-age') },
  wrong: '恐龙救我！',
  hint: '线自己也会掉下来，要让它站得稳。',
  answer: '从火柴人左脚边画起，绕过头顶画到右脚边，画成拱门。',
  caption: '恐龙没有学会画画，所以……',
})
