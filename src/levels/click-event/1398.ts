import { bubble, budge, ClickEvent, group, level, person, pic, place, SLIP, taps, v, wordsOf } from '../kit/index.ts'

const shouts = ['给我醒醒！', '醒醒！', '醒一醒！'] as const
const prints = [
  [-55, 15],
  [50, 20],
  [-40, -35],
  [45, -40],
  [0, 45],
] as const

export default level(
  1398,
  ClickEvent,
  {
    title: '摆脱噩梦！',
    nodes: {
      room: place('bedroom-night'),
      dream: pic('dream-cloud', 110, 70, 360),
      papers: [
        [30, 80],
        [120, 105],
        [205, 65],
      ].map(([x, y]) => pic('test-sheet-failed', x!, y!, 90)),
      human21: person('xiaoming', { pose: 'desk', face: 'asleep' }, -80, -190, 360, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      face: group(-80, -120, {
        palms: prints.map(([x, y], i) => pic('raised-hand', x, y, 62, { hidden: true, angle: i * 35 - 70, z: 1 })),
      }),
      dialog: bubble('别过来……59分……', -170, 70, { size: 26 }),
      shout: bubble(shouts[0], -215, -10, { size: 30, by: '', tail: 'left', hidden: true }),
    },
    hint: '做噩梦的人，怎么才能醒？轻轻拍拍他。',
    answer: '一直点他的脸，把他拍醒。',
    caption: '醒来一看：今天才考试。',
    solve: (f, n) => f.tap(n.human21, prints.length),
    fail: (f, n) => f.tap(n.papers[0]!),
  },
  (l, n) => {
    const { human21: sleeper, palms } = n
    let completedCount = 0
    l.tapWrong(...n.papers)
    // Who pulls at the dream sees whom it belongs to.
    for (const one of [n.dream, ...n.papers]) one.on('up', ({ far }) => far <= SLIP || l.deaf || budge(sleeper))
    const slap = () => {
      l.sound('clap')
      sleeper.run(l.shake(1, 8, 0.04))
      palms[completedCount]!.active = true
      n.dialog.active = false
      n.shout.active = true
      wordsOf(n.shout).text = shouts[completedCount % shouts.length]!
      completedCount++
    }
    const wake = () => {
      l.isEnd = true
      l.after(0.4, () => {
        for (const one of [n.dream, n.face, ...n.papers]) one.active = false
        sleeper.frame(1)
        l.swap(n.shout, n.dialog)
        wordsOf(n.dialog).text = '原来是做梦！'
        l.sound('yeah')
      })
      l.after(1.2, () => l.playRightAction(l.root, v(190, -60)))
    }
    taps(l, sleeper, palms.length, wake, { hear: 'start', each: slap })
  },
)
