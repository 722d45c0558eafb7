import {
  area,
  bubble,
  fadeOut,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  pinch,
  place,
  replies,
  rightMark,
  SceneState,
  swipe,
  TAP_SLOP,
} from '../kit/index.ts'

export default level(
  1096,
  SceneState,
  {
    title: '老爷爷想吃什么？',
    nodes: {
      ground: place('forest'),
      smoke: [pic('smoke-puff', -130, 0, 80, { opacity: 190 }), pic('smoke-puff', 135, 45, 110, { opacity: 190 })],
      leafNode: area(0, -200, 290, 200, {
        children: {
          leaf1: pic('leaf-parcel-half', -70, 0, 200),
          leaf2: pic('leaf-parcel-half', 70, 0, 200, { scaleX: -1 }),
        },
      }),
      chickenNode: pic('roast-chicken', 0, -200, 170, { hidden: true }),
      manNode: person('beggar', { pose: 'sit', face: 'think', hair: '#d9d6e8' }, 0, -25, 270, {
        frames: [{ pose: 'hug', face: 'love' }],
      }),
      talk: bubble('什么东西这么香？', 130, 150, { tail: -1 }),
      found: bubble('原来是它！', -215, 62, { by: 'manNode', hidden: true }),
      hedgehog: pic('hedgehog', 265, -250, 110, { button: ['onBtn', '1'] }),
      calabashNode: pic('gourd', -220, -388, 110),
      mooncakeNode: pic('moon-cake', 0, -388, 105),
      meatNode: pic('pork', 220, -388, 110),
      rightNode: rightMark(20, 60),
    },
    hint: '香味是从哪儿飘出来的？他正坐在上面呢。',
    answer: '两根手指放在荷叶包上，向两边撑开。',
    caption: '找了半天，原来坐在屁股底下。',
    solve: (f, n) => f.pinch(n.leafNode, 100, 240),
    fail: (f, n) => f.tap(n.hedgehog),
  },
  (l, n) => {
    const { manNode: man, leafNode: leaf, chickenNode: chicken } = n
    replies(l, n.hedgehog, '我扎嘴！')
    l.setTouch([n.calabashNode, n.mooncakeNode, n.meatNode])
    l.setTouch(man, [], {
      miss: 'stay',
      move() {
        const { x, y } = l.home(man)
        if (Math.max(Math.abs(man.x - x), Math.abs(man.y - y)) <= 50) return
        l.clickMusic()
        man.active = false
        n.talk.active = false
      },
    })
    pinch(l, leaf, fraction => fraction > 1 && unwrap(), { instead: unwrap })
    // One finger can also peel a leaf off, unless that finger is left over from a pinch.
    let isPinched = false
    leaf.on('start', () => {
      isPinched = false
    })
    leaf.on('move', ({ id, all }) => {
      // A thumb that merely rests beside the parcel holds the phone.
      isPinched ||= all.some(
        other => other.id !== id && (other.maxDistance > TAP_SLOP || leaf.contains({ x: other.startX, y: other.startY })),
      )
    })
    swipe(l, leaf, 40, () => isPinched || unwrap())
    function unwrap() {
      if (l.isEnd) return
      l.isEnd = true
      l.clickMusic()
      n.talk.active = false
      leaf.scale = 1.3
      n.leaf1.run(moveBy(-50, 0, 0.4), fadeOut(0.2))
      n.leaf2.run(moveBy(50, 0, 0.4), fadeOut(0.2))
      chicken.scale = 1.3
      // The smell rises from the chicken.
      n.smoke[0]!.run(moveTo(-40, -85, 0.4))
      n.smoke[1]!.run(moveTo(45, -45, 0.4))
      l.appear(chicken, 0.4)
      l.after(0.4, () => {
        l.sound('yummy')
        chicken.run(l.pulse(1.23, { times: 2 }))
      })
      // The man comes back, wherever he was sent: he smells the food.
      if (!man.active) man.at(-480, -130)
      man.active = true
      man.frame(1)
      man.run(moveTo(-225, -130, 0.5))
      l.after(0.6, () => l.say(n.found))
      l.after(1.2, () => l.playRightAction())
    }
  },
)
