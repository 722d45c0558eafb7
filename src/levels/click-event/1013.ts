import { bubble, ClickEvent, denies, drawing, group, level, person, pic, place, replies, v } from '../kit/index.ts'
import { magnifier, magnify } from '../kit/puzzles/magnifier.ts'

export default level(
  1013,
  ClickEvent,
  {
    title: '谁是假女神？',
    nodes: {
      heaven: place('sky'),
      '#clouds': [pic('white-cloud', -165, 130, 190), pic('white-cloud', -215, -95, 240), pic('white-cloud', 215, -65, 240)],
      human2: person('goddess', { pose: 'pray', face: 'smile' }, -215, 45, 290, { frames: [{ pose: 'pray', face: 'laugh' }] }),
      human3: person('moongoddess', { pose: 'stand', face: 'smile' }, 215, 75, 290, {
        frames: [{ pose: 'shrug', face: 'laugh' }],
      }),
      fake: person('goddess', { pose: 'hips', face: 'smirk', clothes: 'fairyBlue' }, -20, -205, 280, {
        frames: [{ pose: 'shrug', face: 'shock' }],
      }),
      confession: bubble('露馅了！', -10, 78, { by: 'fake', hidden: true }),
      cloud: pic('white-cloud', -20, -345, 270),
      mask: group(0, 0, {
        children: {
          '#inside': drawing([{ oval: [0, 0, 100, 50], fill: '#cfe3f7' }], -20, -345, [200, 100]),
          anim: pic('skateboard', -20, -345, 130, { angle: 45 }),
        },
      }),
      redCirle: pic('red-ring', -20, -345, 180, { hidden: true }),
      magnifyingGlass: magnifier(205, -270, 160),
    },
    hint: '真女神会腾云驾雾，假女神嘛……看看脚下。',
    answer: '把放大镜拖到中间女神脚下的云上，云里藏着滑板。',
    caption: '云是租的，滑板是自己的。',
    solve: (f, n) => f.drag(n.magnifyingGlass, n.anim),
    checks: { alsoSolves: n => [n.fake] },
    fail: (f, n) => f.tap(n.human2),
  },
  (l, n) => {
    l.tapWrong(n.human2, n.human3)
    denies(l, n.fake, '如假包换！')
    replies(l, n.human2, '我有仙女证！')
    replies(l, n.human3, '我家住月亮！')
    magnify(l, n, n.anim, {
      markAt: v(196, -378),
      found() {
        n.fake.frame(1)
        n.human2.frame(1)
        n.human3.frame(1)
        l.sound('laughGirls')
        l.say(n.confession)
      },
    })
  },
)
