import { bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/compose.ts'

export default composing(1526, {
  title: '拼写正确的汉字',
  character: '笑',
  scene: {
    back: place('park'),
    friend: person('lele', { pose: 'cheer' }, -254, -35, 205, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    '#bamboo': pic('bamboo', 262, 0, 160),
    says: bubble('哈哈哈', -256, 135, { tail: 0 }),
  },
  hint: '头上顶着竹叶，弯了腰。',
  answer: '把竹字头放上面，“夭”放下面，再点“写好了”。',
  caption: '竹子笑弯了腰，就成了竹椅。',
})
