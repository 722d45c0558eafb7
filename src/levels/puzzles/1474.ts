import { bubble, place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1474, {
  title: '保护火柴人！',
  figure: [0, -330, 150],
  stones: [
    ['stone', -130, 120, 90],
    ['stone', 0, 150, 110],
    ['stone', 130, 110, 90],
  ],
  platforms: [[0, -350, 560, 40]],
  banned: [[0, -75, 560, 60]],
  falls: true,
  markAt: [185, -250],
  time: 6,
  line: points('-110,-320 -105,-200 0,-155 105,-200 110,-320'),
  guide: points('0,130 220,0 0,-130'),
  scene: {
    ground: place('mountain'),
    '#forecast': bubble('预报说晴天', -240, -190, { by: 'protectedObj', tail: 'right', size: 28, wrong: '预报骗人！' }),
  },
  hint: '下石头雨了，没有伞怎么办？',
  answer: '从火柴人左脚边起，绕过头顶画到右脚边，给他画个拱形的小屋。',
  caption: '火柴人最怕两样东西：石头和火柴盒。',
})
