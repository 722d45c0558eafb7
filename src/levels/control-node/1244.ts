import { ControlNode, group, level, minds, type Node, person, pic, place, v } from '../kit/index.ts'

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
        children: {
          '#peel': pic('banana-peel', 12, 82, 90),
          '#flies': [pic('fly', -40, 165, 46), pic('fly', 45, 150, 56)],
        },
      }),
      sparkles: pic('sparkles', -265, -300, 130, { hidden: true }),
      student: person('xiaoming', { pose: 'stand', face: 'worried' }, -80, -215, 320, {
        frames: [
          { wear: 'helmet' },
          { wear: 'gasMask' },
          { wear: armour, pose: 'hips' },
          { wear: armour, pose: 'fight', hold: 'broom' },
          { wear: armour, pose: 'wave', hold: 'broom', flip: true },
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
    const { A: hat, B: mask, C: broom, student } = n
    const items = [hat, mask, broom]
    minds(l, student, '苍蝇都笑我！')
    const isOn = (item: Node) => !item.active

    for (const item of items) {
      l.dragger(item, {
        tapFree: true,
        toward: student,
        gate: () => items.every(node => node === item || !l.isHeld(node)),
        grab: () => l.clickMusic(),
        drop() {
          const isTooEarly = item === broom && !(isOn(hat) && isOn(mask))
          if (isTooEarly || !l.inBox(item, student, { width: 320, height: 600 })) return false
          putOn(item)
          return true
        },
        missed: () => takeAllOff(item),
      })
    }

    function putOn(item: Node) {
      item.active = false
      l.clickMusic()
      l.wobble(student)
      if (item === broom) return toBattle()
      student.frame((isOn(hat) ? 1 : 0) + (isOn(mask) ? 2 : 0))
    }

    function takeAllOff(missed: Node) {
      for (const item of items) {
        item.active = true
        if (item !== missed) l.goHome(item, 0.3)
      }
      student.frame(0)
      l.wobble(student)
    }

    function toBattle() {
      l.isEnd = true
      student.frame(4)
      n.rubbish.active = false
      l.sound('fanfare')
      let isDancing = false
      l.root.every(
        0.3,
        () => {
          isDancing = !isDancing
          l.clickMusic()
          student.frame(isDancing ? 5 : 4)
          n.sparkles.active = isDancing
        },
        7,
      )
      l.after(2, () => l.playRightAction(l.root, v(104, -342)))
    }
  },
)
