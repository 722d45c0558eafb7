import {
  area,
  bubble,
  drawing,
  level,
  OptionFlag,
  onAnyGesture,
  onWord,
  person,
  pic,
  place,
  text,
  tile,
  v,
} from '../kit/index.ts'

/** Pinyin tone marks. The numbers in `words` say how far each mark is from its syllable's middle, in letter sizes. */
const [up, dip, down] = ['M-8 5L8 -6', 'M-9 -5L0 5L9 -5', 'M-8 -6L8 5']
const words = [
  ['诣', 'yi', 0.25, down],
  ['迸', 'beng', -0.28, down],
  ['涸', 'he', 0.28, up],
  ['莠', 'you', -0.04, dip],
  ['韪', 'wei', -0.08, dip],
  ['愎', 'bi', 0.27, down],
  ['觑', 'qu', 0.28, down],
  ['蹴', 'cu', 0.26, down],
] as const

const SIZE = 46
const card = ([character, sound, vowel, tone]: (typeof words)[number], i: number) => ({
  ...tile('', i % 2 ? 140 : -140, 110 - Math.floor(i / 2) * 118, [250, 100], { button: ['onBtn', String(i + 1)] }),
  children: {
    '#character': text(character, -58, 4, 54, { outlineWidth: 0 }),
    '#sound': text(sound, 48, 0, SIZE, { outlineWidth: 0 }),
    '#tone': drawing([{ path: tone, stroke: '#4a3426', width: 4.5 }], 48 + vowel * SIZE, 22, [20, 14]),
  },
})

export default level(
  92,
  OptionFlag,
  {
    title: '有一个字，所有人都\n会念错，是什么字呢？',
    nodes: {
      paper: place('plain-yellow'),
      btn: words.map(card),
      btn9: onWord('错', area(0, 0, 60, 78, { z: 6, button: ['onBtn', '9'], exactTouch: true })),
      redCircleNode: onWord('错', pic('red-ring', 0, 0, 72, { hidden: true, z: 7 })),
      boy: person('xiaomai', { pose: 'read', face: 'dizzy' }, -90, -365, 138, { frames: [{ pose: 'cheer', hold: 'nothing' }] }),
      says: bubble('这个我会念！', 75, -365, { tail: 'left', size: 28, hidden: true }),
    },
    hint: '所有人都会念“……”。把题目大声念一遍。',
    answer: '所有人都会念“错”这个字：点题目里的“错”字。',
    caption: '念对了，也是错。',
    solve: (f, n) => f.tap(n.btn9),
    fail: (f, n) => f.tap(n.btn[0]!),
  },
  (l, n) => {
    l.rightCode = 9
    l.onWrong(() => l.say(n.says, 1.8))
    // Underlining or circling the word counts like a tap.
    onAnyGesture(l, n.btn9)
    l.onRight = () => {
      n.boy.frame(1)
      n.says.active = false
      l.sound('write')
      l.showRedCircle(n.redCircleNode, v(80, -365))
    }
  },
)
