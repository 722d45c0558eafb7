import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-48, {
  title: '找出她藏的东西！',
  who: 'xiaohong',
  look: { pose: 'listen', face: 'laugh' },
  weapons: [
    ['glow-stick', 0, -150, 200],
    ['megaphone', -80, -62, 88],
    ['whistle', 4, 60, 80],
  ],
  glasses: 2,
  scene: {
    back: place('stage'),
    watcher: person('anan', { pose: 'point' }, -255, -125, 250, { frames: [{ face: 'shock' }] }),
    says: bubble('我来听歌的', 215, 190, { tail: -1 }),
  },
  hint: '最长的那根会发光，一面镜子照不全。',
  answer: '先把两面透视镜上下拼在身前，找到荧光棒；再对准喇叭和头顶的哨子。',
  caption: '台上唱一句，她一个人能喊三句。',
})
