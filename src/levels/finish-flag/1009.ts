import {
  bubble,
  call,
  distanceFromHome,
  FinishFlag,
  fadeOut,
  jumpTo,
  level,
  liesOn,
  minds,
  NUDGE,
  pic,
  picture,
  place,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1009,
  FinishFlag,
  {
    title: '小羊太重，灰狼抱不动，\n怎么给他减减负？',
    nodes: {
      farm: place('farm'),
      wolf: pic('wolf-tired', -215, -205, 300, { frames: [picture('wolf-standing', 300)] }),
      lamb: pic('sheep-shorn', 75, -230, 235),
      wool: pic('sheep-coat', 98, -205, 265),
      carrot: pic('carrot', -90, -385, 95),
      rope: pic('skipping-rope', 265, -372, 115),
      words: bubble('抱、抱不动……', -190, 5, { by: 'wolf', tail: -1 }),
    },
    hint: '他到底是胖，还是穿得多？',
    answer: '把小羊身上的羊毛拖开，放到旁边的空地上。',
    caption: '减肥成功：脱了件毛衣。',
    solve: (f, n) => f.drag(n.wool, [130, 90]),
    fail: (f, n) => f.drag(n.rope, n.wolf),
  },
  (l, n) => {
    const { wolf, lamb, wool } = n
    minds(l, wolf, '我的老腰……')
    // The cross leaves his face free.
    n.rope.on('up', ({ maxDistance }) => maxDistance > NUDGE && liesOn(n.rope, wolf) && l.playWrongAction(wolf, v(0, -70)))
    l.items({
      moves: [wool, n.rope],
      fixed: [n.carrot, lamb, wolf],
      onto: [lamb, wolf],
      right: wool,
      unjudged: [wool],
      finish: node => node === wool && distanceFromHome(l, wool) > 100,
    })
    l.onRight = () => {
      l.sound('sheep')
      wool.run(fadeOut(0.1))
      wolf.frame(1)
      lamb.order = 99
      lamb.run(jumpTo(wolf.x - 8, 5, 0.35, { height: 60 }), l.hop(3, { seconds: 0.25, silent: true }))
      n.words.active = false
      n.words.at(30, -70)
      // The lamb has jumped past by then.
      l.after(0.35, () => l.say(n.words, undefined, '轻得像朵云！'))
      wolf.run(
        wait(0.1),
        l.hop(4, { seconds: 0.25 }),
        call(() => l.playRightAction(l.root, v(110, -190))),
      )
    }
  },
)
