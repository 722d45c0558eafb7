import { bubble, counterPanel, counting, FinishFlag, level, person, pic, place, tile, v, wordsOf } from '../kit/index.ts'

const signs = ['B', '6', '8', '9', 'S', '3', '&', '8', '0', '9', '8', '6']
const spot = (i: number) => v((i % 4) * 112 - 68, 125 - Math.floor(i / 4) * 112)

export default level(
  439,
  FinishFlag,
  {
    title: '图里有几个8？',
    nodes: {
      room: place('plain-orange'),
      cards: signs.map((sign, i) => tile(sign, spot(i).x, spot(i).y, [104, 98], { letter: 66, button: ['clickMusic'] })),
      resultContent: signs.flatMap((sign, i) =>
        sign === '8' ? [pic('red-ring', spot(i).x, spot(i).y, 116, { hidden: true })] : [],
      ),
      boy: person('lele', { pose: 'think', face: 'dizzy' }, -230, -30, 250, { frames: [{ pose: 'hug', face: 'laugh' }] }),
      says: bubble('都长得好像！', -232, 155, { size: 28, wrong: '我斗鸡眼了！' }),
      panel: counterPanel(),
    },
    hint: 'B、S、&、3都是冒充的，一个一个看。',
    answer: '真正的8有3个：按到3，再点“确定”。',
    caption: '8：长得像我，不等于会发。',
    ...counting(3, 5),
  },
  (l, n) => {
    l.counter(n.resultLabel, 3)
    l.onRight = answerBox => {
      n.resultContent.forEach((ring, i) => {
        l.after(0.4 * i, () => {
          ring.active = true
          l.clickMusic()
        })
      })
      l.after(1.4, () => {
        n.boy.frame(1)
        wordsOf(n.says).text = '三个！'
        l.playRightAction(answerBox, v(0, -100))
      })
    }
  },
)
