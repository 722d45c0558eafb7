import { bubble, person, place, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1528, {
  title: '拼写正确的汉字！',
  character: '钱',
  scene: {
    back: place('shop'),
    friend: person('merchant', { pose: 'hips' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#money': standing('money-bag', 262, -8, 130),
    says: bubble('一文不少', -256, 120, { tail: 0, size: 28, wrong: '算错账了' }),
  },
  hint: '它从前是金属做的。',
  answer: '把金字旁放左边，“戋”放右边，再点“写好了”。',
  caption: '钱会写了，就差会挣了。',
})
