import { bubble, person, place, standing, table } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1539, {
  title: '拼写正确的汉字！',
  character: '品',
  scene: {
    back: place('dining-room'),
    friend: person('granny', { pose: 'hold', hold: 'hot-beverage' }, -254, -35, 205, {
      frames: [{ face: 'laugh' }],
    }),
    '#table': table(265, -66, 130, 64),
    '#tea': standing('teapot', 265, -66, 130),
    says: bubble('好茶！', -256, 135, { tail: 0, wrong: '烫嘴！' }),
  },
  hint: '喝一大口叫灌，分三小口叫……',
  answer: '一个“口”放上面，另外两个并排放在下面，再点“写好了”。',
  caption: '三张嘴抢一杯茶，这叫抢，不叫品。',
})
