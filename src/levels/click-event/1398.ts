import {
  bubble,
  ClickEvent,
  forever,
  knocks,
  level,
  person,
  pic,
  place,
  TAP_SLOP,
  turnBy,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const shouts = ['给我醒醒！', '醒醒！', '醒一醒！'] as const
const clocks = [
  [-285, -365],
  [-195, -385],
  [60, -385],
  [150, -365],
  [240, -385],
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
        frames: [{ pose: 'rejoice' }],
      }),
      palms: clocks.map(([x, y]) => pic('alarm-clock', x, y, 92, { hidden: true })),
      dialog: bubble('别过来……\n59分……', -240, 62, { size: 28, tail: 2, wrong: '又扣一分\n别追了……' }),
      shout: bubble(shouts[0], -215, 60, { size: 30, by: '', tail: 'left', hidden: true }),
    },
    hint: '做噩梦的人，怎么才能醒？点点他，闹钟会来帮忙。',
    answer: '一直点他，点到五个闹钟一起响。',
    caption: '醒来一看：今天才考试。',
    solve: (f, n) => f.tap(n.human21, clocks.length),
    fail: (f, n) => f.tap(n.papers[0]!),
  },
  (l, n) => {
    const { human21: sleeper, palms } = n
    let completedCount = 0
    l.tapWrong(...n.papers)
    // Dragging the dream makes the sleeper wiggle who dreams it.
    for (const node of [n.dream, ...n.papers])
      node.on('up', ({ maxDistance }) => {
        if (maxDistance > TAP_SLOP && !l.ignoresTouches) wiggle(sleeper)
      })
    knocks(l, sleeper, { times: palms.length, each: ring, done: wake })

    function ring() {
      l.sound('alarm')
      sleeper.run(l.shake(1, { distance: 8, seconds: 0.08 }))
      const clock = palms[completedCount]!
      clock.active = true
      clock.run(forever(turnBy(12, 0.05), turnBy(-24, 0.1), turnBy(12, 0.05)))
      n.dialog.active = false
      n.shout.active = true
      wordsOf(n.shout).text = shouts[completedCount % shouts.length]!
      completedCount++
    }

    function wake() {
      l.isEnd = true
      l.after(0.4, () => {
        for (const node of [n.dream, ...n.papers]) node.active = false
        for (const clock of palms) {
          clock.stop()
          clock.angle = 0
        }
        sleeper.frame(1)
        l.swap(n.shout, n.dialog)
        wordsOf(n.dialog).text = '原来是做梦！'
        l.sound('yeah')
      })
      l.after(1.2, () => l.playRightAction(l.root, v(190, -60)))
    }
  },
)
