import { box, bubble, counterPanel, counting, level, moveBy, OptionFlag, pic, place, text, v } from '../kit/index.ts'

const numbers = ['1', '2', '4', '7', '11', '16']
const bay = (i: number) => ({ x: (i % 3) * 200 - 200, y: i < 3 ? 95 : -75 })

export default level(
  99,
  OptionFlag,
  {
    title: '找出规律，\n汽车停在几号车位？',
    nodes: {
      street: place('plain-white'),
      blueGrid: box(0, 10, 630, 350, { fill: '#6f8fc0', line: '#ffffff', lineWidth: 8, round: 18 }),
      '#lines': [
        box(-100, 10, 8, 330, { fill: '#ffffff' }),
        box(100, 10, 8, 330, { fill: '#ffffff' }),
        box(0, 10, 610, 8, { fill: '#ffffff' }),
      ],
      '#numbers': numbers.map((number, i) => text(number, bay(i).x, bay(i).y, 76, { colour: '#ffffff', outlineWidth: 0 })),
      car1: pic('automobile', bay(4).x, bay(4).y, 175),
      honk: bubble('嘀嘀，要罚款！', 0, 18, { by: 'car1', size: 26, hidden: true }),
      panel: counterPanel(),
    },
    hint: '1到2加一，2到4加二，4到7加三……',
    answer: '每次多加一：7+4=11。按到11，再点“确定”。把车拖开也能看到！',
    caption: '停车五分钟，找规律两小时。',
    ...counting(11, 8),
  },
  (l, n) => {
    l.counter(n.resultLabel, 11)
    l.drag(n.car1, { top: true })
    l.onWrong(() => l.say(n.honk, 1.8))
    l.onRight = answerBox => {
      l.sound('carHorn')
      // It drives off, and its number is seen.
      n.car1.run(l.hop(2, { height: 16, silent: true }), moveBy(-600, 0, 0.8))
      l.playRightAction(answerBox, v(0, -100))
    }
  },
)
