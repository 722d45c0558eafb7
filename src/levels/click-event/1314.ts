import { bubble, ClickEvent, hold, level, liesOn, person, place, pushButton, v, wordsOf } from '../kit/index.ts'

export default level(
  1314,
  ClickEvent,
  {
    title: '创造一支动作整齐的\n双人舞蹈组合！',
    nodes: {
      stage: place('stage'),
      human2: person('xiaohong', { pose: 'dance' }, -95, -75, 280),
      human1: person('xiaohong', { pose: 'dance' }, 95, -75, 280, { hidden: true }),
      human3: person('bigman', { pose: 'jump', face: 'dizzy' }, -205, -320, 210, { z: 1, frames: [{ pose: 'fall' }] }),
      human4: person('granny', { pose: 'hips', face: 'smirk' }, 205, -320, 210, {
        z: 1,
        frames: [{ pose: 'kick', face: 'laugh' }],
      }),
      copyBtn: pushButton('复制', -95, 130, 170, { hidden: true }),
      dialog: bubble('我需要一个舞伴', -95, 132, { size: 28 }),
    },
    hint: '谁的动作能和她一模一样？长按她试试。',
    answer: '按住跳舞的女孩一秒，点跳出来的“复制”。',
    caption: '女孩：和我最默契的，还是我。',
    solve(f, n) {
      if (!n.copyBtn.active) f.hold(n.human2, 1.3)
      f.tap(n.copyBtn)
    },
    fail: (f, n) => f.drag(n.human3, [95, -75]),
  },
  (l, n) => {
    const { human2: girl, human1: copy, copyBtn, dialog } = n
    const says = (words: string) => {
      wordsOf(dialog).text = words
    }
    let tries = false
    for (const one of [n.human3, n.human4]) {
      l.drag(one, {
        gate: () => !tries,
        grow: true,
        grab: () => l.clickMusic(),
        drop() {
          if (one.y <= -200 && !liesOn(one, girl)) {
            return l.miss(one)
          }
          tries = true
          one.at(95, -75)
          one.frame(1)
          says('好不协调呀！')
          l.after(1, () => {
            l.wrongOn(one)
            one.frame(0)
            l.goHome(one)
            says('我需要一个舞伴')
            tries = false
          })
        },
      })
    }
    hold(l, girl, 1, () => {
      if (copyBtn.active) return
      l.clickMusic()
      l.pop(copyBtn)
    })
    l.tap(copyBtn, () => {
      if (tries) return
      l.isEnd = true
      copyBtn.active = false
      l.sound('disco')
      l.pop(copy)
      says('完美！')
      l.after(0.4, () => {
        for (const one of [girl, copy]) one.run(l.hop(3, 0.15, 40, false))
      })
      l.after(1.5, () => l.playRightAction(l.root, v(0, -300)))
    })
  },
)
