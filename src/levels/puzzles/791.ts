import { bubble, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(791, {
  title: '小猫在玩什么？\n一笔画出来！',
  path: points('-75,-114 -27,0 33,114 177,114 237,0 177,-114 33,-114 -27,0 237,0'),
  scene: { back: place('toy-room') },
  before: {
    '#cat': pic('kitten-pouting', -230, -280, 230),
    '#wish': bubble('喵……', -235, -110, { by: '#cat', width: 218, wrong: '喵！线断了' }),
  },
  after: {
    '#drawn': pic('yarn', 105, 0, 300, { scaleX: -1 }),
    '#cat': pic('kitten-glad', -230, -280, 230),
  },
  sound: 'cat',
  hint: '线头就是笔头。',
  answer: '从左下角的线头下笔，绕一圈回来，最后从中间穿过去。',
  caption: '奶奶：我的毛衣怎么少了一只袖子？',
})
