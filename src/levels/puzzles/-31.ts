import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-31, {
  title: '搜索，找到受伤处。',
  who: 'xiaoming',
  look: { pose: 'cry', face: 'cry' },
  wound: ['broken-heart', 26, -135, 84],
  scene: {
    back: place('school-gate'),
    watcher: person('nurse', { pose: 'think' }, -255, -125, 250, { frames: [{ pose: 'pray', face: 'sad' }] }),
    says: bubble('哪儿都不疼', 215, 190, { tail: -1 }),
  },
  hint: '身上没有伤，情书被退回来了。',
  answer: '把透视镜拖到他的胸口，松手。',
  caption: '护士：这个我这儿没有药。',
})
