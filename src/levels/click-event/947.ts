import {
  area,
  bubble,
  ClickPlaces,
  jumpTo,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  scaleTo,
  trembles,
  v,
} from '../kit/index.ts'

export default level(
  947,
  ClickPlaces,
  {
    title: '漂洋过海去看女神！',
    nodes: {
      ocean: place('sea'),
      water: area(0, -205, 702, 450),
      // A bridge may hang above the horizon, but a tap there is none on the water.
      '#sky': area(0, 0, 702, 100, { blocks: true }),
      sea: area(0, -200, 260, 150, { blocks: true }),
      '#shore': pic('sand-heap', -255, -215, 300, { blocks: true, exactTouch: true }),
      '#island': pic('sand-heap', 220, -222, 380, { blocks: true, exactTouch: true }),
      man: person('scholar', { pose: 'wave', face: 'love' }, -245, -85, 260, {
        frames: [
          { pose: 'jump', face: 'happy' },
          { pose: 'bow', face: 'love' },
        ],
      }),
      goddess: person('goddess', { pose: 'stand', face: 'smile' }, 255, -80, 270, { frames: [{ pose: 'pray', face: 'laugh' }] }),
      boat: pic('rowing-boat', -235, -375, 150, { children: { videoIcon: pic('video-mark', 60, 40, 46) } }),
      phone: pic('phone-call', 0, -375, 115),
      hotAirBalloon: pic('hot-air-balloon', 235, -365, 140),
      says: bubble('就差一座桥！', -215, 95, { tail: -1, size: 30 }),
    },
    hint: '那么长一句话，横在上面多浪费。',
    answer: '把题目拖到海面上，当桥用。',
    caption: '一字一步，走到你面前。',
    solve: (f, n) => f.drag(n.man.parent!.part('title'), n.sea),
    fail: (f, n) => f.drag(n.phone, n.sea),
  },
  (l, n) => {
    minds(l, n.man, '我不会游泳！')
    const title = l.root.part('title')
    trembles(l, title)
    l.tapWrong(n.man, n.goddess, n.water, n.sea)
    const sail = l.video(n.boat)
    if (n.boat.part('videoIcon').active) l.tap(n.boat, sail)
    else l.prop(n.boat)
    l.prop(n.phone)
    l.prop(n.hotAirBalloon)
    quipsAtTouch(l, n.boat, n.man, '我晕船……')
    quipsAtTouch(l, n.phone, n.man, '要见真人！')
    quipsAtTouch(l, n.hotAirBalloon, n.man, '我恐高……')
    l.prop(title, { onto: [n.water, n.sea], done: cross })
    l.tapCounts(n.water, n.sea)
    function cross() {
      l.isEnd = true
      n.says.active = false
      title.run(par(moveTo(n.sea.x, n.sea.y, 0.2), scaleTo(0.71, 0.2)))
      for (const step of [0.2, 0.4, 0.6, 0.8]) l.after(step, () => l.clickMusic())
      l.after(0.2, () => {
        n.man.frame(1)
        n.man.run(jumpTo(-130, -52, 0.2, { height: 30 }), jumpTo(115, -44, 0.6, { height: 30, count: 3 }))
      })
      l.at({
        1() {
          n.man.frame(2)
          n.goddess.frame(1)
          l.sound('sparkle')
        },
        1.3: () => l.playRightAction(l.root, v(-85, -70)),
      })
    }
  },
)
