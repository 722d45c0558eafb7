import { pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/speller.ts'

export default speller(1405, {
  title: '美术题-看图猜人名',
  riddle: true,
  word: '猪八戒',
  spare: '孙悟空沙和尚唐三藏',
  picture: {
    pig: pic('pig-face', -200, 0, 170),
    plus: text('+', -100, 0, 60),
    eight: text('8', 0, 0, 150, { colour: '#2f8be6' }),
    plus2: text('+', 100, 0, 60),
    ring: pic('ring', 200, 0, 160),
  },
  scene: { wall: place('plain-yellow') },
  hint: '把三样东西的名字连起来读读看。',
  answer: '猪、8、戒指：猪八戒。',
  caption: '师父，连二师兄都改用图片签名了！',
})
