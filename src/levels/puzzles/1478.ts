import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1478, {
  title: '保护火柴人！',
  figure: [-190, -150, 140],
  stones: [
    ['soccer-ball', -190, 120, 90],
    ['basketball', 60, 60, 90],
  ],
  platforms: [
    [-190, -170, 240, 36],
    [108, -126, 340, 34, -14],
  ],
  time: 7,
  markAt: [-190, -270],
  line: points('-290,-155 -280,10 -100,10 -85,-155'),
  scene: { ground: place('playground') },
  wrong: '我不是球门！',
  hint: '一个从头上来，一个从右边滚过来。',
  answer: '从火柴人左脚边画起，绕过头顶画到右脚边，把他罩住。',
  caption: '体育课最难的项目：站着不动。',
})
