import { bubble, person, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1529, {
  title: '拼写正确的汉字！',
  character: '针',
  scene: {
    back: place('hospital'),
    friend: person('kid', { pose: 'hide', face: 'surprised' }, -254, -35, 205, { frames: [{ pose: 'cry', face: 'cry' }] }),
    '#nurse': person('nurse', { pose: 'hold', hold: 'syringe' }, 262, -35, 205),
    says: bubble('不要打！', -256, 135, { tail: 0, size: 28, wrong: '还要打？' }),
  },
  hint: '金属做的，十分尖。',
  answer: '把金字旁放左边，“十”放右边，再点“写好了”。',
  caption: '字都会写了，还怕打针？怕。',
})
