import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1534, {
  title: '拼写正确的汉字！',
  character: '思',
  scene: {
    back: place('library'),
    friend: person('doudou', { pose: 'think' }, -254, -35, 205, { frames: [{ pose: 'hips', face: 'laugh' }], z: 1 }),
    '#idea': pic('light-bulb', 262, 0, 130),
    says: bubble('让我想想', -256, 135, { tail: 0, size: 28, wrong: '越想越乱' }),
  },
  hint: '心上有一块田。',
  answer: '把“田”放上面，“心”放下面，再点“写好了”。',
  caption: '三思而后行，四思就下课了。',
})
