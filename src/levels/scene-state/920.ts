import {
  box,
  bubble,
  fadeOut,
  leadsTo,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  standing,
  table,
  wordsOf,
} from '../kit/index.ts'

export default level(
  920,
  SceneState,
  {
    title: '下面谁工作最辛苦？',
    nodes: {
      office: place('office'),
      // Covers the plant, whose leaves would grow out of the helmet.
      '#wall': box(250, -27, 84, 126, { fill: '#eef3e6' }),
      // Covers the books, which would stand on the bald head.
      '#desk': box(-22, -54, 114, 72, { fill: '#eef3e6' }),
      chefBtn: person('chef', { pose: 'hips' }, -235, -180, 300, { button: ['onBtn', '1'] }),
      bossBtn: person('worker', { pose: 'lift', face: 'pain' }, 235, -180, 300, { button: ['onBtn', '1'] }),
      coder: person('baldman', { pose: 'hips', face: 'smile' }, 0, -180, 300, { frames: [{ pose: 'cry', face: 'cry' }] }),
      hairNode: pic('wig', 0, -82, 170),
      '#table': table(0, -325, 180, 70),
      '#laptop': standing('laptop', 0, -325, 105),
      says: bubble('我写程序，不累不累', 0, 95, { size: 28, wrong: '他五点就下班！' }),
      rightNode: rightMark(0, -395),
    },
    hint: '谁的头发，好像不太合身？',
    answer: '把中间那个人的头发拖开：头发都累没了。',
    caption: '程序员：头发没了，程序还没好。',
    solve: (f, n) => f.drag(n.hairNode, [130, 80]),
    fail: (f, n) => f.tap(n.chefBtn),
  },
  (l, n) => {
    const { hairNode: wig } = n
    const home = l.home(wig)
    l.rightPause = 1.5
    leadsTo(l, n.coder, wig)
    l.drag(wig, {
      drop() {
        if (Math.abs(wig.x - home.x) <= 30 && Math.abs(wig.y - home.y) <= 30) return
        l.isEnd = true
        l.clickMusic()
        wig.run(par(moveBy(0, 60, 0.3), fadeOut(0.3)))
        n.coder.frame(1)
        l.sound('pull')
        wordsOf(n.says).text = '好吧，很累……'
        l.after(0.2, () => l.playRightAction())
      },
    })
  },
)
