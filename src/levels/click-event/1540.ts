import { bubble, person, place, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1540, {
  title: '拼写正确的汉字！',
  character: '晶',
  scene: {
    back: place('cave'),
    friend: person('dwarf', { pose: 'hips', face: 'stars' }, -254, -52, 170, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#gem': standing('gem-stone', 262, -137, 140),
    says: bubble('亮＿＿', -256, 135, { tail: 0, wrong: '假货！' }),
  },
  hint: '三个太阳一起照，有多亮？',
  answer: '一个“日”放上面，另外两个并排放在下面，再点“写好了”。',
  caption: '三个太阳？后羿已经在路上了。',
})
