import { bubble, drawing, person, pic, place, points } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1522, {
  title: '看图拼出它的名字！',
  word: '望远镜',
  spare: '近看眼忘放大境',
  picture: { telescope: pic('telescope', 140, -10, 205) },
  scene: {
    back: place('night'),
    // Bare sky in place of the moon, over which the question would lie; it shines farther left.
    '#sky': drawing(
      [
        { box: [145, 219, 167, 130], fill: '#46538f' },
        { outline: points('145,264 187,260 229,254 271,247 312,239 312,192 145,192'), fill: '#5563a2' },
      ],
      0,
      0,
      [0, 0],
    ),
    '#moon': pic('crescent-moon', -285, 278, 84),
    friend: person('anan', { pose: 'point' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('那是作业？', -65, 165, { tail: -1, wrong: '没对准！' }),
  },
  hint: '看远处用它，三个字里带一个“远”。',
  answer: '依次点“望”“远”“镜”。',
  caption: '连月亮上的坑都看得见，就是看不见黑板。',
})
