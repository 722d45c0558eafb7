import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import { bubble, ClickEvent, DOUBLE_TAP, forever, level, onAnyGesture, person, place, shuffled, v } from '../kit/index.ts'

/** Seconds that the player has to calm a noisy pupil. */
const PATIENCE = 2.5
const noises = ['点我啊，点我啊！', '嗨起来！嗨起来！', '放假了！放假了！']

export default level(
  1397,
  ClickEvent,
  {
    title: '保护小明不被打扰！',
    nodes: {
      classroom: place('classroom', { ground: -160 }),
      pupils: (['tiedan', 'qiang', 'lele'] as const).map((who, i) =>
        person(who, { pose: 'hips', face: 'evil' }, i * 225 - 225, -45, 250, {
          frames: [{ pose: 'dance', face: 'laugh' }, { pose: 'read' }],
        }),
      ),
      dialogs: noises.map((noise, i) => bubble(noise, i * 205 - 205, 150, { hidden: true, size: 27 })),
      human4: person('xiaoming', { pose: 'write', face: 'think' }, 0, -303, 260, {
        frames: [{ face: 'pain' }, { face: 'laugh' }],
      }),
      dialog4: bubble('终于安静了', 235, -235, { hidden: true, size: 28 }),
      sigh: bubble('我写到哪了？', 235, -235, { hidden: true, size: 28 }),
    },
    hint: '谁闹起来，就赶快点谁。',
    answer: '后排三个同学轮流捣乱，谁跳起来就马上点谁，一个也别漏。',
    caption: '班主任的一天，就是这样过的。',
    solve(f, n) {
      for (let i = 0; i < 400 && !n.dialog4.active; i++) {
        const loud = n.dialogs.findIndex(node => node.active)
        if (loud >= 0) f.tap(n.pupils[loud]!)
        f.wait(0.1)
      }
    },
    checks: { alsoSolves: n => n.dialogs },
    fail: (f, n) => f.tap(n.human4),
  },
  (l, n) => {
    const { pupils, dialogs, human4: boy } = n
    let acting = -1
    let calmed = 0
    let series = 0
    let order = [0, 1, 2]
    pupils.forEach((pupil, i) => {
      // Before anybody has been loud, a tap is only early.
      l.tap(pupil, () => {
        if (series > 0 && i !== acting) l.wrongOn(pupil)
      })
      for (const node of [pupil, dialogs[i]!]) onAnyGesture(l, node, hush)
      function hush() {
        if (i !== acting) return
        calm(i)
        ignoreEarlyTaps(pupil, DOUBLE_TAP.seconds)
        l.sound('movra_dasp_right_ding')
        if (++calmed < 3) return void l.after(0.8, turn)
        l.isEnd = true
        boy.frame(2)
        l.swap(n.sigh, n.dialog4)
        l.after(0.6, () => l.playRightAction(l.root, v(210, -375)))
      }
    })
    l.tapWrong(boy)
    l.onWrong(() => {
      boy.frame(1)
      l.say(n.sigh, 1.5)
      l.after(0.8, () => l.isEnd || boy.frame(0))
    })
    begin()

    function calm(i: number, reads = true) {
      pupils[i]!.stop()
      l.goHome(pupils[i]!, 0)
      pupils[i]!.frame(reads ? 2 : 0)
      dialogs[i]!.active = false
      acting = -1
    }

    function turn() {
      if (l.isEnd) return
      acting = order[calmed]!
      const now = ++series
      pupils[acting]!.frame(1)
      pupils[acting]!.run(forever(l.hop(1, { seconds: 0.3, height: 20 })))
      dialogs[acting]!.active = true
      l.after(PATIENCE, () => {
        if (l.isEnd || series !== now || acting < 0) return
        calm(acting, false)
        boy.frame(1)
        l.wrongOn(boy)
        l.after(0.8, begin)
      })
    }

    function begin() {
      if (l.isEnd) return
      boy.frame(0)
      calmed = 0
      order = shuffled(order)
      for (const pupil of pupils) pupil.frame(0)
      l.after(0.8, turn)
    }
  },
)
