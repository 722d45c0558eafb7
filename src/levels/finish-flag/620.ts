import {
  aboveCounter,
  box,
  bubble,
  counterPanel,
  counting,
  FinishFlag,
  level,
  minds,
  moveTo,
  person,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const plate = (x: number, y: number, width: number, height: number, look: { fill: string; offstage?: boolean }) =>
  box(x, y, width, height, {
    ...look,
    line: '#ffffff',
    lineWidth: 6,
    round: 8,
    children: { '#number': text('', 0, 0, 60, { colour: '#ffffff', outlineWidth: 0 }) },
  })
const spots = [v(-10, 95), v(180, 95), v(-10, -70), v(180, -70)]

export default level(
  620,
  FinishFlag,
  {
    title: '有多少长方形？',
    nodes: {
      room: place('plain-yellow'),
      coinArray: [
        plate(60, 5, 150, 110, { fill: '#8d65c5', offstage: true }),
        plate(85, 10, 210, 170, { fill: '#f2625a' }),
        plate(-30, 60, 150, 130, { fill: '#4b9fe8' }),
        plate(190, -60, 150, 110, { fill: '#4fc479' }),
      ],
      boy: person('lele', { pose: 'point' }, -240, -20, 230, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('三个！', -210, 150),
      panel: counterPanel(),
    },
    hint: '纸片可以拿起来看看后面。',
    answer: '把红色的拖开，后面还有一个紫色的，一共4个：按到4，再点“确定”。',
    caption: '紫色长方形：我在玩躲猫猫。',
    ...counting(4, 3),
  },
  (l, n) => {
    l.counter(n.resultLabel, 4)
    minds(l, n.boy, '数到哪儿了？')
    for (const node of n.coinArray) l.drag(node, { top: true, bounds: aboveCounter, drop: () => l.clickMusic() })
    l.onRight = answerBox => {
      n.boy.frame(1)
      wordsOf(n.says).text = '四个？'
      n.coinArray.forEach((node, i) => {
        l.after(0.15 * i, () => node.run(moveTo(spots[i]!.x, spots[i]!.y, 0.1)))
        l.after(0.15 * i + 0.12, () => {
          wordsOf(node).text = String(i + 1)
          l.clickMusic()
        })
      })
      l.after(0.9, () => l.playRightAction(answerBox, v(0, -100)))
    }
  },
)
