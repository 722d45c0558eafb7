import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1371, {
  title: '组成汉字！',
  character: '晴',
  scene: {
    back: place('meadow'),
    friend: person('yuanyuan', { pose: 'hips' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#sun': pic('sun-with-face', 268, 135, 140),
    says: bubble('天青青', -256, 120, { tail: 0, wrong: '晒晕啦？', width: 176, size: 32 }),
  },
  hint: '太阳旁边，天是青的。',
  answer: '把“日”放左边，“青”放右边，再点“写好了”。',
  caption: '太阳一出来，作业本都想出门。',
})
