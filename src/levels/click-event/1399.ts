import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1399, {
  title: '语文试卷：拼写正确的汉字',
  character: '忘',
  scene: {
    back: place('paper'),
    friend: person('xiaoming', { pose: 'think' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }], z: 1 }),
    '#brain': pic('brain', 262, 0, 130),
    says: bubble('是啥来着', -256, 135, { tail: 0, size: 28, wrong: '脑子空了' }),
  },
  hint: '心里的东西，丢了……是哪个字？',
  answer: '把“亡”放上面，“心”放下面，再点“写好了”。',
  caption: '这个字我会写，刚才还记得。',
})
