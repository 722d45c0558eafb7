import { area, bubble, guideHand, Level, level, person, pic, place, points, text, v } from '../kit/index.ts'
import { scratch } from '../kit/puzzles/scratch.ts'
import { glimpse, without } from '../tips/field.ts'

export default level(
  -4,
  Level,
  {
    title: '刮一刮，小明中了什么奖？',
    nodes: {
      shop: place('shop'),
      boy: person('xiaoming', { pose: 'hug', face: 'stars' }, -215, -215, 290, { frames: [{ pose: 'cry' }] }),
      ticket: pic('scratch-card', 105, -60, 440),
      displayNode: area(105, -95, 340, 190, {
        children: {
          prize: pic('test-sheet', -90, 0, 170),
          again: text('再来\n一张！', 70, 0, 62, { colour: '#f4454f' }),
        },
      }),
      daubCom: area(105, -95, 360, 210),
      says: bubble('不要啊！', -228, 10, { hidden: true }),
      hand: guideHand(40, -150),
    },
    tip: nodes =>
      glimpse(
        without(nodes, 'displayNode', 'hand'),
        [105, -60, 440, 330],
        [{ arrow: points('-30,-35 235,-65 -30,-110 235,-145') }],
      ),
    hint: '灰灰的一层下面藏着字，用手指擦擦看。',
    answer: '按住奖券上灰色的地方来回刮，直到全部刮开。',
    caption: '“再来一张”，多少人的快乐，小明的噩梦。',
    solve: (f, n) => f.draw(n.daubCom, zigzag),
    fail: 'none',
  },
  (l, n) => {
    scratch(l, n.displayNode, {
      on: n.daubCom,
      rubbed: () => {
        n.hand.active = false
      },
      done() {
        l.isEnd = true
        l.at({
          0.5() {
            n.boy.frame(1)
            l.sound('cryBoy')
            l.say(n.says)
          },
          1.3: () => l.playRightAction(l.root, v(105, -330)),
        })
      },
    })
  },
)

const zigzag = Array.from({ length: 8 }, (_, i) => [i % 2 === 0 ? -50 : 260, -10 - i * 24] as const)
