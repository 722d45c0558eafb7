import {
  box,
  bubble,
  level,
  moveBy,
  OptionFlag,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  shelf,
  standing,
  turnBy,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  259,
  OptionFlag,
  {
    title: '请将熊孩子赶走。',
    nodes: {
      room: place('living-room', { ground: -180 }),
      // Before the picture on the wall the drumstick would look painted.
      '#wall': box(121, 100, 186, 136, { fill: '#fdf0dd' }),
      '#mess': [pic('crayon', -60, -385, 70, { angle: 30 }), pic('broken-heart', 0, 0, 1, { hidden: true })],
      smallBoy: person('tiedan', { pose: 'dance', face: 'tongue' }, -190, -260, 230, {
        frames: [
          { pose: 'bow', face: 'shy' },
          { pose: 'fly', face: 'shock' },
        ],
      }),
      angryBoy: person('coach', { pose: 'hips', face: 'angry' }, 60, -200, 350, {
        hidden: true,
        frames: [
          { pose: 'point', face: 'shout', flip: true },
          { pose: 'hips', face: 'smirk' },
        ],
      }),
      says: bubble('别告诉教练！', -180, -78, { tail: 0, wrong: '赶不走我！' }),
      tallBoy: person('coach', { pose: 'stand', face: 'neutral' }, 255, -40, 300),
      '#shelf': shelf(-75, 45, 500),
      bat: standing('broom', -240, 45, 130),
      car: standing('racing-car', -70, 45, 140),
      drumstick: standing('poultry-leg', 90, 45, 120),
    },
    hint: '熊孩子不怕玩具，只怕一个人。',
    answer: '把右边的大人拖到熊孩子旁边，等他生气了，再点他一下。',
    caption: '熊孩子的天敌：认识他妈妈的人。',
    solve(f, n) {
      if (n.tallBoy.active) f.drag(n.tallBoy, [60, -200])
      f.wait(0.2)
      f.tap(n.angryBoy)
    },
    fail: (f, n) => f.tap(n.smallBoy),
  },
  (l, n) => {
    const { tallBoy, angryBoy, smallBoy } = n
    l.rightPause = 1.5
    const provoke = () => {
      l.swap(tallBoy, angryBoy)
      l.sound('angry')
      smallBoy.frame(1)
      wordsOf(n.says).text = '我错了！'
      for (const prop of [n.bat, n.car, n.drumstick]) quipsAtTouch(l, prop, smallBoy, '教练比它可怕！')
      angryBoy.run(l.pulse(1.08, { times: 4 }))
    }
    // Once the coach is angry, a touch on him or on the boy starts the chase.
    l.tap(smallBoy, () => (angryBoy.active ? chase() : l.wrongOn(smallBoy)))
    l.drag(smallBoy, {
      top: true,
      drop({ nudged }) {
        const isCaught = !nudged && tallBoy.active && smallBoy.meets(tallBoy)
        l.goHome(smallBoy)
        if (isCaught) provoke()
      },
    })
    l.drag([tallBoy, n.bat, n.car, n.drumstick], { top: true })
    for (const prop of [tallBoy, n.bat, n.car, n.drumstick]) {
      prop.on('up', () => {
        if (l.isEnd) return
        if (prop === tallBoy && (tallBoy.meets(smallBoy) || Math.hypot(prop.x - angryBoy.x, prop.y - angryBoy.y) < 150)) {
          return provoke()
        }
        prop.pos = l.home(prop)
        if (prop === tallBoy) wiggle(tallBoy)
        else l.after(0.1, () => l.wrongOn(prop))
      })
    }
    onAnyGesture(l, angryBoy, chase)
    function chase() {
      l.isEnd = true
      l.sound('whistle')
      angryBoy.frame(1)
      l.after(0.9, () => {
        l.sound('fly')
        smallBoy.frame(2)
        n.says.active = false
        smallBoy.run(par(moveBy(-500, 200, 0.5), turnBy(-360, 0.5)))
        angryBoy.frame(2)
      })
      l.after(2, () => l.playRightAction(l.root, v(-180, -200)))
    }
  },
)
