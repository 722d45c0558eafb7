import { area, bubble, ClickEvent, level, moveBy, person, pic, place, swipe, v, wiggle } from '../kit/index.ts'

export default level(
  1351,
  ClickEvent,
  {
    title: '小明是在写作业吗？',
    nodes: {
      room: place('plain-yellow'),
      '#rug': pic('rug', 0, -330, 560),
      gamer: person('xiaoming', { pose: 'read', hold: 'game-console', face: 'laugh' }, -10, -75, 290, {
        frames: [{ pose: 'cry', face: 'cry', hold: 'nothing' }],
      }),
      poster: pic('picture-frame', -10, -60, 440, {
        children: { '#boy': person('xiaoming', { pose: 'write', face: 'happy' }, 0, -10, 250) },
      }),
      touchNode: area(-10, -60, 420, 360),
      dropped: pic('game-console', -60, -300, 110, { hidden: true }),
      mother: person('mother', { pose: 'hips', face: 'angry' }, 238, -155, 340, { hidden: true }),
      gameBoy: pic('computer-game', -200, -385, 110),
      food: pic('crisps', 180, -385, 105),
      says: bubble('嗯，写得真认真', 175, 172, { size: 28, by: '', tail: 'right', wrong: '他才不上当！' }),
      dialog: bubble('不好好写作业！\n海报给你撕了！', 205, 92, { size: 28, by: 'mother', hidden: true }),
    },
    hint: '十分钟了，他怎么一动不动？',
    answer: '那是一张海报！在上面横着一划，把它撕下来。',
    caption: '妈妈：海报画得不错，作业呢？',
    solve: (f, n) => f.swipe(n.touchNode, 200, 0),
    fail: (f, n) => f.tap(n.food),
  },
  (l, n) => {
    // His mother has much to say.
    l.rightPause = 2
    for (const node of [n.gameBoy, n.food]) l.prop(node, { tapNow: true })
    // A tap makes the poster wiggle: it hangs loose.
    l.tap(n.touchNode, () => {
      l.clickMusic()
      wiggle(n.poster)
    })
    swipe(l, n.touchNode, 80, direction => {
      if (l.isEnd) return
      l.isEnd = true
      l.sound('tear')
      n.says.active = false
      n.poster.run(moveBy(direction === 'left' ? -600 : 600, -60, 0.5))
      l.at({
        0.8() {
          l.sound('angry')
          n.mother.active = true
        },
        1.5() {
          n.gamer.frame(1)
          n.dropped.active = true
          l.sound('cryBoy')
        },
        2: () => l.pop(n.dialog),
        3: () => l.playRightAction(l.root, v(0, -370)),
      })
    })
  },
)
