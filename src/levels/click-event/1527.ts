import { bubble, person, place, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1527, {
  title: '拼写正确的汉字！',
  character: '苗',
  scene: {
    back: place('farm'),
    friend: person('farmer', { pose: 'hips' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#sprout': standing('seedling', 262, -137, 140),
    says: bubble('发芽啦', -256, 135, { tail: 0, wrong: '长歪了' }),
  },
  hint: '田里长出了小草。',
  answer: '把草字头放上面，“田”放下面，再点“写好了”。',
  caption: '别拔它，它自己会长。',
})
