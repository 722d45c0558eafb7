import { box, bubble, FinishFlag, level, liesOn, moveTo, person, pic, place, text, v, wordsOf } from '../kit/index.ts'

const slot = (x: number) => box(x, 90, 84, 84, { fill: '#fff3c4', line: '#e0a21c', lineWidth: 5, round: 14 })

export default level(
  661,
  FinishFlag,
  {
    title: '怎样才能成立？',
    nodes: {
      room: place('hospital'),
      '#sheet': box(0, 90, 660, 150, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 6, round: 26 }),
      '#sum': [
        text('6', -275, 92, 80, { outlineWidth: 0 }),
        text('6', -75, 92, 80, { outlineWidth: 0 }),
        text('6 = 18', 200, 92, 80, { outlineWidth: 0 }),
      ],
      nurse: person('nurse', { pose: 'shrug' }, -150, -200, 330, { frames: [{ pose: 'cheer' }] }),
      doctor: person('doctor', { pose: 'think' }, 170, -210, 300, { frames: [{ pose: 'cheer' }] }),
      says: bubble('两个运算符丢了', 30, -6, { size: 30 }),
      bagArray: [pic('red-plus', -150, -92, 64, { z: 1 }), pic('red-plus', 170, -262, 64, { z: 1 }), slot(-175), slot(25)],
    },
    hint: '护士和医生身上，有两个红红的十字……',
    answer: '把护士帽和白大褂上的红十字拖进两个空格，就是加号：6+6+6=18。',
    caption: '救死扶伤，顺便救活一道题。',
    solve(f, n) {
      const [a, b, left, right] = n.bagArray
      const free = [left, right].filter(one => ![a, b].some(sign => Math.abs(sign.x - one.x) < 5 && Math.abs(sign.y - one.y) < 5))
      const loose = [a, b].filter(sign => Math.abs(sign.y - 90) > 5 || ![-175, 25].some(x => Math.abs(sign.x - x) < 5))
      loose.forEach((sign, i) => {
        if (free[i]) f.drag(sign, free[i]!)
        f.wait(0.2)
      })
    },
    fail: 'none',
  },
  (l, n) => {
    const [a, b, ...slots] = n.bagArray
    const filled = new Set<unknown>()
    const placed = new Set<unknown>()
    l.rightCode = 0
    for (const sign of [a, b]) {
      l.drag(sign, {
        top: true,
        grow: true,
        gate: () => !placed.has(sign),
        drop() {
          l.clickMusic()
          const slot = slots.find(one => liesOn(sign, one))
          if (!slot || filled.has(slot)) return
          filled.add(slot)
          placed.add(sign)
          sign.run(moveTo(slot.x, slot.y, 0.1))
          if (filled.size < 2) return
          l.isFinsh = true
          l.onBtn(null, 0)
        },
      })
    }
    l.onRight = () => {
      n.nurse.frame(1)
      n.doctor.frame(1)
      wordsOf(n.says).text = '算对啦！'
      l.playRightAction(l.root, v(10, -300))
    }
  },
)
