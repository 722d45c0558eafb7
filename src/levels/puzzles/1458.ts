import { box, bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1458, {
  title: '看图拼出英文单词！',
  word: 'moon',
  picture: { moon: pic('crescent-moon', 140, -10, 190) },
  scene: {
    back: place('space'),
    // Bare sky in place of the planets, over which the question would lie.
    '#sky': [-230, 230].map(x => box(x, 280, 242, 132, { fill: '#475092' })),
    friend: person('yuanyuan', { pose: 'point' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('是香蕉吗？', -65, 165, { tail: -1, wrong: '剥不开皮！' }),
  },
  hint: '不能吃，中秋节大家都抬头看它。',
  answer: '依次点字母 m、o、o、n。',
  caption: '香蕉没有它圆，月饼没有它大。',
})
