import { windyHair } from '../kit/puzzles/windyHair.ts'

export default windyHair(759, {
  title: '美人鱼到底\n有几根头发？',
  wrong: '别盯着我头顶！',
  hairs: 1,
  strong: true,
  hint: '还剩一根？风再大一点试试。',
  answer: '先按红色按钮，再按绿色按钮，最后一根也飞走了：直接点“确定”。',
  caption: '最后一根，也有诗和远方。',
})
