import { bubble, person, pic, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-37, {
  title: '搜索，找到受伤处。',
  who: 'tiedan',
  look: { pose: 'kick', face: 'pain', clothes: 'football' },
  wound: ['bone', 84, -212, 80],
  scene: {
    back: place('football-field'),
    '#stone': pic('stone', 195, -322, 100),
    watcher: person('coach', { pose: 'point', face: 'worried' }, -255, -125, 250, { frames: [{ pose: 'hips', face: 'shock' }] }),
    says: bubble('这球真硬！', 215, 190, { tail: -1 }),
  },
  admits: '那是石头！',
  hint: '刚才那一脚，球没动。',
  answer: '把透视镜拖到他踢球的那条腿上，松手。',
  caption: '那块石头，长得确实有点像球。',
})
