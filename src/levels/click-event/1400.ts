import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1400, {
  title: '语文试卷：拼写正确的汉字',
  character: '森',
  scene: {
    back: place('paper'),
    friend: person('hunter', { pose: 'point' }, -254, -35, 205, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    '#tree': pic('evergreen-tree', 262, 0, 150),
    says: bubble('好多树', -256, 135, { tail: 0, wrong: '撞树了' }),
  },
  hint: '一棵是木，两棵是林，三棵呢？',
  answer: '一个“木”放上面，另外两个并排放在下面，再点“写好了”。',
  caption: '三棵树就敢叫森林，六棵树得叫什么？',
})
