import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1484, {
  title: '使两球相撞！',
  balls: [
    ['snowball', -70, 125, 80],
    ['snowball', 70, 125, 80],
  ],
  becomes: 'snowman',
  platforms: [
    [-60, -25, 110, 30, -4],
    [60, -25, 110, 30, 4],
  ],
  line: points('-330,-150 -290,-290 0,-370 290,-290 330,-150'),
  scene: {
    ground: place('winter'),
    friend: person('kid', { pose: 'stand', wear: 'scarf' }, 250, -90, 160, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('打雪仗！', 250, 40, { tail: 0, size: 28, wrong: '没打着！' }),
  },
  hint: '它们会从屋顶两边滚下去，在下面接住它们。',
  answer: '在屋顶下面画一个大碗，从最左边一直画到最右边。',
  caption: '滚着滚着，就滚出了个人样。',
})
