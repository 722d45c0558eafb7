import {
  bubble,
  call,
  distance,
  explains,
  fadeOut,
  fadeTo,
  faintHands,
  level,
  minds,
  moveTo,
  type Node,
  person,
  pic,
  place,
  repeat,
  rightMark,
  SceneState,
  SHOW_AFTER,
  text,
  wantsPull,
} from '../kit/index.ts'

/** Distance at which the hands of the fire boy and the ice boy meet. */
const HANDS_MEET = 210

export default level(
  1033,
  SceneState,
  {
    title: '火娃和冰娃\n怎样躲过天雷？',
    nodes: {
      ground: place('mountain'),
      cloud: pic('storm-cloud', 0, 125, 210),
      zha: person(
        'qiang',
        { clothes: 'trackRed', hair: '#f2562a', face: 'worried', pose: 'point', hold: 'fire' },
        -175,
        -170,
        260,
      ),
      bing: person(
        'boy',
        { clothes: 'trackBlue', hair: '#6cc6f0', face: 'worried', pose: 'point', hold: 'snowflake', flip: true },
        175,
        -170,
        260,
      ),
      he: person('qiang', { clothes: 'hoodieTeal', hair: '#8d65c5', pose: 'hips', face: 'stars' }, 0, -165, 290, {
        hidden: true,
        frames: [{ pose: 'hold', hold: 'teacup-without-handle', face: 'cat' }],
      }),
      dian: pic('lightning', 75, 65, 95, { angle: -20 }),
      dian2: pic('lightning', -75, 65, 95, { angle: 20 }),
      '#hands': faintHands(0, -225, 300),
      umbrella: pic('umbrella', -230, -385, 115),
      clothes: pic('coat', 0, -385, 110),
      needle: pic('sewing-needle', 230, -385, 110, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
      '#rod': text('避雷针？', 230, -318, 28),
      doubts: bubble('伞尖会引雷！', -232, 35, { size: 28, by: 'zha', hidden: true }),
      says: bubble('水刚好烧开！', 215, 5, { by: 'he', hidden: true }),
      rightNode: rightMark(210, -130),
    },
    hint: '一个人扛不住，两个人呢？你有几根手指？',
    answer: '两根手指同时按住火娃和冰娃，把他们拖到一起。',
    caption: '冰加火，等于一壶热水。',
    solve(f, n) {
      const lift = f.other().press(n.bing)
      f.drag(n.zha, n.bing)
      lift()
    },
    fail: (f, n) => f.drag(n.umbrella, n.zha),
  },
  (l, n) => {
    minds(l, n.zha, '这挡不住雷！')
    const { zha, bing, dian, dian2, he } = n
    const held = new Set<Node>()
    /** Seconds since the last lightning, or since one of the two boys was held. */
    let calm = 0
    let isStriking = false

    wantsPull(l, zha, bing)
    explains(l, n.doubts, [
      [zha, '往哪儿躲呀！'],
      [bing, '往哪儿躲呀！'],
      [n.umbrella, '伞尖会引雷！'],
    ])
    for (const hero of [zha, bing]) {
      // Dragging only one of the two boys to the other is wrong: both have to be held.
      const alone = () => {
        l.goHome(hero)
        l.wrongOn(hero)
        l.say(n.doubts, 1.5, '哇，好凉快！')
      }
      l.setTouch(hero, [{ on: hero === zha ? bing : zha, run: alone }], {
        miss: 'wrong',
        grab: () => held.add(hero),
        after: () => held.delete(hero),
      })
    }
    l.setTouch([n.umbrella, n.clothes], [], { miss: 'wrong' })
    l.setTouch(n.needle, [], { after: l.video(n.needle) })
    l.tap(n.cloud, strike)
    l.createResult(merge, 'pinch', SHOW_AFTER)
    l.each(seconds => {
      if (l.isEnd) return
      calm = held.size > 0 ? 0 : calm + seconds
      if (calm > 3) strike()
      if (held.size === 2 && distance(zha, bing) < HANDS_MEET) merge()
    })

    function bolt(node: Node, target: Node) {
      const { x, y } = l.home(node)
      node.run(
        moveTo(target.x, target.y + 110, 0.3),
        call(() => node.at(x, y)),
      )
    }
    function strike() {
      if (isStriking) return
      isStriking = true
      calm = 0
      bolt(dian, bing)
      bolt(dian2, zha)
      l.after(0.3, () => {
        l.sound('thunder')
        // The boys flicker by opacity and not by hiding, since hidden nodes cannot be held.
        for (const hero of [zha, bing]) hero.run(repeat(15, fadeTo(0, 0.033), fadeTo(255, 0.033)))
        calm = 0
        // The next lightning waits until the boys have stopped flickering.
        l.after(1.05, () => {
          isStriking = false
        })
      })
    }
    function merge() {
      l.isEnd = true
      for (const hero of [zha, bing]) {
        hero.stop()
        hero.opacity = 255
        hero.run(fadeOut(0.5))
      }
      l.at({
        0.8() {
          l.sound('scale')
          l.appear(he, 0.5)
        },
        1.5: () => bolt(dian, he),
        1.8() {
          l.sound('thunder')
          he.frame(1)
          he.run(l.shake(4, { distance: 8, seconds: 0.1 }))
        },
        2.1: () => l.say(n.says),
        2.9: () => l.playRightAction(),
      })
    }
  },
)
