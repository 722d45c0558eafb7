import { bubble, person, place, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1524, {
  title: '拼写正确的汉字！',
  character: '叫',
  guided: true,
  scene: {
    back: place('farm'),
    friend: person('kid', { pose: 'listen' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#rooster': standing('rooster', 262, -137, 150),
    says: bubble('喔喔喔', 256, 85, { tail: 0, wrong: '破音了' }),
  },
  hint: '用嘴巴才能做的事。',
  answer: '把“口”放左边，另一半放右边，再点“写好了”。',
  caption: '公鸡叫了三遍，小明还在床上。',
})
