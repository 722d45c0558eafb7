import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(782, {
  title: '国王丢了什么？\n一笔画出来！',
  path: points('-39,-48 -39,102 33,12 105,132 177,12 249,102 249,-48 -39,-48 -39,-138 249,-138 249,-48'),
  scene: { back: place('palace') },
  before: {
    '#waiting': person('king', { pose: 'think', face: 'sad', wear: ['nothing', 'whiteBeard'] }, -211, -255, 280),
    '#wish': bubble('头上凉凉的', -225, -35, { tail: 0, wrong: '朕要感冒了' }),
  },
  after: {
    '#drawn': pic('crown', 105, 0, 300),
    '#happy': person('king', { pose: 'cheer', face: 'laugh' }, -211, -255, 280),
  },
  sound: 'sparkle',
  hint: '从帽圈上沿的一头下笔。',
  answer: '从帽圈上沿的左端下笔，画完尖角，横着回来，再画底边。',
  caption: '王冠找到了，头发还没有。',
})
