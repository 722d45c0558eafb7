import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1473, {
  title: '保护火柴人！',
  figure: [0, -340, 140],
  stones: [
    ['stone', -240, 60, 95],
    ['stone', 240, 20, 95],
  ],
  platforms: [
    [-210, -260, 300, 34, 28],
    [210, -260, 300, 34, -28],
    [0, -360, 260, 34],
  ],
  time: 7,
  markAt: [0, -95],
  line: points('-75,-335 -75,-170 75,-170 75,-335'),
  scene: { ground: place('cliff') },
  wrong: '哪边来的？',
  hint: '石头从两边滚下来，一面墙可不够。',
  answer: '从火柴人左脚边画起，绕过头顶画到右脚边，把他整个罩住。',
  caption: '左右为难的时候，先给自己盖间房。',
})
