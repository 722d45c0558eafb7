import { bubble, ControlNode, curveTo, fadeOut, isTap, level, par, person, pic, place, scaleTo, v } from '../kit/index.ts'

export default level(
  1225,
  ControlNode,
  {
    title: '找到小明吹牛的证据！',
    nodes: {
      room: place('classroom'),
      touchErrorNode: [
        person('xiaoming', { pose: 'hips', face: 'laugh' }, -250, -235, 285, { frames: [{ pose: 'hide', face: 'shy' }] }),
        person('xiaohong', { pose: 'pray', face: 'stars' }, -62, -215, 255, { frames: [{ pose: 'stand', face: 'laugh' }] }),
      ],
      boast: bubble('我上次考试，\n考了100分！', -185, 10, { tail: -2, wrong: '学霸说话，\n还要证据？' }),
      stool: pic('stool', 115, -285, 150),
      stuffed: pic('paper-ball', 150, -95, 60),
      bag: pic('backpack', 115, -150, 150),
      ball: pic('paper-ball', 115, -150, 80, { hidden: true }),
      proof: pic('test-sheet-failed', 130, 56, 190, { hidden: true, scaleX: 1.4 }),
    },
    hint: '书包鼓鼓的，里面塞了什么？多拍几下试试！',
    answer: '连点四下书包，会掉出一个纸团。再点纸团，就是他的59分试卷。',
    caption: '吹牛不上税，可是会掉出来。',
    solve(f, n) {
      f.tap(n.bag, 4)
      f.wait(0.6)
      f.tap(n.ball)
    },
    fail: (f, n) => f.tap(n.touchErrorNode[0]),
  },
  (l, n) => {
    function fallOut() {
      if (n.ball.active) return
      l.clickMusic()
      l.swap(n.stuffed, n.ball)
      n.ball.scale = 0
      n.ball.run(par(scaleTo(1.4, 0.5), curveTo([v(114, -165), v(188, -265), v(200, -290)], 0.5)))
    }
    // The touch area includes the paper that sticks out of the bag.
    n.bag.area = [190, 230]
    l.decoys(n.touchErrorNode, { pulse: 0 })
    l.knock(n.bag, 4, fallOut, [1.3, 1.1, 1.2])
    // The paper that sticks out of the bag can also be pulled out.
    n.bag.on('up', touch => {
      if (l.isEnd || isTap(touch)) return
      const isPulledOut = n.stuffed.active && n.stuffed.contains({ x: touch.startX, y: touch.startY })
      if (isPulledOut) fallOut()
    })
    n.ball.on('start', () => {
      if (l.isEnd) return
      l.isEnd = true
      l.clickMusic()
      for (const gone of [n.ball, n.boast]) gone.active = false
      for (const gone of [n.bag, n.stool]) gone.run(fadeOut(0.3))
      for (const child of n.touchErrorNode) child.frame(1)
      n.proof.scaleY = 0
      n.proof.active = true
      n.proof.run(scaleTo(1.4, 0.2))
      l.sound('movra_dasp_right_ding')
      l.at({ 0.3: () => l.sound('laughGirls'), 1: () => l.playRightAction(l.root, v(140, -240)) })
    })
  },
)
