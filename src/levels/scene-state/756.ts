import { windyHair } from '../kit/puzzles/windyHair.ts'

export default windyHair(756, {
  title: '美人鱼有几根头发？',
  wrong: '刚做的发型！',
  hairs: 5,
  hint: '头发太多数不清？先吹吹风。',
  answer: '按红色按钮打开风扇，假发飞走后剩五根：按到5，再点“确定”。',
  caption: '发量是假的，快乐是真的。',
})
