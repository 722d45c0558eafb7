import {
  fadeOut,
  forever,
  isTap,
  jumpTo,
  level,
  minds,
  moveTo,
  type Node,
  onAnyGesture,
  onWord,
  person,
  pic,
  picture,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
  text,
  trembles,
  turnBy,
  turnTo,
  wiggle,
} from '../kit/index.ts'

const egg = (x: number) =>
  pic('egg', x, -100, 170, {
    frames: [picture('hatching-chick-brown', 170)],
    children: { '#name': text('英雄', 0, -10, 44, { hidden: true, colour: '#e2452f' }) },
  })

export default level(
  875,
  SceneState,
  {
    title: '　　藏在哪颗蛋里？',
    nodes: {
      farm: place('farm', { ground: -80 }),
      hen: pic('rooster-mother', -225, 60, 150),
      lightNode1: pic('light-rays', 0, -100, 420, { hidden: true }),
      eggNode: [egg(-220), egg(0), egg(220)],
      championNode: person('champion', { pose: 'cheer' }, 0, -90, 310, { hidden: true }),
      lightNode2: pic('energy-wave', 0, -350, 260, { hidden: true, anchor: [0, 0.5] }),
      eyeglassNode: pic('glasses', -150, -370, 130, { children: { videoIcon: pic('video-mark', 46, 36, 46) } }),
      magnifierNode: pic('magnifying-glass-tilted-left', 150, -370, 120),
      textNode: onWord('　　', text('英雄', 0, 0, 50, { z: 6, colour: '#e2452f', outline: '#fffdf5' })),
      rightNode: rightMark(0, 160),
    },
    hint: '蛋都长得一样，写上名字就不一样了。',
    answer: '把题目里的“英雄”拖到随便哪颗蛋上，再点那颗蛋。',
    caption: '你说他在哪儿，他就在哪儿。',
    solve(f, n) {
      if (n.textNode.active) f.drag(n.textNode, n.eggNode[2])
      for (const egg of n.eggNode) if (egg.children[0]?.active) f.tap(egg)
    },
    fail: (f, n) => f.tap(n.eggNode[0]),
  },
  (l, n) => {
    const { championNode: hero, eggNode: eggs, eyeglassNode: glasses, lightNode1: glow, lightNode2: ray, textNode: name } = n
    let named: Node | undefined
    trembles(l, name)
    minds(l, n.hen, '轻点，我的娃！')
    quipsAtTouch(l, glasses, n.hen, '蛋可不近视！')
    l.setTouch(
      name,
      eggs.map(on => ({
        on,
        run() {
          l.clickMusic()
          named = on
          name.active = false
          on.children[0]!.active = true
        },
      })),
    )
    l.tapCounts(...eggs)
    l.setTouch(n.magnifierNode)
    l.setTouch(glasses, [], {
      after: l.video(glasses, () => {
        l.isEnd = true
        l.sound('beam')
        glasses.run(moveTo(0, -370, 0.1))
        n.magnifierNode.active = false
        ray.active = true
        ray.run(turnTo(-45, 1), turnTo(-90, 0.5), fadeOut(0.3))
        l.after(1.8, () => hatch(eggs[1]))
      }),
    })
    for (const egg of eggs) {
      onAnyGesture(l, egg, touch => {
        if (egg !== named) {
          return isTap(touch) ? l.wrongOn(egg) : wiggle(name)
        }
        l.isEnd = true
        hatch(egg)
      })
    }

    function hatch(egg: Node) {
      // The hero will stand before her.
      if (egg === eggs[0]) n.hen.run(jumpTo(110, 36, 0.5, { height: 60 }))
      glow.at(egg.x, egg.y)
      glow.active = true
      glow.run(forever(turnBy(360, 4)))
      egg.run(l.pulse(1.3, { times: 3, seconds: 0.32 }))
      l.at({
        0: () => l.sound('crack'),
        0.5: () => l.sound('crack'),
        1() {
          l.sound('scale')
          egg.active = false
          hero.x = egg.x * 0.88
          l.appear(hero, 0.2)
          hero.run(l.hop(2, { seconds: 0.4 }))
        },
        1.6() {
          l.sound('chick')
          n.hen.run(l.hop(2, { seconds: 0.3, height: 30, silent: true }))
          for (const other of eggs) if (other !== egg) other.frame(1)
        },
        2.5: () => l.playRightAction(),
      })
    }
  },
)
