import { distance } from '../../engine/index.ts'
import type { Node } from '../kit/index.ts'
import { box, bubble, ClickEvent, group, level, person, pic, place, v, wordsOf } from '../kit/index.ts'
import { lookThrough, magnifier } from '../kit/magnifier.ts'

export default level(
  1395,
  ClickEvent,
  {
    title: '考场安检！',
    nodes: {
      gate: place('corridor'),
      guard: person('guard', { pose: 'hips' }, -235, -30, 270, { frames: [{ pose: 'salute', face: 'happy' }] }),
      pupil: person('tiedan', { pose: 'shrug', face: 'worried' }, 235, -40, 250, { frames: [{ pose: 'cry', face: 'cry' }] }),
      '#table': box(0, -320, 640, 60, { fill: '#d99556', line: '#b9743a', lineWidth: 6, round: 16 }),
      bag: pic('backpack-blue', 0, -175, 290),
      mask: group(0, 0, {
        '#inside': box(0, -185, 210, 220, { fill: '#2c4a7a', round: 30 }),
        '#book': pic('exercise-book', 0, -235, 80),
        phone1: pic('phone', -55, -150, 90),
        spitBall1: pic('paper-ball', 55, -140, 70),
      }),
      rings: [v(-55, -150), v(55, -140)].map(({ x, y }) => pic('red-ring', x, y, 120, { hidden: true, z: 1 })),
      magnifyingGlass: magnifier(225, -340, 130),
      says: bubble('包里只有书！', 130, 130, { size: 28 }),
    },
    hint: '用放大镜把书包照一遍，不止一样东西。',
    answer: '把放大镜拖到书包上，找出里面的手机和小抄纸团。',
    caption: '铁蛋：它们自己跳进去的。',
    solve(f, n) {
      f.drag(n.magnifyingGlass, n.phone1, n.spitBall1)
    },
    fail: 'none',
  },
  (l, n) => {
    const { magnifyingGlass: glass, mask } = n
    const hidden: readonly Node[] = [n.phone1, n.spitBall1]
    lookThrough(glass, mask)
    l.drag(glass, {
      move() {
        lookThrough(glass, mask)
        hidden.forEach((thing, i) => {
          const ring = n.rings[i]!
          if (ring.active || distance(glass.toWorld(), thing.toWorld()) > 45) return
          ring.active = true
          l.sound('surprise')
        })
        if (l.closed || n.rings.some(one => !one.active)) return
        l.isEnd = true
        n.guard.frame(1)
        n.pupil.frame(1)
        wordsOf(n.says).text = '被发现了……'
        l.after(0.8, () => l.playRightAction(l.root, v(0, -390)))
      },
    })
  },
)
