import {
  box,
  bubble,
  FinishFlag,
  headArt,
  level,
  moveTo,
  person,
  pic,
  picture,
  place,
  scaleTo,
  swipe,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  970,
  FinishFlag,
  {
    title: '帮助小雄考试及格！',
    nodes: {
      classroom: place('classroom'),
      neckNode: box(-195, -150, 270, 34, { fill: '#eaa877', round: 16, anchor: [0, 0.5], scaleX: 0 }),
      '#body': box(-215, -225, 110, 120, { fill: '#61b8f0', round: 34 }),
      '#desks': [-215, 175].map(x => pic('school-desk', x, -320, 220)),
      '#papers': [pic('test-sheet-unmarked', -215, -262, 80), pic('test-sheet-full', 165, -262, 80)],
      girl: person('moli', { pose: 'write' }, 230, -140, 270, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'hug', face: 'shock' }],
      }),
      head: pic(headArt('tiedan', 'sad'), -215, -100, 190, { z: 1, frames: [picture(headArt('tiedan', 'stars'), 190)] }),
      clock: pic('alarm-clock', 10, -385, 90, { button: ['onBtn', '1'] }),
      says: bubble('一题都不会……', -180, 60, { by: 'head', size: 28 }),
    },
    hint: '他脖子要是再长一点就好了。',
    answer: '在他的头上往右划，脖子就伸过去了。（平时可不许学！）',
    caption: '老师：及格了。脖子收回来，重考。',
    solve: (f, n) => f.swipe(n.head, 90, 0),
    fail: (f, n) => f.tap(n.head),
  },
  (l, n) => {
    const { head, neckNode } = n
    l.rightCode = 0
    swipe(l, head, 40, way => {
      if (way !== 'right') return
      l.isFinsh = true
      l.onBtn({ target: head }, 0)
    })
    l.tap(head, () => l.onBtn({ target: head }, 0))
    l.onRight = () => {
      l.sound('boing')
      head.run(moveTo(70, -135, 0.4))
      neckNode.run(scaleTo(1, 0.4, 1))
      l.after(0.5, () => {
        head.frame(1)
        n.girl.frame(1)
        wordsOf(n.says).text = '原来选C！'
        l.playRightAction(l.root, v(20, -280))
      })
    }
  },
)
