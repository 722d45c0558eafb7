import { bubble, person, place, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1533, {
  title: '拼写正确的汉字！',
  character: '种',
  scene: {
    back: place('field'),
    friend: person('guoguo', { pose: 'hold', hold: 'seedling' }, -254, -35, 205, {
      frames: [{ face: 'laugh', hold: 'ear-of-corn' }],
    }),
    '#corn': standing('ear-of-corn', 262, -137, 150),
    says: bubble('＿什么？', -256, 135, { tail: 0, size: 28, wrong: '白忙了！' }),
  },
  hint: '禾苗要长在正中间。',
  answer: '把“禾”放左边，“中”放右边，再点“写好了”。',
  caption: '种瓜得瓜，种作业得作业。',
})
