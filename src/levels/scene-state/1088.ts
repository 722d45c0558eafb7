import {
  bubble,
  drawing,
  fadeOut,
  headArt,
  level,
  minds,
  moveBy,
  person,
  pic,
  place,
  pushButton,
  rightMark,
  SceneState,
} from '../kit/index.ts'

export default level(
  1088,
  SceneState,
  {
    title: '发射火箭！',
    nodes: {
      ground: place('desert'),
      puffs: [-60, 60, 180].map(x => pic('smoke-puff', x, -235, 190, { hidden: true })),
      fireNode2: pic('fire', 60, -235, 130, { hidden: true, angle: 180 }),
      shade: drawing([{ oval: [0, 0, 95, 13], fill: '#321b41', alpha: 0.2 }], 60, -188, [0, 0]),
      rocketNode: pic('rocket-upright', 60, -20, 380, { children: { pilot: pic(headArt('xiaoming', 'happy'), 0, 18, 84) } }),
      cook: person('worker', { pose: 'point', face: 'cat' }, -255, -165, 220, {
        button: ['onBtn', '1'],
        frames: [{ face: 'cry' }],
      }),
      wood: pic('firewood', -160, -292, 120),
      // The touch area includes the firewood.
      fireNode1: pic('fire', -160, -252, 100, { area: [120, 160] }),
      fish: pic('fish-on-stick', -122, -171, 150),
      startBtnNode: pushButton('开 始', 60, -385, 240, { face: '#f2625a', foot: '#cc4540' }),
      asks: bubble('火呢？', 235, 110, { by: 'rocketNode', tail: -1 }),
      says: bubble('我的烤鱼……', -190, 5, { hidden: true }),
      rightNode: rightMark(60, -100),
    },
    hint: '火箭火箭，没有火怎么飞？',
    answer: '把烤鱼的那团火拖到火箭上。',
    caption: '火箭上天了，鱼还是生的。',
    solve: (f, n) => f.drag(n.fireNode1, n.rocketNode),
    fail: (f, n) => f.tap(n.cook),
  },
  (l, n) => {
    const { rocketNode: rocket, fireNode1: loose, fireNode2: flame, startBtnNode: start } = n
    l.setTouch(start, [], {
      miss: 'stay',
      grab: () => l.clickMusic(),
      after() {
        const { x, y } = l.home(start)
        if (Math.abs(start.x - x) > 200 || Math.abs(start.y - y) > 90) start.active = false
        else l.goHome(start)
      },
    })
    minds(l, n.cook, '想吃我的鱼？')
    const { order } = loose
    // The fire may also be put under the engine.
    l.setTouch(
      loose,
      [rocket, flame].map(on => ({ on, run: ignite })),
      { after: () => (loose.order = order) },
    )

    function ignite() {
      l.isEnd = true
      l.sound('dianran')
      n.asks.active = false
      l.swap(loose, flame)
      for (const node of [rocket, flame]) node.run(l.pulse(1.2, { times: 2 }))
      l.after(0.4, () => {
        n.cook.frame(1)
        l.say(n.says)
      })
      l.after(0.8, () => {
        l.sound('rocket')
        n.shade.active = false
        n.puffs.forEach((puff, i) => {
          l.appear(puff, 0.2)
          puff.run(moveBy((i - 1) * 60, 0, 1), fadeOut(0.5))
        })
        for (const node of [rocket, flame]) node.run(moveBy(0, 1000, 1))
      })
      l.after(1.8, () => l.playRightAction())
    }
  },
)
