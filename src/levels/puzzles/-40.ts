import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-40, {
  title: '搜索，找到受伤处。',
  who: 'pangpang',
  look: { pose: 'hold', hold: 'lollipop', face: 'pain' },
  wound: ['tooth', 0, -62, 72],
  scene: {
    back: place('hospital'),
    watcher: person('doctor', { pose: 'think' }, -255, -125, 250, { frames: [{ pose: 'hold', hold: 'toothbrush' }] }),
    says: bubble('我没吃糖！', 215, 190, { tail: -1 }),
  },
  hint: '他手里拿着凶器。',
  answer: '把透视镜拖到他的嘴巴上，松手。',
  caption: '牙：我不干了，糖你自己嚼。',
})
