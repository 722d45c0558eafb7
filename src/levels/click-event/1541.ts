import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1541, {
  title: '拼写正确的汉字！',
  character: '昨',
  scene: {
    back: place('bedroom-night'),
    friend: person('anan', { pose: 'think' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }], z: 1 }),
    '#calendar': pic('calendar', 262, 0, 140),
    says: bubble('＿天……', -256, 135, { tail: 0, size: 28, wrong: '我失忆了' }),
  },
  hint: '今天的前面，是哪一天？',
  answer: '把“日”放左边，“乍”放右边，再点“写好了”。',
  caption: '昨天的作业，今天的眼泪。',
})
