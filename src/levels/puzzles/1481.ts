import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1481, {
  title: '保护火柴人！',
  figure: [0, -180, 130],
  stones: [
    ['pool-8-ball', -250, 110, 85],
    ['pool-8-ball', 0, 140, 85],
    ['pool-8-ball', 180, 110, 85],
  ],
  platforms: [
    [0, -200, 240, 36],
    [-240, -20, 200, 30, 24],
    [230, -20, 200, 30, -24],
  ],
  time: 7,
  markAt: [200, -160],
  line: points('-95,-178 -95,-20 95,-20 95,-178'),
  scene: { ground: place('gym') },
  wrong: '谁开的球？',
  hint: '三个方向都有球，留一个缺口都不行。',
  answer: '从火柴人左脚边画起，绕过头顶画到右脚边，把他整个罩住。',
  caption: '黑八进洞，火柴人进屋。',
})
