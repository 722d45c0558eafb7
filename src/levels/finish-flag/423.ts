import { bubble, FinishFlag, level, liesOn, person, pic, pickUp, place, v, wiggle, wordsOf } from '../kit/index.ts'

export default level(
  423,
  FinishFlag,
  {
    title: '黑板在哪里？',
    nodes: {
      room: place('plain-white'),
      bagArray: [pic('blackboard', 0, 60, 500, { opacity: 0 }), pic('paintbrush', 190, -330, 150)],
      '#ledge': [
        pic('chalk', -3, -72, 90, { tint: '#f58fa6' }),
        pic('chalk', 90, -72, 90),
        pic('chalk', 183, -72, 90, { tint: '#4fa9d8' }),
      ],
      teacher: person('lin', { pose: 'shrug', face: 'surprised' }, -215, -290, 290, {
        frames: [{ pose: 'hips', face: 'laugh' }],
      }),
      says: bubble('谁把黑板刷白了？', 40, -200, { tail: 'left', size: 30 }),
    },
    hint: '黑板还在墙上，只是被刷白了。地上的刷子能刷白，也能刷……',
    answer: '按住刷子，在老师头顶的白墙上来回刷，黑板就慢慢出来了。',
    caption: '黑板：刷墙的时候能不能看一眼？',
    solve(f, n) {
      f.drag(n.bagArray[1], [0, 60])
      f.rub(n.bagArray[1], 60, 100)
    },
    fail: 'none',
  },
  (l, n) => {
    const [board, brush] = n.bagArray
    // A bare finger does not paint: the brush wiggles.
    n.room.on('up', () => {
      if (!l.ignoresTouches) wiggle(brush)
    })
    l.drag(brush, {
      top: true,
      move({ dx, dy }) {
        if (!liesOn(brush, board) || board.opacity >= 255) return
        // Long strokes paint more.
        board.opacity += 1 + Math.hypot(dx, dy) / 20
        // The blackboard need not be painted completely.
        if (board.opacity < 200) return
        board.opacity = 255
        l.solve()
      },
    })
    pickUp(l, brush, board)
    l.onRight = () => {
      l.release(brush)
      l.goHome(brush, 0.3)
      n.teacher.frame(1)
      l.sound('sparkle')
      wordsOf(n.says).text = '好，继续上课！'
      l.playRightAction(l.root, v(50, -340))
    }
  },
)
