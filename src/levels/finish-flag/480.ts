import {
  area,
  bubble,
  FinishFlag,
  leadsTo,
  level,
  moveBy,
  moveTo,
  noUse,
  person,
  pic,
  place,
  rainDown,
  raindrops,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  480,
  FinishFlag,
  {
    title: '别让她的头发淋湿。',
    nodes: {
      street: place('park'),
      sun: pic('sun', -255, 130, 130),
      cloud: pic('storm-cloud', 90, 120, 280),
      drops: raindrops(-20, 40),
      bagArray: [
        area(90, -100, 250, 420),
        person('xueer', { pose: 'hide', face: 'cry' }, 90, -190, 280, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      ],
      umbrella: pic('leaf-fluttering-in-wind', -110, -375, 120, { button: ['onBtn', '1'] }),
      towel: pic('newspaper', 60, -385, 110, { button: ['onBtn', '1'] }),
      stays: bubble('我不走！', -110, 150, { by: 'cloud', size: 30, hidden: true }),
      says: bubble('我刚洗的头！', -130, 20, { tail: 2, size: 30, wrong: '发型要毁啦！' }),
    },
    hint: '云只有那么大，雨也只下那么一块地方。',
    answer: '不用伞，把阿舞拖到云的外面去。',
    caption: '局部有雨，就不要站在局部。',
    solve: (f, n) => f.drag(n.bagArray[1], [-220, -190]),
    fail: (f, n) => f.tap(n.umbrella),
  },
  (l, n) => {
    const [rain, girl] = n.bagArray
    rainDown(n.drops, 230)
    noUse(l, n.says, [
      [n.umbrella, '那是蚂蚁的伞！'],
      [n.towel, '纸一淋就破！'],
    ])
    leadsTo(l, n.sun, n.cloud, [n.says, '太阳也怕淋雨！'])
    n.cloud.on('up', () => {
      if (l.ignoresTouches) return
      wiggle(n.cloud)
      l.say(n.stays, 1)
    })
    l.drag(girl, {
      top: true,
      drop() {
        l.clickMusic()
        if (Math.abs(girl.x - rain.x) > 160) l.solve()
        else l.goHome(girl, 0.2)
      },
    })
    l.onRight = () => {
      girl.frame(1)
      l.sound('thanks')
      // Moves the girl well away from the last raindrops.
      const dry = girl.x < rain.x ? Math.max(-190, Math.min(girl.x, -110)) : 200
      girl.run(moveTo(dry, l.home(girl).y, 0.15))
      // On the right there is too little room for both: the cloud drifts off, and her words come out of the rain.
      if (dry > 0) {
        for (const node of [n.cloud, ...n.drops]) node.run(moveBy(-140, 0, 0.3))
        n.says.x = girl.x + 15
      }
      wordsOf(n.says).text = '这边没下雨！'
      l.playRightAction(l.root, v(dry + (dry < rain.x ? 190 : -190), -245))
    }
  },
)
