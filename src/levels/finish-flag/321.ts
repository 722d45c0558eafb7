import { bubble, FinishFlag, level, person, place, quipsAtTouch, v, wordsOf } from '../kit/index.ts'

export default level(
  321,
  FinishFlag,
  {
    title: '哪个小朋友最努力？',
    nodes: {
      room: place('classroom', { ground: -120 }),
      item1: person('lele', { pose: 'desk', face: 'laugh', hold: 'comic' }, -215, -20, 220, { button: ['onBtn', '1'] }),
      item2: person('pangpang', { pose: 'desk', face: 'full', hold: 'hamburger' }, 0, -20, 220, { button: ['onBtn', '1'] }),
      item3: person('xueer', { pose: 'write', face: 'dizzy', wear: 'headband' }, -110, -270, 220, {
        button: ['onBtn', '2'],
        frames: [{ pose: 'rejoice' }],
      }),
      item4: person('xiaoming', { pose: 'sleep' }, 215, -20, 220, { button: ['onBtn', '1'] }),
      item5: person('tiedan', { pose: 'phone' }, 110, -270, 220, { button: ['onBtn', '1'] }),
      says: bubble('我们都很努力！', 0, 170, { tail: 0 }),
    },
    hint: '努力玩、努力吃、努力睡，都不算。',
    answer: '点左下角头上扎着布条、埋头写字的阿舞。',
    caption: '睡觉那位也很努力，就是没睁眼。',
    solve: (f, n) => f.tap(n.item3),
    fail: (f, n) => f.tap(n.item4),
  },
  (l, n) => {
    l.staysCalm(n.item3)
    l.needsFlag = false
    l.rightPause = 1.5
    for (const [pupil, words] of [
      [n.item1, '他努力看漫画！'],
      [n.item2, '我努力吃！'],
      [n.item4, '他努力做梦！'],
      [n.item5, '他努力刷手机！'],
    ] as const) {
      quipsAtTouch(l, pupil, n.item2, words)
    }
    l.onRight = () => {
      n.item3.frame(1)
      l.sound('applause')
      wordsOf(n.says).text = '好吧，是她……'
      l.playRightAction(l.root, v(-270, -330))
    }
  },
)
