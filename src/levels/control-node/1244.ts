import { ControlNode, group, level, person, pic, place, v } from '../kit/index.ts'

const armour = ['helmet', 'gasMask'] as const

export default level(
  1244,
  ControlNode,
  {
    title: '给值日生穿上装备！',
    nodes: {
      room: place('classroom'),
      '#bin': pic('waste-bin', -265, -320, 170),
      rubbish: group(-265, -320, {
        '#peel': pic('banana-peel', 12, 82, 90),
        '#flies': [pic('fly', -40, 165, 46), pic('fly', 45, 150, 56)],
      }),
      sparkles: pic('sparkles', -265, -300, 130, { hidden: true }),
      student: person('xiaoming', { pose: 'stand', face: 'worried' }, -80, -215, 320, {
        frames: [
          { wear: 'helmet' },
          { wear: 'gasMask' },
          { wear: armour, pose: 'hips' },
          { wear: armour, pose: 'fight', hold: 'broom' },
          { wear: armour, pose: 'dance', hold: 'broom' },
        ],
      }),
      desk: pic('school-desk', 205, -255, 260),
      A: pic('hard-hat', 142, -146, 120),
      B: pic('gas-mask', 272, -138, 110),
      C: pic('broom', 205, -385, 190, { angle: 45 }),
    },
    hint: '手里一拿扫把，可就腾不出手戴帽子了。',
    answer: '先把安全帽和防毒面具拖给小明戴上，最后才把扫把给他。',
    caption: '这不是值日，这是拯救世界。',
    solve(f, n) {
      for (const item of [n.A, n.B, n.C]) if (item.active) f.drag(item, n.student)
    },
    fail: (f, n) => f.drag(n.C, n.student),
  },
  (l, n) => {
    const items = [n.A, n.B, n.C]
    const isOn = (item: (typeof items)[number]) => !item.active

    for (const item of items) {
      l.dragger(item, {
        tapFree: true,
        toward: n.student,
        gate: () => items.every(node => node === item || !l.isHeld(node)),
        grab: () => l.clickMusic(),
        drop() {
          const armed = isOn(n.A) && isOn(n.B)
          if (!l.inBox(item, n.student, { width: 320, height: 600 }) || (item === n.C && !armed)) return false
          item.active = false
          l.clickMusic()
          l.wobble(n.student)
          n.student.frame((isOn(n.A) ? 1 : 0) + (isOn(n.B) ? 2 : 0) + (isOn(n.C) ? 1 : 0))
          if (item === n.C) toBattle()
          return true
        },
        missed() {
          for (const node of items) {
            node.active = true
            if (node !== item) l.goHome(node, 0.3)
          }
          n.student.frame(0)
          l.wobble(n.student)
        },
      })
    }

    function toBattle() {
      l.isEnd = true
      n.rubbish.active = false
      l.sound('fanfare')
      let isDancing = false
      l.root.every(
        0.3,
        () => {
          isDancing = !isDancing
          l.clickMusic()
          n.student.frame(isDancing ? 5 : 4)
          n.sparkles.active = isDancing
        },
        7,
      )
      l.after(2, () => l.playRightAction(l.root, v(60, -330)))
    }
  },
)
