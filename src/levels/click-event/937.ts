import {
  area,
  bubble,
  ClickEvent,
  group,
  knocks,
  level,
  liesOn,
  moveBy,
  moveTo,
  NUDGE,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  repeat,
  replies,
  swipe,
  turnBy,
  turnTo,
  v,
  wiggle,
} from '../kit/index.ts'

export default level(
  937,
  ClickEvent,
  {
    title: '女神的翅膀去哪了？',
    nodes: {
      hall: place('sky'),
      goddess: person('goddess', { pose: 'shrug', face: 'sad' }, -175, -170, 380, { blocks: true }),
      goddessWing: group(-175, -170, {
        hidden: true,
        children: {
          '#wings': pic('angel-wings', 0, 15, 350),
          '#winged': person('goddess', { pose: 'pray', face: 'happy' }, 0, 0, 380),
        },
      }),
      closet: pic('wardrobe', 205, -265, 260, { children: { videoIcon: pic('video-mark', 80, 90, 50) } }),
      birdWingNode: pic('angel-wings', 205, -85, 286, { children: { flutter: area(0, 10, 300, 120) } }),
      bird: pic('front-facing-baby-chick', 205, -95, 120),
      bag: pic('handbag', 10, -375, 110),
      says: bubble('谁借走了\n我的翅膀？', -175, 156, { size: 32, wrong: '翅膀不能\n叠呀！' }),
      thanks: bubble('我只是\n试飞一下……', 45, -30, { by: 'bird', hidden: true, size: 26, tail: 'right' }),
    },
    hint: '一只小鸡，怎么会有这么大的翅膀？',
    answer: '连点三下小鸡的翅膀，等翅膀飞起来，再把它拖给女神。',
    caption: '小鸡：借来的翅膀，飞得再高也要还。',
    solve(f, n) {
      if (n.flutter.active) f.tap(n.flutter, 3)
      f.wait(0.5)
      f.drag(n.birdWingNode, n.goddess)
    },
    fail: (f, n) => f.tap(n.bag),
  },
  (l, n) => {
    const wings = n.birdWingNode
    l.staysCalm(...n.goddessWing.children)
    replies(l, n.goddess, '我背后空空的！')
    l.tapWrong(n.bag, n.goddess)
    l.tap(n.closet, l.video(n.closet))
    knocks(l, n.flutter, {
      times: 3,
      idle: 2,
      done: loosen,
      each() {
        l.clickMusic()
        wings.stop()
        wings.angle = 0
        wings.run(turnBy(30, 0.1), repeat(2, turnBy(-60, 0.1), turnBy(60, 0.1)), turnBy(-30, 0.1))
      },
    })
    // The wings can also be pulled off the chick's back.
    swipe(l, n.flutter, NUDGE, loosen)
    l.bothWays(wings, n.goddess, undefined, () => !n.flutter.active)
    l.tapCounts(n.goddess)
    function loosen() {
      if (!n.flutter.active) return
      n.flutter.active = false
      l.sound('wings')
      l.say(n.thanks, 2)
      wings.run(moveBy(0, 200, 0.3))
      l.setHome(wings, v(wings.x, wings.y + 200))
      l.after(0.3, () => {
        l.drag(wings, { top: true, drop: ({ tapped }) => give(tapped) })
        quipsAtTouch(l, wings, n.goddess, '别扇我呀！')
      })
    }
    function give(tapped: boolean) {
      if (tapped) return wiggle(wings)
      if (!liesOn(wings, n.goddess)) return l.miss(wings, { wrong: !wings.meets(n.goddess) })
      l.isEnd = true
      n.says.active = false
      n.thanks.active = false
      wings.run(par(turnTo(360, 0.3), moveTo(n.goddessWing.x, n.goddessWing.y, 0.3)))
      l.after(0.3, () => {
        wings.active = false
        l.sound('magic')
        l.swap(n.goddess, n.goddessWing)
        n.goddessWing.run(l.hop(2, { height: 30 }))
        l.say(n.thanks)
      })
      l.after(1, () => l.playRightAction(l.root, v(30, 85)))
    }
  },
)
