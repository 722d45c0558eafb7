import { bubble, person, place, shelf, standing } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1536, {
  title: '拼写正确的汉字！',
  character: '语',
  scene: {
    back: place('classroom'),
    friend: person('lin', { pose: 'point' }, -256, -43, 188, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#shelf': shelf(262, -60, 150),
    '#book': standing('textbook-chinese', 262, -60, 140),
    says: bubble('我来说！', -256, 135, { tail: 0, size: 28, wrong: '舌头打结' }),
  },
  hint: '我说的话，叫作……',
  answer: '把言字旁放左边，“吾”放右边，再点“写好了”。',
  caption: '语文老师：重要的事情说三节课。',
})
