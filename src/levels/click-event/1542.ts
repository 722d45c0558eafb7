import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1542, {
  title: '拼写正确的汉字！',
  character: '江',
  scene: {
    back: place('river'),
    friend: person('fisherman', { pose: 'hold', hold: 'fishing-pole' }, -254, -35, 205, {
      frames: [{ face: 'laugh' }],
    }),
    '#fish': pic('fish', 262, 0, 140),
    says: bubble('长＿的鱼', -256, 135, { tail: 0, size: 28, wrong: '没上钩！' }),
  },
  hint: '三点水，做工程。',
  answer: '把三点水放左边，“工”放右边，再点“写好了”。',
  caption: '江水每天上班，从不堵车。',
})
