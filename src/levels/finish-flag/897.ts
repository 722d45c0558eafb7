import { FinishFlag, group, level, person, pic, place, replies, turnPages, v, WIDTH } from '../kit/index.ts'

export default level(
  897,
  FinishFlag,
  {
    title: '哪个小姐姐\n刚从海边回来？',
    nodes: {
      street: place('street'),
      page1: group(0, 0, {
        children: {
          a: person('xiaomei', { pose: 'wave' }, -232, -200, 300, { button: ['onBtn', '1'] }),
          b: person('woman', { pose: 'hold', hold: 'umbrella' }, 0, -190, 320, { button: ['onBtn', '1'] }),
          c: person('sister', { pose: 'phone' }, 215, -200, 290, { button: ['onBtn', '1'] }),
          // A crab that hints at the one on the next page.
          friend: pic('crab', 330, -395, 110, { offstage: true }),
        },
      }),
      page2: group(WIDTH, 0, {
        children: {
          d: person('lady', { pose: 'read' }, -170, -190, 320, { button: ['onBtn', '1'], offstage: true }),
          e: person('goddess', { pose: 'shrug', face: 'pain' }, 130, -185, 320, {
            button: ['onBtn', '99'],
            offstage: true,
            frames: [{ face: 'shock' }],
          }),
          crab: pic('crab', 215, -320, 110, { button: ['onBtn', '99'], offstage: true }),
          '#shell': pic('spiral-shell', 30, -385, 90),
        },
      }),
      hand: pic('backhand-index-pointing-right', 215, -400, 84),
    },
    hint: '一张照片装不下所有人，往旁边翻翻。',
    answer: '向左划到下一页，点被螃蟹夹住裙子的小姐姐。',
    caption: '螃蟹：别走，我也想进城。',
    solve(f, n) {
      if (n.page2.x > 10) f.swipe(n.b, -90, 0)
      f.wait(0.5)
      f.tap(n.e)
    },
    fail: (f, n) => (n.page1.x === 0 ? f.tap(n.a) : f.tap(n.d)),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightCode = 99
    const turn = turnPages(l, [n.page1, n.page2], {
      turned(page) {
        n.hand.active = page === 0
      },
    })
    replies(l, n.a, '我去逛街了！')
    replies(l, n.b, '我去买伞了！')
    replies(l, n.c, '我在家玩手机。')
    replies(l, n.d, '我去图书馆了。')
    for (const pointer of [n.hand, n.friend]) l.tap(pointer, () => turn(-1))
    l.onRight = target => {
      n.e.frame(1)
      // The crab does not let go.
      for (const node of [n.e, n.crab]) node.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
      l.sound('scream')
      l.playRightAction(l.root, v(l.root.fromWorld(target.toWorld()).x, 120))
    }
  },
)
