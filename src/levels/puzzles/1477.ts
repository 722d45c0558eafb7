import { place, points } from '../kit/index.ts'
import { protect } from '../kit/puzzles/protect.ts'

export default protect(1477, {
  title: '保护火柴人！',
  figure: [-210, -330, 160],
  cannon: [235, -265, 190],
  platforms: [[0, -350, 660, 40]],
  banned: [[150, -230, 130, 200]],
  markAt: [-210, -70],
  line: points('-60,-330 -60,-60'),
  scene: { ground: place('castle') },
  wrong: '我没惹它呀！',
  hint: '炮弹飞得快，也怕撞墙。',
  answer: '在火柴人和大炮之间，从地面往上画一道高高的竖线。',
  caption: '一笔成墙，大炮都看傻了。',
})
