import { bubble, person, place, shelf, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1530, {
  title: '拼写正确的汉字！',
  character: '话',
  scene: {
    back: place('classroom'),
    friend: person('xiaohong', { pose: 'call' }, -252, -47, 180, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#shelf': shelf(262, -50, 150),
    '#phone': standing('telephone', 262, -50, 130),
    says: bubble('喂喂喂', -256, 111, { tail: 0, wrong: '打错了' }),
  },
  hint: '说它的时候，舌头最忙。',
  answer: '把言字旁放左边，“舌”放右边，再点“写好了”。',
  caption: '舌头的工作：吃饭、说话、顶嘴。',
})
