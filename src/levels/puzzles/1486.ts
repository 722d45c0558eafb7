import { bubble, pic, picture, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1486, {
  title: '使两球相撞！',
  balls: [
    ['stone', -200, 60, 100],
    ['egg', 200, -113, 100],
  ],
  becomes: 'hatching-chick-brown',
  platforms: [[200, -180, 180, 34]],
  line: points('-320,-20 105,-160'),
  scene: {
    ground: place('forest'),
    friend: pic('rooster-mother', -230, -325, 200, { frames: [picture('rooster-mother', 200)] }),
    says: bubble('蛋里好挤吧？', 30, -320, { by: 'friend', tail: 'left', wrong: '娃还赖床呢！' }),
  },
  hint: '石头要往哪边滚，才碰得到蛋？',
  answer: '从石头的左下方，斜着往右画到蛋的架子边。',
  caption: '鸡蛋碰石头，碰出一个新生命。',
})
