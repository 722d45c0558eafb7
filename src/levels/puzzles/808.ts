import { area, box, bubble, moveTo, par, pic, place, points, scaleTo, seq, wait } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(808, {
  title: '老鹰来了，\n一笔给乌龟画个壳！',
  path: points('3,60 -51,-72 105,-72 261,-72 207,60 105,-72 3,60 105,132 207,60'),
  scene: {
    back: place('beach'),
    '#eagle': pic('eagle', -240, 30, 190),
    '#turtle': pic('tortoise-bare', -225, -330, 170),
    sheet: area(105, 0, 440, 400),
  },
  before: {
    // The paper goes with the drawing: left behind, it would hide the beach.
    '#paper': box(105, 0, 440, 400, { fill: '#fffdf5', line: '#efcfa6', round: 20 }),
    '#begs': bubble('它看见我了！', -228, -235, { by: '#turtle', size: 28, wrong: '我不是外卖！' }),
  },
  after: {
    '#drawn': pic('tortoise-shell', 105, -10, 300),
    '#puzzled': pic('red-question-mark', -295, 115, 60, { scale: 0 }),
    '#safe': bubble('它看不见我！', -228, -208, { by: '#turtle', size: 28, scale: 0 }),
  },
  sound: 'surprise',
  moves: {
    '#drawn': par(moveTo(-238, -318, 0.3), scaleTo(0.42, 0.3)),
    '#safe': seq(wait(0.3), scaleTo(1, 0.2)),
    '#puzzled': seq(wait(0.3), scaleTo(1, 0.2)),
  },
  hint: '从龟壳肩膀上的一个角下笔。',
  answer: '从左肩的角下笔，绕到底边、右肩，画中间的花纹，最后画壳顶。',
  caption: '有房一族，走到哪儿住到哪儿。',
})
