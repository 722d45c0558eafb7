import {
  chalk,
  distanceFromHome,
  fadeOut,
  hide,
  level,
  NUDGE,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  wantsPull,
} from '../kit/index.ts'

export default level(
  1168,
  SceneState,
  {
    title: '小明上课总是低头干什么？',
    nodes: {
      room: place('classroom'),
      '#board': chalk('数学课', 0, 118),
      man1: person('xiaoming', { pose: 'stand', face: 'read' }, 0, -108, 320),
      man2: person('xiaoming', { pose: 'hold', hold: 'nothing', face: 'love' }, 0, -108, 320, { hidden: true }),
      desk: pic('exam-desk', 0, -320, 280),
      chick: pic('hatching-chick', 0, -190, 112),
      bag1: pic('backpack', 0, -190, 170),
      rightNode: rightMark(185, -60),
    },
    hint: '书包摆在课桌上，挡住了什么？',
    answer: '把书包从小明面前拖开。',
    caption: '上课孵小鸡，下课叫妈妈。',
    solve: (f, n) => f.drag(n.bag1, [-240, -340]),
    fail: 'none',
  },
  (l, n) => {
    replies(l, n.man1, '嘘！小声点！')
    wantsPull(l, n.bag1)
    l.drag(n.bag1, {
      drop() {
        if (distanceFromHome(l, n.bag1) <= NUDGE) return l.goHome(n.bag1)
        l.isEnd = true
        l.swap(n.man1, n.man2)
        n.bag1.run(fadeOut(0.3), hide)
        l.sound('curtain')
        l.at({ 0.5: () => l.sound('chick'), 1.5: () => l.playRightAction() })
      },
    })
  },
)
