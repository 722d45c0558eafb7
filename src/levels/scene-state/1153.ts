import {
  bubble,
  chalk,
  denies,
  distanceFromHome,
  fadeOut,
  hide,
  level,
  liesOn,
  NUDGE,
  person,
  pic,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
  scaleTo,
} from '../kit/index.ts'

const at = [-225, 0, 225] as const
const listening = { button: ['onBtn', '1'] as const }

export default level(
  1153,
  SceneState,
  {
    title: '谁上课没有认真听课？',
    nodes: {
      room: place('classroom'),
      '#board': chalk('英语课', 0, 125),
      man1: person('doudou', { pose: 'stand', face: 'neutral' }, at[0], -165, 270, listening),
      man2: person('yuanyuan', { pose: 'stand', face: 'laugh' }, at[1], -165, 270, { frames: [{ face: 'blush' }] }),
      man3: person('moli', { pose: 'stand', face: 'smile' }, at[2], -165, 270, listening),
      desk1: pic('exam-desk', at[0], -325, 200),
      desk2: pic('exam-desk', at[1], -325, 200),
      desk3: pic('exam-desk', at[2], -325, 200),
      enBook1: pic('textbook-english', at[0], -225, 125),
      novelBook: pic('novel', at[1], -225, 125, { scale: 0.7 }),
      enBook2: pic('textbook-english', at[1], -225, 125),
      enBook3: pic('textbook-english', at[2], -225, 125),
      caught: bubble('太好看了嘛……', 0, 45, { by: 'man2', size: 30, hidden: true }),
      rightNode: rightMark(80, -355),
    },
    hint: '英语课本有这么好笑吗？',
    answer: '把中间那本英语书拖开，下面藏着小说。',
    caption: '课本只是小说的外套。',
    solve: (f, n) => f.drag(n.enBook2, [0, -30]),
    fail: (f, n) => f.drag(n.enBook1, [-225, 0]),
  },
  (l, n) => {
    l.pulsed = [0.2, 0.8, 0.2]
    denies(l, n.man2, '我在看英语呀！', n.enBook2)
    l.tapFree(n.desk2)
    quipsAtTouch(l, n.desk2, n.man2, '我在看英语呀！')
    for (const thing of [n.man1, n.enBook1, n.desk1]) quipsAtTouch(l, thing, n.man1, '我连标点都背了！')
    for (const thing of [n.man3, n.enBook3, n.desk3]) quipsAtTouch(l, thing, n.man3, '我做梦都讲英语！')
    l.setTouch([n.enBook1, n.enBook3, n.desk1, n.desk2, n.desk3], [], { miss: 'wrong' })
    l.drag(n.enBook2, {
      drop({ tapped }) {
        if (tapped || (liesOn(n.enBook2, n.novelBook) && distanceFromHome(l, n.enBook2) <= NUDGE)) return l.goHome(n.enBook2)
        l.isEnd = true
        n.enBook2.run(fadeOut(0.3), hide)
        n.man2.frame(1)
        l.say(n.caught)
        n.novelBook.run(scaleTo(1.2, 0.3))
        l.sound('scale')
        l.after(0.5, () => l.playRightAction())
      },
    })
  },
)
