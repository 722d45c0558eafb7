import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1535, {
  title: '拼写正确的汉字！',
  character: '音',
  scene: {
    back: place('stage'),
    friend: person('singer', { pose: 'sing' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#notes': pic('musical-notes', 262, 0, 140),
    says: bubble('啦啦啦', -256, 135, { tail: 0, wrong: '麦没开' }),
  },
  hint: '站在太阳上面唱歌。',
  answer: '把“立”放上面，“日”放下面，再点“写好了”。',
  caption: '站得高，跑调也传得远。',
})
