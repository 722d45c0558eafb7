import { box, bubble, moveBy, person, pic, place, points, repeat } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(765, {
  title: '一笔画出电视，\n帮爷爷看上球赛！',
  path: points('55,106 140,38 260,38 260,-122 20,-122 20,38 140,38 225,106'),
  markAt: [140, -330],
  scene: {
    room: place('living-room'),
    sheet: box(140, -2, 330, 300, { fill: '#fdeeda', line: '#efcfa6', round: 20 }),
    stand: pic('stool', 140, -212, 190),
  },
  before: {
    '#sad': person('grandpa', { pose: 'sit', face: 'sad' }, -200, -240, 300),
    '#waits': bubble('要开赛了！', -200, -82, { size: 30, wrong: '谁进球了？' }),
  },
  after: {
    '#tv': pic('television-on', 140, -12, 300),
    '#ball': pic('soccer-ball', 110, -32, 70),
    '#happy': person('grandpa', { pose: 'cheer' }, -200, -240, 300),
    '#shouts': bubble('好球！', -200, -60),
  },
  sound: 'cheer',
  moves: { '#ball': repeat(2, moveBy(50, 24, 0.15), moveBy(-50, -24, 0.15)) },
  hint: '一笔画不重复，从哪里下笔很重要。看看天线。',
  answer: '从一根天线的顶端下笔，绕屏幕一圈，回到中间，再画另一根天线。',
  caption: '爷爷：画质不错，就是遥控器也得画一个。',
})
