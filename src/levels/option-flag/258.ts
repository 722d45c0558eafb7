import { bubble, group, level, OptionFlag, person, pic, place, points, v, wordsOf } from '../kit/index.ts'
import { scrollScene } from '../kit/touch/turnPages.ts'

const WIDE = 702

export default level(
  258,
  OptionFlag,
  {
    title: '点击最右边的箱子！',
    nodes: {
      street: place('plain-yellow'),

      content: group(0, 0, {
        children: {
          '#shelf': pic('plank', 340, -120, 1500),
          case1: pic('package', -230, -10, 170),
          case2: pic('box-closed', 0, -10, 180),
          case3: pic('wrapped-gift', 230, -10, 170),
          keeper: person('courier', { pose: 'wave' }, 520, 8, 236, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
          says: bubble('这边还有！', 540, 190, { tail: 0 }),
          case4: pic('luggage', 790, 10, 190, { offstage: true }),
        },
      }),
      girl: person('sister', { pose: 'point', face: 'surprised' }, -190, -300, 220, { frames: [{ pose: 'cheer' }] }),
      asks: bubble('就三个吗？', 20, -300, { tail: 'left', wrong: '全是袜子！' }),
    },
    hint: '架子好像还没到头。',
    answer: '把画面往左拖，右边还有一个箱子，点它。',
    caption: '视野有多宽，箱子就有多远。',
    solve(f, n) {
      for (let i = 0; i < 3; i++) f.draw(n.content, points('280,-200 -200,-200'))
      f.tap(n.case4)
    },
    fail(f, n) {
      for (let i = 0; i < 3; i++) f.draw(n.content, points('-280,-200 200,-200'))
      f.tap(n.case3)
    },
  },
  (l, n) => {
    const { content, case4 } = n
    l.rightPause = 1.5
    l.tapWrong(n.case1, n.case2, n.case3)
    scrollScene(l, content, WIDE)
    l.tap(case4, () => {
      case4.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
      n.keeper.frame(1)
      l.sound('wow')
      wordsOf(n.says).text = '眼力真好！'
      n.girl.frame(1)
      wordsOf(n.asks).text = '四个！'
      l.playRightAction(l.root, v(240, -300))
    })
  },
)
