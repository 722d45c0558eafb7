import {
  area,
  bubble,
  isGivenAway,
  isOnItsWay,
  level,
  liesOn,
  minds,
  onWord,
  person,
  pic,
  place,
  quips,
  quipsAtTouch,
  rightMark,
  SceneState,
  text,
  trembles,
} from '../kit/index.ts'

export default level(
  1298,
  SceneState,
  {
    title: '如何成为　　　　？',
    nodes: {
      ground: place('playground'),
      man1: onWord('　　　　', text('校园明星', 0, 0, 52, { colour: '#e2452f', outline: '#fffdf5', z: 2 })),
      man2: person('pangpang', { pose: 'think', face: 'worried' }, 0, -195, 310),
      man5: person('pangpang', { pose: 'sing', face: 'love', wear: 'sunglasses' }, 0, -195, 310, { hidden: true }),
      man6: person('lele', { pose: 'cheer', face: 'stars' }, -228, -240, 240, { hidden: true }),
      dialogueNode: bubble('我想当明星\n我要出道', 150, 60, { tail: -1, size: 32 }),
      overHead: area(0, -5, 180, 70),
      man3: pic('microphone', -245, -375, 120),
      man4: pic('guitar', 272, -365, 135),
      drum: pic('loudspeaker', 135, -390, 100, { button: ['onBtn', '3'] }),
      rightNode: rightMark(228, -215),
    },
    hint: '“明星”离他并不远，抬头看看。',
    answer: '把题目里的“校园明星”四个字拖到男孩身上。',
    caption: '出道只需要四个字。',
    solve: (f, n) => f.drag(n.man1, n.man2),
    fail: (f, n) => f.drag(n.man3, n.man2),
  },
  (l, n) => {
    minds(l, n.man2, '这样不会红！')
    const isHis = () => [n.man2, n.dialogueNode, n.overHead].some(node => liesOn(n.man1, node))
    trembles(l, n.man1)
    l.bothWays(n.man1, n.man2)
    quips(l, n.man1, n.man2, '喇叭成明星了！', { onto: n.drum })
    quipsAtTouch(l, n.man3, n.man2, '我一开口，\n人都跑光！')
    quipsAtTouch(l, n.man4, n.man2, '我弹吉他，\n像弹棉花！')
    for (const node of [n.man1, n.man3, n.man4]) {
      l.drag(node, {
        bounds: null,
        grab: () => l.clickMusic(),
        drop({ nudged }) {
          l.clickMusic()
          if (node !== n.man1 || !isHis())
            return l.miss(node, { wrong: node !== n.man1 || (!nudged && !isOnItsWay(l, node, n.man2) && isGivenAway(l, node)) })
          l.isEnd = true
          l.at({
            0.5() {
              for (const old of [n.man1, n.man3, n.man4]) old.active = false
              l.swap(n.man2, n.man5)
              n.man6.active = true
              n.dialogueNode.active = false
              l.say(n.dialogueNode, undefined, '出道了')
              l.sound('cheer')
              n.man5.run(l.shake(4, { axis: 'y' }))
              n.man6.run(l.shake(10, { distance: 5 }))
            },
            2() {
              // The words go back to their place in the question.
              n.man1.pos = l.home(n.man1)
              n.man1.active = true
              l.playRightAction()
            },
          })
        },
      })
    }
  },
)
