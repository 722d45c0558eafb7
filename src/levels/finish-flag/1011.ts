import {
  bubble,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  level,
  minds,
  moveBy,
  moveTo,
  onAnyGesture,
  pic,
  picture,
  place,
  repeat,
  TAP_SLOP,
  turnTo,
  v,
  wait,
  wiped,
} from '../kit/index.ts'

export default level(
  1011,
  FinishFlag,
  {
    title: '灰狼又不洗碗，\n帮狼太太想个办法！',
    nodes: {
      kitchen: place('kitchen'),
      peek: pic('frying-pan', -95, -215, 190, { angle: -25, area: [240, 130] }),
      wife: pic('she-wolf-angry', -185, -195, 310, {
        frames: [picture('she-wolf', 310)],
        children: { anger: [pic('anger-symbol', -95, 130, 55), pic('anger-symbol', 98, 145, 42)] },
      }),
      wolf: pic('wolf-standing', 180, -195, 310, { frames: [picture('wolf-tired', 310)] }),
      flowers: pic('bouquet', -270, -390, 95),
      duster: pic('feather-duster', 0, -385, 110, { angle: 60 }),
      dishes: pic('bowl', 270, -390, 110),
      // Placed so that the wolf's wife holds the pan by its handle.
      pan: pic('frying-pan', -34, -212, 170, { hidden: true, angle: 12, scaleX: -1 }),
      says: bubble('碗？明天再洗！', 165, 25, { by: 'wolf', tail: 0 }),
      star: pic('glowing-star', 108, -65, 80, { opacity: 0 }),
      speakNode: bubble('这就去洗！', 190, 25, { by: 'wolf', hidden: true }),
    },
    hint: '狼太太背后好像藏着什么。',
    answer: '在狼太太身上划一下，她会亮出平底锅，再把锅拖给灰狼。',
    caption: '平底锅：别看我，我是来排队等洗的。',
    solve(f, n) {
      if (!n.pan.active) f.swipe(n.wife, 60, 0)
      f.wait(0.3)
      f.drag(n.pan, n.wolf)
    },
    fail(f, n) {
      f.swipe(n.wife, 60, 0)
      f.wait(0.3)
      f.drag(n.pan, n.wife)
    },
  },
  (l, n) => {
    const { pan, peek, wife, wolf } = n
    minds(l, wolf, '碗又不会跑！')
    const show = () => {
      l.sound('metal')
      l.swap(peek, pan)
      wife.frame(1)
      for (const node of n.anger) node.active = false
      // A tap on him now means a blow. She has nothing more to give, but a last hasty tap on her is still free.
      l.tapFree(wolf)
      l.after(1, () => l.tapCounts(wife))
    }
    onAnyGesture(l, peek, touch => {
      show()
      if (wolf.contains(touch)) l.solve()
    })
    l.tapFree(wife)
    // A stroke across the wolf's wife also brings out the pan behind her, even if it began beside her.
    let pieces = 0
    wiped(l, wife, () => ++pieces > 1 && !pan.active && show())
    n.anger.forEach((node, i) => {
      node.run(wait(0.1 * i), forever(l.pulse(1.15)))
    })
    l.items({
      moves: [pan, n.flowers, n.duster, n.dishes],
      fixed: [wife, wolf],
      right: pan,
      goal: wolf,
      finish(node, on, { travelled }) {
        if (node === wife && travelled > TAP_SLOP && !pan.active) show()
        // The pan overlaps the wife from the start: dropping it on her is wrong only if its middle lies on her.
        l.forgive(node === pan && !wife.draws(pan.toWorld()))
        return node === pan && on.includes(wolf)
      },
    })
    l.tapCounts(wolf)
    l.onRight = () => {
      n.says.active = false
      pan.run(moveTo(60, -120, 0.1), turnTo(-50, 0.2), turnTo(10, 0.2))
      l.at({
        0.4: () => {
          l.sound('gong')
          wolf.frame(1)
          wolf.run(moveBy(50, 0, 0.4))
          pan.run(moveTo(125, -385, 0.3))
        },
        0.9: () => {
          n.star.run(repeat(2, fadeIn(0.2), fadeOut(0.2)))
          l.say(n.speakNode)
        },
        1.5: () => l.playRightAction(l.root, v(20, -190)),
      })
    }
  },
)
