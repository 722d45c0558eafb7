import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1476, {
  title: '保护火柴人！',
  figure: [0, -330, 150],
  stones: [
    ['coconut', -90, 110, 80],
    ['coconut', 10, 150, 80],
    ['coconut', 100, 100, 80],
  ],
  platforms: [[0, -350, 600, 40]],
  banned: [[0, -35, 420, 140]],
  time: 6,
  line: points('-190,-160 0,-145 190,-160'),
  scene: { ground: place('beach') },
  wrong: '满头椰汁！',
  hint: '红框里不能画，头顶和红框之间还有一点缝。',
  answer: '在红框下面、火柴人头顶上，画一条长横线。',
  caption: '在椰子树下睡午觉，胆子要够大。',
})
