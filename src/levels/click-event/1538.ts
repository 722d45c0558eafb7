import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1538, {
  title: '拼写正确的汉字！',
  character: '记',
  scene: {
    back: place('classroom'),
    friend: person('meizi', { pose: 'write' }, -257, -50, 175, { frames: [{ pose: 'rejoice' }] }),
    '#pad': pic('spiral-notepad', 262, 0, 140),
    says: bubble('＿下来', -256, 100, { tail: 0, wrong: '没墨水' }),
  },
  hint: '自己说的话，别忘了。',
  answer: '把言字旁放左边，“己”放右边，再点“写好了”。',
  caption: '好记性不如烂笔头，烂笔头不如手机拍照。',
})
