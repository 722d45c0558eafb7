import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1479, {
  title: '保护火柴人！',
  figure: [245, -330, 150],
  stones: [['watermelon', -240, 90, 120]],
  platforms: [
    [0, -350, 680, 40],
    [-170, -60, 300, 34, 22],
  ],
  banned: [[50, -200, 110, 280]],
  time: 7,
  markAt: [-180, -230],
  line: points('150,-330 150,-120'),
  scene: { ground: place('farm') },
  wrong: '这瓜真硬！',
  hint: '红框和火柴人之间，还有一点点地方。',
  answer: '在红框和火柴人之间，从地面往上画一道高高的竖线。',
  caption: '瓜熟蒂落，落完还会滚。',
})
