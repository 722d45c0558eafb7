import { bubble, person, place, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1532, {
  title: '拼写正确的汉字！',
  character: '村',
  scene: {
    back: place('field'),
    friend: person('grandpa', { pose: 'wave' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#house': standing('house-with-garden', 262, -137, 160),
    says: bubble('回来啦', -256, 135, { tail: 0, wrong: '认错人了' }),
  },
  hint: '一棵树，一寸地，住着好多人。',
  answer: '把“木”放左边，“寸”放右边，再点“写好了”。',
  caption: '村口的大树，什么新闻都知道。',
})
