import { bubble, debounced, FinishFlag, fadeTo, level, person, pic, place, text, v, wiped, wordsOf } from '../kit/index.ts'

/** Forefinger, middle finger and ring finger, then the thumb and the little finger: roots, length and direction. */
const fingers = [
  [-78, -110, 200, -8],
  [-26, -105, 220, -2],
  [26, -108, 205, 4],
  [-62, -215, 185, -52],
  [78, -118, 170, 12],
] as const
/** The folded fingers, which lie on the palm: position and angle. */
const folded = [
  [-78, -108, 0],
  [-26, -104, 0],
  [26, -106, 0],
  [-40, -205, 62],
  [78, -116, 0],
] as const
const raised = ([x, y, length, angle]: (typeof fingers)[number]) => {
  const turn = (angle * Math.PI) / 180
  return pic('one-finger', x + (length / 2) * Math.sin(turn), y + (length / 2) * Math.cos(turn), length, { angle })
}

export default level(
  523,
  FinishFlag,
  {
    title: '5 - 3 = 6，怎么算？',
    nodes: {
      room: place('plain-yellow'),
      bagArray: fingers.map(raised),
      palm: pic('palm', 0, -190, 300),
      folded: folded.map(([x, y, angle]) => pic('folded-finger', x, y, 100, { angle, hidden: true })),
      sum: text('5', 245, 60, 130, { colour: '#2f8be6', outline: '#ffffff' }),
      boy: person('xiaomai', { pose: 'think' }, -255, -330, 200, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble('收起三根……', -15, -365, { tail: 'left', size: 30, wrong: '全收没了！' }),
    },
    hint: '用手比划“六”的时候，哪两根手指还伸着？',
    answer: '在食指、中指、无名指上各往下划一下，收起三根，剩下的手势就是“六”。',
    caption: '数学老师沉默了，手语老师鼓掌了。',
    solve(f, n) {
      f.wait(0.9)
      // Raises the last two fingers first, since the hand starts over once all fingers are folded.
      for (const i of [3, 4, 0, 1, 2]) {
        const finger = n.bagArray[i]!
        const isUp = finger.opacity > 200
        if (isUp === i < 3) f.swipe(finger, 0, isUp ? -60 : 60)
        f.wait(0.15)
      }
    },
    fail(f, n) {
      for (const finger of [...n.bagArray].reverse()) {
        f.swipe(finger, 0, -60)
        f.wait(0.15)
      }
    },
  },
  (l, n) => {
    const up = [true, true, true, true, true]
    const show = (i: number) => {
      n.bagArray[i]!.run(fadeTo(up[i] ? 255 : 0, 0.1))
      n.folded[i]!.active = !up[i]
    }
    l.init = () => {
      up.fill(true)
      for (const i of up.keys()) show(i)
      n.sum.text = '5'
    }
    const bend = (i: number) => {
      up[i] = !up[i]
      show(i)
      l.sound('switch')
      const count = up.filter(Boolean).length
      n.sum.text = String(count)
      if (count === 2 && up[3] && up[4]) l.solve()
      else if (count === 0) l.wrongOn()
    }
    // A stroke may begin above the fingertip. Each folds only one finger, also if several strokes are made at once.
    const bent = new Set<number>()
    l.root.on('start', touch => void bent.delete(touch.id), 'capture')
    wiped(l, n.bagArray, (from, to, { id }) => {
      const i = n.bagArray.findIndex(finger => finger.contains(to))
      if (bent.has(id) || !up[i] || from.y - to.y <= Math.abs(to.x - from.x)) return
      bent.add(id)
      bend(i)
    })
    n.bagArray.forEach((finger, i) => {
      const tap = debounced(l, () => bend(i))
      // The folded finger can be dragged as well, since a folded thumb lies elsewhere than a raised one.
      l.drag([finger, n.folded[i]!], {
        moves: false,
        drop({ from, to, tapped }) {
          const offset = to.y - from.y
          if (!tapped && (Math.abs(offset) <= 10 || up[i] === offset > 0)) return l.clickMusic()
          if (tapped) tap()
          else bend(i)
        },
      })
    })
    l.onRight = () => {
      n.sum.text = '6'
      n.sum.run(l.pulse(1.3, { times: 2 }))
      n.boy.frame(1)
      wordsOf(n.says).text = '六六六！'
      l.playRightAction(l.root, v(245, -130))
    }
  },
)
