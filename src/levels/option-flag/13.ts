import { bubble, person, place } from '../kit/index.ts'
import { fridge } from '../kit/puzzles/fridge.ts'

export default fridge(13, {
  title: '把大象放进冰箱。',
  guest: 'elephant',
  thanks: '真凉快！',
  scene: {
    kitchen: place('kitchen'),
    friend: person('xiaoming', { pose: 'think' }, -235, -175, 290, { frames: [{ pose: 'raise', face: 'surprised' }] }),
    says: bubble('塞得下吗？', -215, 35),
  },
  hint: '一共分三步，第一步是什么？',
  answer: '点冰箱把门打开，把大象拖进去，再点冰箱门关上。',
  caption: '第四步：给它留盏灯。',
})
