import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1537, {
  title: '拼写正确的汉字！',
  character: '请',
  scene: {
    back: place('restaurant'),
    friend: person('waiter', { pose: 'bow' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#door': pic('door', 271, 4, 262),
    says: bubble('＿进！', -256, 135, { tail: 0, wrong: '关门了' }),
  },
  hint: '客气的时候，说出一个“青”。',
  answer: '把言字旁放左边，“青”放右边，再点“写好了”。',
  caption: '有话好好说，有饭好好请。',
})
