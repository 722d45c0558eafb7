import { bubble, ClickEvent, level, moveTo, person, place, text, v, wordsOf } from '../kit/index.ts'

const SIDE = 190

export default level(
  1409,
  ClickEvent,
  {
    title: '小明要第一个冲出考场！',
    nodes: {
      gate: place('school-gate', { ground: -90 }),
      '#banner': text('终于考完了', 0, 150, 46, { colour: '#f4454f' }),
      human1: person('xiaoming', { pose: 'run' }, 0, 0, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      human2: person('qiang', { pose: 'stride' }, -75, -190, 270, { z: 1 }),
      human3: person('lele', { pose: 'stride' }, 85, -200, 260, { z: 1 }),
      reporter: person('host', { pose: 'hold', hold: 'microphone' }, 270, -320, 220, { z: 2 }),
      dialog: bubble('我要第一个出来！', -215, 95, { size: 26, z: 2 }),
    },
    hint: '前面两位同学，麻烦让一让。',
    answer: '把挡在前面的两个同学往两边拖开。',
    caption: '记者：请问你考得怎么样？小明：跑得很好。',
    solve(f, n) {
      if (Math.abs(n.human2.x) < SIDE) f.drag(n.human2, [-330, -190])
      if (Math.abs(n.human3.x) < SIDE) f.drag(n.human3, [330, -200])
    },
    fail: (f, n) => f.tap(n.reporter),
  },
  (l, n) => {
    const boy = n.human1
    let completedCount = 0
    l.tapWrong(boy, n.reporter)
    for (const one of [n.human2, n.human3]) {
      let aside = false
      l.drag(one, {
        gate: () => !aside,
        grab: () => l.clickMusic(),
        drop({ tapped }) {
          if (Math.abs(one.x) < SIDE) return l.miss(one, !tapped)
          aside = true
          if (++completedCount < 2) return
          l.isEnd = true
          l.sound('run')
          boy.order = 5
          boy.run(moveTo(20, -230, 0.6))
          l.at({
            0.7() {
              boy.frame(1)
              n.dialog.pos = v(20, -85)
              wordsOf(n.dialog).text = '我是第一！'
            },
            1.3: () => l.playRightAction(l.root, v(20, -390)),
          })
        },
      })
    }
  },
)
