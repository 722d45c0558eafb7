import { bubble, drawing, person, pic, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1426, {
  usual: '拔',
  odd: '拨',
  columns: 6,
  rows: 4,
  at: 19,
  middle: [0, -50],
  scene: {
    back: place('field'),
    friend: person('granny', { pose: 'pull' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    radish: pic('white-radish', 278, -412, 92),
    '#soil': drawing([{ oval: [0, 0, 40, 18], fill: '#a9764a' }], 278, -438, [0, 0]),
    says: bubble('拔不动！', 0, -365, { tail: 'right', wrong: '腰闪了！' }),
  },
  hint: '拔萝卜，不是拨萝卜。',
  answer: '第四行第二个是“拨”，点它。',
  caption: '萝卜：你拨我，我就当按摩。',
})
