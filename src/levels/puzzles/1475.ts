import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1475, {
  title: '保护火柴人！',
  figure: [170, -330, 150],
  stones: [
    ['snowball', -260, 100, 80],
    ['snowball', -180, 100, 95],
  ],
  platforms: [
    [0, -350, 680, 40],
    [-200, -130, 330, 34, 25],
  ],
  time: 7,
  markAt: [170, -90],
  line: points('60,-330 60,-120'),
  scene: { ground: place('winter') },
  wrong: '透心凉！',
  hint: '雪球会顺着坡滚过来，用什么拦？',
  answer: '在火柴人左边，从地面往上画一道高高的竖线。',
  caption: '打雪仗第一条：先找一堵墙。',
})
