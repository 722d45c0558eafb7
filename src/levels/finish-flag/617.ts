import { box, bubble, counterPanel, counting, FinishFlag, level, person, pic, place, text, v, wordsOf } from '../kit/index.ts'

const columns = [-26, 40, 112, 178]
const sum = (signs: string, y: number) => [...signs].map((sign, i) => text(sign.trim(), columns[i]!, y, 56, { outlineWidth: 0 }))
const thing = (art: 'tropical-fish' | 'crab', x: number, y: number) => pic(art, x, y, 76)

export default level(
  617,
  FinishFlag,
  {
    title: '问号的数字是多少？',
    nodes: {
      room: place('plain-blue'),
      '#sheet': box(95, 25, 470, 330, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 6, round: 24 }),
      '#sums': [...sum('+ =4', 125), ...sum('+ =5', 25), ...sum('+1=？', -75)],
      '#fish': [
        thing('tropical-fish', -92, 125),
        thing('tropical-fish', 40, 125),
        thing('tropical-fish', -92, 25),
        thing('crab', 40, 25),
      ],
      fish3: pic('crab', -92, -75, 76, { button: ['clickMusic'] }),
      boy: person('kid', { pose: 'think' }, -246, -48, 205, { frames: [{ pose: 'cheer' }] }),
      says: bubble('是几呢？', -256, 143, { size: 28, wrong: '夹手啦！' }),
      panel: counterPanel(),
    },
    hint: '两条鱼是4，一条鱼就是2。那螃蟹呢？',
    answer: '一条鱼是2，螃蟹是3，3+1=4：按到4，再点“确定”。',
    caption: '螃蟹会夹人，就是不会算数。',
    ...counting(4, 3),
  },
  (l, n) => {
    l.counter(n.resultLabel, 4)
    l.onRight = answerBox => {
      n.boy.frame(1)
      l.sound('yeah')
      wordsOf(n.says).text = '是四！'
      l.playRightAction(answerBox, v(0, -100))
    }
  },
)
