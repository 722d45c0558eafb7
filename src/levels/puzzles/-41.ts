import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-41, {
  title: '搜索，找到受伤处。',
  who: 'doudou',
  look: { pose: 'shrug', face: 'dizzy' },
  wound: ['brain', 0, 75, 100],
  scene: {
    back: place('classroom'),
    watcher: person('lin', { pose: 'hold', hold: 'test-sheet-full' }, -255, -125, 250, { frames: [{ face: 'worried' }] }),
    says: bubble('我没摔跤啊', 215, 190, { tail: -1 }),
  },
  hint: '刚做完一百道题，哪里最累？',
  answer: '把透视镜拖到他的脑袋上，松手。',
  caption: '脑细胞申请带薪休假。',
})
