import {
  box,
  bubble,
  drawing,
  FinishFlag,
  group,
  level,
  liesOn,
  person,
  pic,
  picture,
  place,
  points,
  type Shape,
  v,
  wordsOf,
} from '../kit/index.ts'

const [LOW, HIGH] = [-42.3, 42.7]

/** The cord on which the boy wears the key. */
const cord: Shape[] = [{ line: points('-22,46 0,32 22,46'), stroke: '#cc4540', width: 5 }]

export default level(
  677,
  FinishFlag,
  {
    title: '我被锁在门外了，快开锁！',
    nodes: {
      corridor: place('corridor'),
      plate: box(70, -60, 440, 510, {
        fill: '#f0b26b',
        line: '#8f5a2c',
        lineWidth: 16,
        round: 14,
        children: {
          '#panel': box(0, 50, 380, 330, { fill: '#f7c98c', round: 12 }),
          '#foot': box(0, -185, 380, 90, { fill: '#e09f56', round: 12 }),
        },
      }),
      bagArray: [
        pic('old-key', 225, -358, 80, {
          z: 1,
          angle: -45,
          area: [110, 110],
          children: { '#cord': drawing(cord, 0, 0, [0, 0], { angle: 45 }) },
        }),
        box(70, -130, 170, 56, { fill: '#b9c5dc', line: '#8e9dbf', lineWidth: 5, round: 12 }),
        pic('locked', 70, 20, 170, { button: ['clickMusic'], frames: [picture('unlocked', 170)] }),
      ],
      pins: [-90, 230].map(x =>
        group(x, 40, {
          children: {
            '#spring': box(0, 62, 16, 107, { fill: '#8e9dbf', round: 6, anchor: [0.5, 1] }),
            '#pin': box(0, 0, 44, 84, { fill: '#ffc93c', line: '#e0a21c', lineWidth: 5, round: 12 }),
          },
        }),
      ),
      open: pic('door-open', 70, -60, 510, { hidden: true }),
      boy: person('xiaoming', { pose: 'hug', face: 'worried' }, 225, -300, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('这些机关都是啥？', 10, -330, { tail: 'right', size: 30 }),
    },
    hint: '机关只是好看。开锁要用什么？',
    answer: '别管弹簧和滑块，钥匙就挂在他脖子上，拖到锁上。',
    caption: '最好的开锁技巧：带钥匙。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[2]),
    fail: 'none',
  },
  (l, n) => {
    const [key, slider, lock] = n.bagArray
    l.drag(slider, { axis: 'x', top: true, bounds: { x: -60, y: -400, width: 260, height: 800 }, drop: () => l.clickMusic() })
    for (const holder of n.pins) {
      const [spring, pin] = [holder.part('#spring'), holder.part('#pin')]
      const stretch = () => {
        spring.scaleY = Math.max(0.05, 1 - (pin.y - LOW) / (HIGH - LOW))
      }
      stretch()
      l.drag(pin, {
        moves: false,
        move({ dy }) {
          const y = pin.y + dy
          if (y < LOW || y > HIGH) return
          pin.y = y
          stretch()
        },
        drop: () => l.clickMusic(),
      })
    }
    l.bothWays(key, lock, () => l.solve())
    l.drag(key, {
      top: true,
      drop() {
        l.clickMusic()
        if (liesOn(key, lock)) l.solve()
      },
    })
    l.onRight = () => {
      key.active = false
      lock.frame(1)
      l.sound('unlock')
      l.after(0.5, () => {
        for (const part of [n.plate, slider, lock, ...n.pins]) part.active = false
        n.open.active = true
        l.sound('doorOpen')
      })
      n.boy.frame(1)
      wordsOf(n.says).text = '开了！'
      l.after(0.8, () => l.playRightAction(l.root, v(-200, -150)))
    }
  },
)
