import { box, bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1531, {
  title: '拼写正确的汉字！',
  character: '时',
  scene: {
    back: place('bedroom'),
    // The curtains would look out between the question and the sheet.
    '#wall': box(0, 235, 360, 80, { fill: '#efe7fb' }),
    friend: person('tiedan', { pose: 'run', face: 'shock' }, -262, -45, 185, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#clock': pic('alarm-clock', 262, 0, 140),
    says: bubble('没＿间了！', -256, 135, { tail: 0, size: 25, wrong: '又迟到了！' }),
  },
  hint: '太阳走一寸，它就过去一点。',
  answer: '把“日”放左边，“寸”放右边，再点“写好了”。',
  caption: '一寸光阴一寸金，睡过头等于破产。',
})
