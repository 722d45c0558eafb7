import {
  bubble,
  forever,
  group,
  leadsTo,
  level,
  moveBy,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  teacher,
  turnPages,
} from '../kit/index.ts'

const SECOND = 700
const puff = (x: number, y: number, size: number) => pic('smoke-puff', x, y, size, { opacity: 170, offstage: x > 200 })

export default level(
  1150,
  SceneState,
  {
    title: '这股子烟是怎么来的？',
    nodes: {
      touchNode: group(0, 0, {
        children: {
          '#back': group(SECOND, 0, { children: { '#place': place('classroom-back') } }),
          '#front': place('classroom'),
          teacher: teacher('lin', { pose: 'think', face: 'grumpy' }, -225, -210, 320),
          '#question': bubble('这股烟是\n怎么来的？', -195, 45, { wrong: '臭，可是\n没冒烟！' }),
          boy: person('xiaoming', { pose: 'hold', hold: 'teacup-without-handle', face: 'surprised' }, 10, -240, 280, {
            button: ['onBtn', '1'],
          }),
          bin: pic('waste-bin', 225, -310, 140, { button: ['onBtn', '3'] }),
          cook: person('pangpang', { pose: 'eat', hold: 'chopsticks' }, SECOND - 120, -160, 310, {
            button: ['onBtn', '2'],
            offstage: true,
            frames: [{ pose: 'shrug', face: 'shock' }],
          }),
          '#desk': pic('school-desk', SECOND - 35, -310, 390),
          water: pic('hot-pot', SECOND + 55, -160, 190, { offstage: true }),
          guest: teacher('lin', { pose: 'hold', hold: 'chopsticks', face: 'love' }, SECOND + 480, -200, 320, { hidden: true }),
          yan: group(0, 0, {
            children: {
              puffs: [puff(130, 105, 130), puff(260, 80, 190), puff(420, 95, 250), puff(590, 70, 260), puff(745, 5, 190)],
            },
          }),
          order: bubble('给我留点毛肚！', SECOND + 150, 30, { tail: 1, hidden: true }),
        },
      }),
      rightNode: rightMark(-35, -330),
    },
    hint: '烟是从右边飘过来的，过去看看。',
    answer: '向左划，翻到教室后面，点桌上的火锅。',
    caption: '老师：没收！……先尝一口。',
    solve(f, n) {
      if (n.touchNode.x === 0) f.swipe(n.teacher, -130, 0)
      f.wait(0.5)
      f.tap(n.water)
    },
    fail: (f, n) => f.tap(n.boy),
  },
  (l, n) => {
    n.puffs.forEach((node, i) => {
      node.run(forever(moveBy(-22, 8, 0.9 + i * 0.1), moveBy(22, -8, 0.9 + i * 0.1)))
    })
    replies(l, n.boy, '这是凉的！')
    replies(l, n.cook, '我只负责吃！')
    leadsTo(l, n.puffs, n.yan)
    turnPages(l, [n.touchNode], { width: SECOND, min: 60, early: true })
    // A long stroke that begins on the hotpot turns the page, and does not count as a touch on the hotpot.
    onAnyGesture(l, n.water, () => {
      l.isEnd = true
      l.sound('surprise')
      n.cook.frame(1)
      n.guest.active = true
      n.guest.run(moveTo(SECOND + 235, n.guest.y, 0.4))
      l.after(0.5, () => l.say(n.order))
      l.after(0.1, () => l.playRightAction())
    })
  },
)
