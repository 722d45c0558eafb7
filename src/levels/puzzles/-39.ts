import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-39, {
  title: '搜索，找到受伤处。',
  who: 'knight',
  look: { pose: 'hips', face: 'pain' },
  wound: ['mosquito', 30, -130, 80],
  scene: {
    back: place('castle'),
    watcher: person('princess', { pose: 'point', face: 'worried' }, -255, -130, 240, {
      frames: [{ pose: 'hips', face: 'laugh' }],
    }),
    says: bubble('盔甲里\n有……', 250, 180, { tail: -1 }),
  },
  admits: '有蚊子！',
  hint: '刀枪不入，可是有东西会飞进去。',
  answer: '把透视镜拖到他的胸前，松手。',
  caption: '恶龙没打过他，蚊子赢了。',
})
