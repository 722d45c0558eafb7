import {
  bubble,
  drawing,
  FinishFlag,
  fadeIn,
  leadsTo,
  level,
  onAnyGesture,
  onWord,
  person,
  pic,
  place,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

const answers = ['加拿大', '美国', '墨西哥', '古巴', '黄海', '大西洋']

export default level(
  581,
  FinishFlag,
  {
    title: '北美洲的中间是什么？',
    nodes: {
      classroom: place('classroom'),
      redCircle: onWord('美', pic('red-ring', 0, 0, 76, { opacity: 0, z: 6, exactTouch: true, button: ['onBtn', '2'] })),
      options: answers.map((word, i) =>
        tile(word, (i % 3) * 190 - 190, 100 - Math.floor(i / 3) * 105, [172, 84], { letter: 38, button: ['onBtn', '1'] }),
      ),
      '#shadow': drawing([{ oval: [0, 0, 62, 9], fill: '#4a3426', alpha: 0.2 }], 150, -362, [0, 0]),
      globe: pic('globe-showing-americas', 150, -260, 230),
      teacher: person('wang', { pose: 'point' }, -200, -260, 300, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('读题，读题！', 35, -95, { size: 28, wrong: '我又不教地理！' }),
    },
    hint: '地图上找不到，题目里找得到。',
    answer: '点题目里“北美洲”中间的那个“美”字。',
    caption: '地图翻烂了，答案在题目里偷笑。',
    solve: (f, n) => f.tap(n.redCircle),
    fail: (f, n) => f.tap(n.options[1]!),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightPause = 1.5
    onAnyGesture(l, n.redCircle)
    leadsTo(l, n.globe, n.says)
    l.onRight = () => {
      l.clickMusic()
      n.redCircle.run(fadeIn(0.2))
      n.teacher.frame(1)
      l.sound('write')
      wordsOf(n.says).text = '就是“美”！'
      l.after(0.3, () => l.playRightAction(l.root, v(0, -370)))
    }
  },
)
