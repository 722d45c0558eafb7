import { box, bubble, level, moveTo, type Node, OptionFlag, person, pic, place, scaleBy, v, wordsOf } from '../kit/index.ts'

const bubbleAt = (x: number, y: number, size: number) => pic('soap-bubble', x, y, size)

export default level(
  230,
  OptionFlag,
  {
    title: '哪个泡泡最大？',
    nodes: {
      bath: place('bathroom'),
      btn1: bubbleAt(-220, 80, 120),
      btn2: bubbleAt(0, 110, 130),
      btn3: bubbleAt(220, 70, 125),
      btn4: bubbleAt(-90, -110, 128),
      btn5: bubbleAt(140, -120, 122),
      duck: pic('duck-body', -215, -350, 140, { children: { '#beak': pic('duck-beak', 58, 22, 38) } }),
      girl: person('sister', { pose: 'think' }, 225, -325, 220, { frames: [{ pose: 'cheer' }] }),
      says: bubble('都差不多嘛', 20, -350, { tail: 'right', size: 30, wrong: '差点戳破！' }),
      '#wall': box(0, 0, 0, 0),
    },
    hint: '泡泡碰到泡泡，会怎么样？',
    answer: '把泡泡拖到一起，五个合成一个大泡泡，再点它。',
    caption: '团结就是力量，泡泡也懂。',
    solve(f, n) {
      const all = [n.btn1, n.btn2, n.btn3, n.btn4, n.btn5]
      f.wait(1)
      for (const node of all.slice(1)) {
        if (!node.active) continue
        const first = all.find(other => other.active)!
        if (first === node) continue
        f.drag(node, [first.x, first.y])
        f.wait(1.2)
      }
      f.tap(all.find(node => node.active)!)
    },
    fail: (f, n) => f.tap(n.btn2),
  },
  (l, n) => {
    const all = [n.btn1, n.btn2, n.btn3, n.btn4, n.btn5]
    const swallowed = new Set<Node>()
    let times = 0
    for (const node of all) {
      l.drag(node, {
        gate: () => !swallowed.has(node),
        drop({ tapped, touch }) {
          if (!tapped) return
          if (times < 4) return l.playWrongAction(l.root, l.root.fromWorld(touch))
          l.sound('pop')
          n.girl.frame(1)
          wordsOf(n.says).text = '这个最大！'
          node.run(l.pulse(1.08, { times: 3 }))
          l.playRightAction(l.root, v(0, -190))
        },
      })
    }
    const reach = (node: Node) => node.width * node.scaleX * 0.48
    const meet = (a: Node, b: Node) => Math.hypot(a.x - b.x, a.y - b.y) < reach(a) + reach(b)
    l.each(() => {
      if (l.isEnd) return
      all.forEach((node, i) => {
        for (const other of all.slice(i + 1)) {
          const areFree = !swallowed.has(node) && !swallowed.has(other)
          if (areFree && meet(node, other)) merge(node, other)
        }
      })
    })
    function merge(node: Node, other: Node) {
      // A bubble that is held stays under the finger, so that a single stroke can gather them all.
      const [big, small] = l.isHeld(other) ? [other, node] : [node, other]
      swallowed.add(small)
      l.release(small)
      if (!l.isHeld(big)) big.run(moveTo(small.x, small.y, 0.2))
      else small.run(moveTo(big.x, big.y, 0.2))
      l.after(0.22, () => {
        l.sound('bubble')
        small.active = false
        big.run(scaleBy(++times === 4 ? 1.7 : 1.15, 0.15))
        if (times < 4) return
        l.release(big)
        big.run(moveTo(0, 0, 0.3))
      })
    }
  },
)
