import { box, bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1525, {
  title: '拼写正确的汉字！',
  character: '听',
  scene: {
    back: place('classroom'),
    friend: person('xiaomai', { pose: 'listen' }, -254, -35, 205, { frames: [{ pose: 'lift', face: 'laugh' }] }),
    '#poster': box(262, 5, 140, 160, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 5, round: 14 }),
    '#ear': pic('ear', 262, 5, 125),
    says: bubble('嘘！', -256, 135, { tail: 0, size: 28, width: 160, wrong: '谁在笑？' }),
  },
  hint: '奇怪，它用的是嘴巴，不是耳朵。',
  answer: '把“口”放左边，“斤”放右边，再点“写好了”。',
  caption: '听课要用耳朵，“听”字偏偏长了张嘴。',
})
