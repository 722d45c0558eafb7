import { bubble, drawing, person, pic, place, type Shape, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

/** The 8 is drawn from two rings, since the font's own is hard to read. */
const loop = (y: number, radius: number): Shape => ({ circle: [0, y, radius], stroke: '#2f8be6', width: 17 })

export default speller(1405, {
  title: '美术题：看图猜人名',
  riddle: true,
  word: '猪八戒',
  spare: '孙悟空沙和尚唐三藏',
  picture: {
    pig: pic('pig-face', -110, 0, 150),
    plus: text('+', -15, 0, 56),
    eight: drawing([loop(32, 24), loop(-26, 32)], 65, 0, [90, 140]),
    plus2: text('+', 145, 0, 56),
    ring: pic('ring', 240, 0, 140),
  },
  scene: {
    wall: place('plain-yellow'),
    friend: person('meizi', { pose: 'point' }, -265, 5, 190, { frames: [{ pose: 'hug', face: 'laugh' }] }),
    '#asks': bubble('画得\n像吧？', -250, 152, { tail: 0, size: 27, wrong: '这么\n不像？' }),
  },
  hint: '把三样东西的名字连起来读读看。',
  answer: '猪、8、戒指：猪八戒。',
  caption: '师父，连二师兄都改用图片签名了！',
})
