import { type Art, bubble, headArt, level, OptionFlag, pic, place, tile, v, wordsOf } from '../kit/index.ts'

const names = ['狮子', '老虎', '大象', '熊猫', '猴子', '长颈鹿', '鳄鱼', '园长']
const faces: Art[] = [
  'lion',
  'tiger-face',
  'elephant',
  'panda',
  'monkey-face',
  'giraffe',
  'crocodile',
  headArt('headmaster', 'smile'),
]

const animal = (i: number) => {
  const [x, y] = [(i % 4) * 166 - 249, i < 4 ? 75 : -145]
  const card = tile('', x, y, [152, 200], { button: ['onBtn', String(i + 1)] })
  const name = tile(names[i]!, 0, -66, [136, 46], { face: '#ffe27a', foot: '#e9b53c', letter: 30 })
  return { ...card, children: { ...card.children, '#face': pic(faces[i]!, 0, 28, i === 7 ? 82 : 104), '#name': name } }
}

export default level(
  74,
  OptionFlag,
  {
    title: '动物园谁是百兽之王？',
    nodes: {
      park: place('park'),
      num: [0, 1, 2, 3, 4, 5, 6, 7].map(animal),
      roar: bubble('嗷！当然是我！', -60, -325, { by: 'lion', tail: 'left', wrong: '嗷！我不服！' }),
      lion: pic('lion', -300, -325, 90),
      whistle: pic('whistle', 285, -335, 110, { hidden: true }),
    },
    hint: '草原归狮子，森林归老虎，动物园归谁？',
    answer: '动物园里大家都听园长的：点“园长”。',
    caption: '狮子也要排队领盒饭。',
    solve: (f, n) => f.tap(n.num[7]!),
    fail: (f, n) => f.tap(n.num[0]!),
  },
  (l, n) => {
    l.rightCode = 8
    l.onRight = () => {
      n.whistle.active = true
      l.sound('whistle')
      wordsOf(n.roar).text = '是，园长！'
      for (const card of n.num.slice(0, 7)) card.run(l.hop(1, { seconds: 0.24, height: 24, silent: true }))
      l.playRightAction(l.root, v(150, -335))
    }
  },
)
