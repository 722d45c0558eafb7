import {
  area,
  bubble,
  call,
  edgeAt,
  fadeOut,
  hide,
  level,
  liesOn,
  person,
  pic,
  place,
  quips,
  rightMark,
  SceneState,
  takerOf,
  wait,
} from '../kit/index.ts'

export default level(
  1282,
  SceneState,
  {
    title: '给同学们解暑！',
    nodes: {
      yard: place('playground'),
      touchNode: area(0, -60, 400, 540),
      m1: pic('sun-with-face', 60, 120, 180),
      m2: person('xiaoming', { pose: 'sit', face: 'dizzy' }, -215, -205, 270, { frames: [{ pose: 'lift', face: 'laugh' }] }),
      m3: person('yuanyuan', { pose: 'stand', face: 'pain' }, 0, -205, 270, { frames: [{ pose: 'dance', face: 'happy' }] }),
      m4: person('pangpang', { pose: 'kneel', face: 'dizzy' }, 215, -205, 270, {
        frames: [{ pose: 'cold', face: 'cat', wear: ['scarf'] }],
      }),
      m5: pic('soft-ice-cream', -225, -390, 95),
      m6: pic('folding-hand-fan', 0, -390, 95),
      m7: pic('ice', 225, -390, 95),
      dialogueNode1: bubble('好热啊，\n热死了！', -215, 0, { tail: -1, wrong: '我快\n烤熟了！' }),
      rightNode: rightMark(60, 100),
    },
    hint: '冰棍不够分，谁这么热情，就请谁走。',
    answer: '把太阳拖到画面外面去。',
    caption: '太阳公公，提前下班！',
    solve: (f, n) => f.drag(n.m1, [345, 100]),
    fail: (f, n) => f.drag(n.m5, n.m2),
  },
  (l, n) => {
    for (const prop of [n.m1, n.m5, n.m6, n.m7]) {
      l.drag(prop, {
        top: true,
        bounds: null,
        drop({ touch, nudged }) {
          l.clickMusic()
          const taker = takerOf(l, prop)
          if (prop === n.m1 && (edgeAt(touch) || (!taker && !liesOn(prop, n.touchNode)))) return cool()
          l.miss(prop, { wrong: prop !== n.m1 || (!nudged && !!taker) })
        },
      })
    }
    const friends = [n.m2, n.m3, n.m4]
    for (const friend of friends) {
      quips(l, n.m5, friend, '还没舔就化了！')
      quips(l, n.m6, friend, '越扇越热！')
      quips(l, n.m7, friend, '一抱就化成水了！')
    }
    function cool() {
      l.isEnd = true
      n.m1.run(
        fadeOut(0.3),
        hide,
        call(() => {
          n.dialogueNode1.active = false
          for (const friend of friends) friend.frame(1)
        }),
      )
      for (const [i, friend] of friends.entries()) friend.run(wait(0.5 + i * 0.2), l.shake(3, { axis: 'y' }))
      l.after(0.5, () => l.sound('laughBoys'))
      l.after(1.5, () => l.playRightAction())
    }
  },
)
