import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1482, {
  title: '使两球相撞！',
  balls: [
    ['smiling-face-with-heart-eyes', -180, 40, 100],
    ['face-blowing-a-kiss', 180, 40, 100],
  ],
  becomes: 'two-hearts',
  guide: points('120,-110 180,-60 180,60 120,110'),
  line: points('-300,-80 -180,-190 0,-250 180,-190 300,-80'),
  scene: {
    ground: place('meadow'),
    friend: person('granny', { pose: 'think' }, 265, -350, 170, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    says: bubble('谁来牵根线？', 50, -385, { tail: 'right', size: 30, wrong: '缘分还没到！' }),
  },
  hint: '两个小球都想滚到中间去，缺一条路。',
  answer: '从左边的球下面画到右边的球下面，画成一个大碗。',
  caption: '有缘千里来相撞。',
})
