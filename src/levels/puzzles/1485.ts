import { bubble, pic, picture, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1485, {
  title: '使两球相撞！',
  balls: [
    ['sun-with-face', -230, 70, 110],
    ['full-moon-face', 210, -60, 100],
  ],
  becomes: 'new-moon-face',
  banned: [[0, 40, 130, 260]],
  line: points('-330,-60 -220,-240 0,-330 200,-260 330,-140'),
  scene: {
    ground: place('sky'),
    friend: pic('dog', 250, -355, 150, { frames: [picture('dog', 150)] }),
    says: bubble('日食几点开饭？', 30, -385, { by: 'friend', tail: 'right', size: 30, wrong: '汪！饿扁啦！' }),
  },
  hint: '一个上白班，一个上夜班，让它们碰个面。',
  answer: '从太阳下面画到月亮下面，画成一个大碗。',
  caption: '日食就是：两个同事撞了个满怀。',
})
