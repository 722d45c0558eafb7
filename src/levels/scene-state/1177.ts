import { area, level, liesOn, minds, person, pic, place, replies, rightMark, SceneState, wiggle } from '../kit/index.ts'

export default level(
  1177,
  SceneState,
  {
    title: '帮助小明补作业！',
    nodes: {
      table: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'cry' }, 0, 188, 195, { frames: [{ face: 'happy' }] }),
      homework: pic('homework-torn', -60, -165, 350),
      rightFaceNode: area(2, -241, 50, 50),
      posNode: area(2, -241, 0, 0),
      pen: pic('fountain-pen', -265, -380, 120),
      eraser: pic('eraser', 250, -40, 120),
      nevusNode: pic('homework-piece', 225, -310, 198, { angle: 24 }),
      plaster: pic('adhesive-bandage', 20, -208, 92, { hidden: true }),
      rightNode: rightMark(190, -230),
    },
    hint: '“补”作业，不一定要用笔哦。',
    answer: '把右下角的碎纸片拖到作业的缺口上，补好它。',
    caption: '老师说的“补”，是这个补吗？',
    solve: (f, n) => f.drag(n.nevusNode, n.rightFaceNode),
    fail: (f, n) => f.tap(n.pen),
  },
  (l, n) => {
    replies(l, n.boy, '呜，缺了一块！')
    minds(l, n.boy, '呜，还漏风呢！')
    for (const tool of [n.pen, n.eraser]) {
      l.drag(tool, {
        top: true,
        grab: () => l.clickMusic(),
        drop: ({ tapped }) => l.miss(tool, { wrong: tapped || liesOn(tool, n.homework) }),
      })
    }
    // The torn page can also be dragged to its missing piece.
    l.drag(n.homework, { drop: ({ tapped }) => (tapped ? wiggle(n.homework) : l.goHome(n.homework)) })
    l.setTouch(n.nevusNode, [
      {
        on: n.homework,
        run() {
          l.isEnd = true
          l.clickMusic()
          n.nevusNode.pos = n.posNode.pos
          n.nevusNode.angle = 0
          n.boy.frame(1)
          l.pop(n.plaster, 0.2)
          l.sound('lineUp')
          l.after(0.2, () => l.playRightAction())
        },
      },
    ])
  },
)
