import {
  area,
  box,
  bubble,
  isGivenTo,
  level,
  person,
  pic,
  picture,
  pinch,
  place,
  quips,
  rightMark,
  SceneState,
} from '../kit/index.ts'

export default level(
  1359,
  SceneState,
  {
    title: '帮助小明保住\n自己的压岁钱！',
    nodes: {
      home: place('new-year'),
      // Covers the plant, whose leaves would grow out of his ears.
      '#wall': box(-253, -122, 116, 124, { fill: '#fde4d3' }),
      m1: person('father', { pose: 'point', face: 'smirk' }, -215, -210, 360, { button: ['clickMusic'] }),
      m2: person('father', { pose: 'shrug', face: 'shock' }, -200, -210, 360, { hidden: true }),
      m7: area(150, -390, 120, 190, { anchor: [0.5, 0] }),
      m4: person('xiaoming', { pose: 'pray', face: 'teary' }, 150, -390, 200, { anchor: [0.5, 0], area: [260, 250] }),
      m3: person(
        'xiaoming',
        { pose: 'hold', face: 'smirk', hold: 'red-envelope-full', clothes: 'suit', wear: 'sunglasses' },
        150,
        -215,
        350,
        { hidden: true },
      ),
      m6: pic('red-envelope', -40, -345, 100, { frames: [picture('red-envelope-full', 120)] }),
      dialogueNode1: bubble('你还太小了！压岁钱\n爸爸帮你保管！', -140, 70, { tail: -1, size: 32, wrong: '帮你花……不，存！' }),
      dialogueNode2: bubble('我长大了，\n该给我了！', 170, 60, { hidden: true, size: 32, width: 275 }),
      piggy: pic('piggy-bank', 290, -365, 100, { button: ['onBtn', '3'] }),
      rightNode: rightMark(-20, -330),
    },
    hint: '爸爸说他太小，那就让他快快长大。',
    answer: '两根手指按住小明向外拉，把他拉大，再把红包拖给他。',
    caption: '长大只要一秒，红包归我保管。',
    solve: (f, n) => [f.pinch(n.m4, 60, 120), f.drag(n.m6, n.m4)],
    fail: (f, n) => f.drag(n.m6, n.m4),
  },
  (l, n) => {
    const { m4: boy, m6: money } = n
    let isGrown = false
    let size = 1
    boy.on('start', () => {
      size = boy.scaleX
      if (!l.isEnd && !isGrown) l.clickMusic()
    })
    const spread = (fraction: number) => {
      // Fingers that closed first make him grow as soon as they part. While they meet, the fraction is 0.
      size = Math.max(size, 1 / (fraction || 1))
      grow(size * fraction)
    }
    pinch(l, boy, spread, { instead: () => grow(1.6) })
    function grow(wanted: number) {
      if (isGrown) return
      boy.scale = Math.min(1.7, Math.max(1, wanted))
      n.m7.scale = boy.scaleX
      if (boy.scaleX < 1.6) return
      isGrown = true
      l.sound('scale')
      n.dialogueNode1.active = false
      n.dialogueNode2.active = true
      n.dialogueNode2.run(l.pulse(1.15, { times: 5, seconds: 0.2 }))
    }
    const refuse = () => {
      money.frame(0)
      l.miss(money)
    }
    const rules = [
      { on: n.m7, when: () => isGrown, run: keep },
      { on: boy, when: () => !isGrown, run: refuse },
    ]
    l.setTouch(money, rules, {
      miss: 'wrong',
      dropSound: true,
      top: true,
      grab: () => money.frame(1),
      after() {
        money.frame(0)
        // The piggy bank stands at the feet of the grown boy: what lies on it touches him, too.
        if (isGivenTo(l, money, n.piggy)) l.miss(money)
      },
    })
    quips(l, money, n.m1, '小猪也归我管！', { onto: n.piggy })
    function keep() {
      l.isEnd = true
      for (const gone of [n.dialogueNode2, money, n.m7]) gone.active = false
      l.swap(boy, n.m3)
      l.sound('laughBoys')
      n.m3.run(l.shake(5, { distance: 20, axis: 'y' }))
      l.at({
        0.1: () => l.swap(n.m1, n.m2),
        0.8: () => l.say(n.dialogueNode2, undefined, '我现在可以\n自己保管了吧！'),
        1.5: () => l.playRightAction(),
      })
    }
  },
)
