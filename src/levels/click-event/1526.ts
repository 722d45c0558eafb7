import { bubble, person, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1526, {
  title: '拼写正确的汉字！',
  character: '认',
  scene: {
    back: place('street'),
    friend: person('lele', { pose: 'wave' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#stranger': person('xiaomei', { pose: 'stand' }, 262, -35, 205, { frames: [{ face: 'laugh' }] }),
    says: bubble('你是谁？', -256, 135, { tail: 0, size: 28, wrong: '我是谁？' }),
  },
  hint: '一个会说话的人，你见过吗？',
  answer: '把言字旁放左边，“人”放右边，再点“写好了”。',
  caption: '开口说了话，就认识了。',
})
