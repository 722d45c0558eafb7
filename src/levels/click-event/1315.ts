import {
  bubble,
  ClickEvent,
  fadeOut,
  isAway,
  isGivenAway,
  level,
  moveTo,
  person,
  pic,
  place,
  text,
  v,
  wantsTap,
} from '../kit/index.ts'

export default level(
  1315,
  ClickEvent,
  {
    title: '将跨年晚会多余东西移出！',
    cropped: true,
    nodes: {
      bg2: place('night'),
      bg1: place('meadow'),
      moon: pic('full-moon', 235, -20, 200, { hidden: true }),
      banner: pic('banner-flag', 0, 10, 430, {
        children: { '#words': text('跨年晚会', 8, 48, 54, { colour: '#e2433f', outlineWidth: 0 }) },
      }),
      sun: pic('sun-with-face', 205, 145, 150, { z: 1 }),
      human1: person('host', { pose: 'shrug', face: 'worried' }, -60, -230, 300, {
        frames: [{ pose: 'raise', face: 'laugh', flip: true }],
      }),
      works: [-265, 285].map(x => pic('firework', x, 20, 150, { hidden: true })),
      lanterns: [-270, 270].map(x => pic('red-paper-lantern', x, -150, 110)),
      drum: pic('drum', 160, -340, 150),
      says: bubble('这天怎么\n还没黑？', 125, -130, { size: 26, tail: 'left', wrong: '天没黑，\n我黑了！' }),
      dialog: bubble('跨年晚会\n正式开始！', 130, -130, { size: 26, tail: 'left', hidden: true }),
    },
    hint: '跨年得等天黑。天上那位，请往旁边让让！',
    answer: '把太阳往左或往右拖出画面，月亮一升，晚会就开始。',
    caption: '太阳：那我明年再来。',
    solve: (f, n) => f.drag(n.sun, [348, 145], [356, 145]),
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    const { sun, moon } = n
    l.tapWrong(n.human1)
    // The decorations belong to the party: they wiggle, but stay.
    for (const node of [n.banner, n.drum, ...n.lanterns]) wantsTap(l, node)
    l.drag(sun, {
      bounds: null,
      grab: () => l.clickMusic(),
      drop(drop) {
        if (!isAway(l, sun, drop, { below: -180 })) return l.miss(sun, { wrong: !drop.nudged && isGivenAway(l, sun) })
        l.isEnd = true
        sun.active = false
        n.says.active = false
        n.bg1.run(fadeOut(0.4))
        moon.active = true
        // The moon rises to its place in the night sky.
        moon.run(moveTo(230, 126, 0.5))
        l.at({
          0.6() {
            for (const node of n.works) l.pop(node)
            l.sound('yanhua')
            n.human1.frame(1)
            l.pop(n.dialog, 0.2)
          },
          1.3: () => l.playRightAction(l.root, v(42, -390)),
        })
      },
    })
  },
)
