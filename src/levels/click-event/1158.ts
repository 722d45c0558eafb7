import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import {
  box,
  bubble,
  ClickEvent,
  DOUBLE_TAP,
  denies,
  drawing,
  group,
  level,
  minds,
  onAnyGesture,
  person,
  place,
  points,
  type Shape,
  scaleTo,
  teacher,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

const names = ['园华', '小明', '冬梅', '张扬']

/** The folded end of the list of names. */
const fold: Shape[] = [
  { outline: points('-65,68 10,46 10,-90 -65,-68'), fill: '#321b4122' },
  { outline: points('-65,68 0,50 0,-86 -65,-68'), fill: '#ffd75e', stroke: '#e0a21c', width: 4 },
]

export default level(
  1158,
  ClickEvent,
  {
    title: '说！一起上网的还有谁？',
    nodes: {
      room: place('classroom'),
      teacher: teacher('wang', { pose: 'point', face: 'angry' }, -225, -100, 300),
      human1: person('lele', { pose: 'shrug', face: 'blush' }, 10, -110, 260),
      human2: person('tiedan', { pose: 'hug', face: 'worried' }, 220, -110, 260, { frames: [{ pose: 'hide' }] }),
      notes: group(0, -340, {
        children: {
          paper2: box(0, 0, 680, 136, { fill: '#fff3c4', line: '#e0a21c', round: 10, hidden: true }),
          sheet: box(-85, 0, 510, 136, { fill: '#fff3c4', line: '#e0a21c', round: 10 }),
          paper1: drawing(fold, 235, 0, [150, 136]),
          btns: names.slice(0, 3).map((name, i) => tile(name, i * 160 - 245, 0, [145, 92], { letter: 44 })),
          btn4: tile(names[3]!, 245, 0, [145, 92], { letter: 44, hidden: true }),
        },
      }),
      says: bubble('就……这三个！', 205, 105, { by: 'human2', size: 28 }),
    },
    hint: '名单的最后一角，好像折起来了。',
    answer: '先点右边折起来的纸条，再点露出来的“张扬”。',
    caption: '张扬：我叫张扬，但我很低调。',
    solve(f, n) {
      if (n.paper1.active) f.tap(n.paper1)
      f.wait(0.4)
      f.tap(n.btn4)
    },
    fail: (f, n) => f.tap(n.btns[0]!),
  },
  (l, n) => {
    const { paper1, btn4, human1, human2 } = n
    l.prop(human1, { tapNow: true })
    l.tapWrong(...n.btns)
    minds(l, n.teacher, '这个早招了！')
    denies(l, human2, '我家没网！')
    onAnyGesture(l, paper1, () => {
      l.clickMusic()
      l.swap(paper1, n.paper2)
      n.sheet.active = false
      n.paper2.scaleX = 0.8
      n.paper2.run(scaleTo(1, 0.3))
      l.appear(btn4)
      ignoreEarlyTaps(btn4, DOUBLE_TAP.seconds)
    })
    l.tap(btn4, () => {
      l.isEnd = true
      l.sound('uhOh')
      btn4.run(l.pulse(1.15, { times: 2, seconds: 0.2 }))
      human2.frame(1)
      wordsOf(n.says).text = '还有……我自己'
      l.after(0.5, () => l.playRightAction(l.root, v(-15, 100)))
    })
  },
)
