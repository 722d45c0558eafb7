import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-32, {
  title: '找出她藏的东西！',
  who: 'granny',
  look: { pose: 'hips', face: 'angry' },
  weapons: [
    ['feather-duster', 8, -150, 205],
    ['thong-sandal', -78, -60, 84],
    ['rolling-pin', 0, 92, 100],
  ],
  glasses: 2,
  scene: {
    back: place('living-room'),
    watcher: person('xiaoming', { pose: 'hide' }, -255, -135, 230, { frames: [{ pose: 'pray', face: 'happy' }] }),
    says: bubble('我不打你！', 215, 190, { tail: -1 }),
  },
  hint: '有一件比一面镜子还长，两面拼起来看。',
  answer: '先把两面透视镜上下拼在她背后，找到鸡毛掸；再对准拖鞋和擀面杖。',
  caption: '奶奶三大法宝，一件没用，小明已经认错。',
})
