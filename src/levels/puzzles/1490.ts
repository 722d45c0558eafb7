import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1490, {
  title: '使两球相撞！',
  balls: [
    ['yarn', -240, 60, 100],
    ['cat-face', 90, -60, 110],
  ],
  becomes: 'smiling-cat-with-heart-eyes',
  banned: [[90, -220, 220, 110]],
  line: points('-335,-60 -270,-220 -100,-370 100,-390 240,-300'),
  scene: {
    ground: place('living-room'),
    friend: person('granny', { pose: 'sit' }, 240, -78, 170, { frames: [{ face: 'laugh', hold: 'yarn' }] }),
    says: bubble('我的毛线！', 258, 50, { size: 26, wrong: '我不织了！' }),
  },
  hint: '红框里不能画，可是下面还有地方。',
  answer: '从毛线球左下方画起，从红框下面绕到右边，画成一个大碗。',
  caption: '猫说是它抓到了球，球说是它抓到了猫。',
})
