import {
  area,
  call,
  fadeOut,
  level,
  minds,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  scaleTo,
  wantsPull,
  wiggle,
} from '../kit/index.ts'

export default level(
  914,
  SceneState,
  {
    title: '帮他找到房门的钥匙！',
    nodes: {
      hall: place('dining-room'),
      doorNode1: pic('door', 200, -5, 420, { button: ['onBtn', '1'] }),
      doorNode2: pic('door-open', 158, -5, 420, { scaleX: -1, hidden: true }),
      girlNode: person('sister', { pose: 'wave', face: 'happy', flip: true }, 205, -95, 235, { hidden: true }),
      boyNode: person('youngman', { pose: 'shrug', face: 'worried' }, -180, -190, 330, {
        frames: [{ pose: 'stand', face: 'laugh' }],
      }),
      pocketNode: area(-180, -250, 150, 130, { children: { patch: pic('pocket', 26, 0, 54) } }),
      electricNode: pic('hit-flash', -180, -265, 170, { hidden: true, scale: 0.5 }),
      keyNode: pic('key', -60, -260, 110, { hidden: true }),
      pinNode: pic('safety-pin', -290, -390, 105),
      magnetNode: pic('magnet', 20, -390, 110),
      axeNode: pic('axe', 280, -385, 120, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
      rightNode: rightMark(255, -270),
    },
    hint: '钥匙是铁做的，什么能把它吸出来？',
    answer: '把磁铁拖到他的口袋上吸出钥匙，再用钥匙开门。',
    caption: '钥匙一直在口袋里装睡。',
    solve(f, n) {
      if (!n.keyNode.active) f.drag(n.magnetNode, n.pocketNode)
      f.wait(0.8)
      f.drag(n.keyNode, n.doorNode1)
    },
    fail: (f, n) => f.drag(n.magnetNode, n.doorNode1),
  },
  (l, n) => {
    let isPulled = false
    minds(l, n.boyNode, '今晚睡客厅……')
    replies(l, n.doorNode1, '我只认钥匙！')
    l.staysCalm(n.boyNode)
    // The pocket sounds of metal, which hints at the key in it.
    n.pocketNode.on('up', () => {
      if (l.ignoresTouches || n.keyNode.active) return
      l.sound('metal')
      wiggle(n.patch, 5)
    })
    l.setTouch(n.pinNode)
    l.setTouch(n.axeNode, [], { after: l.video(n.axeNode) })
    wantsPull(l, n.magnetNode)
    l.setTouch(n.magnetNode, [{ on: n.boyNode, run: pullKey }], { miss: 'wrong' })
    l.setTouch(n.keyNode, [
      {
        on: n.doorNode1,
        when: () => isPulled,
        run() {
          l.isEnd = true
          n.keyNode.active = false
          l.sound('doorOpen')
          l.swap(n.doorNode1, n.doorNode2)
          n.girlNode.active = true
          n.boyNode.frame(1)
          l.clickMusic()
          l.after(0.5, () => l.playRightAction())
        },
      },
    ])
    l.tapCounts(n.doorNode1)
    function pullKey() {
      if (isPulled) return l.goHome(n.magnetNode)
      isPulled = true
      l.sound('electric')
      n.electricNode.active = true
      const flicker = [0.6, 0.5, 0.6, 0.5].map(size => scaleTo(size, 0.1))
      n.electricNode.run(
        ...flicker,
        fadeOut(0.1),
        call(() => {
          l.goHome(n.magnetNode)
          n.keyNode.active = true
        }),
      )
    }
  },
)
