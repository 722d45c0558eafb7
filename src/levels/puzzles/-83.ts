import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-83, {
  title: '找出她藏的东西！',
  who: 'xueer',
  look: { pose: 'shrug', face: 'smile' },
  weapons: [
    ['dough-stick', 0, -150, 205],
    ['tomato', -80, -62, 80],
    ['egg', 2, 60, 72],
  ],
  glasses: 2,
  scene: {
    back: place('canteen'),
    watcher: person('pangpang', { pose: 'hips', face: 'angry' }, -255, -125, 250, { frames: [{ face: 'stars' }] }),
    says: bubble('我吃饱了！', 215, 190, { tail: -1 }),
  },
  hint: '最长的那根，早上刚炸好。',
  answer: '先把两面透视镜上下拼在身前，找到油条；再对准西红柿和鸡蛋。',
  caption: '弹药全部没收，统统下锅。',
})
