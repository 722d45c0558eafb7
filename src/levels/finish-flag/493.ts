import {
  area,
  bubble,
  FinishFlag,
  faintHands,
  jumpTo,
  level,
  moveBy,
  moveTo,
  type Node,
  par,
  person,
  pic,
  pinch,
  place,
  scaleTo,
  turnBy,
  v,
  wantsTap,
  wiggle,
} from '../kit/index.ts'

/** Scale at which the boat can carry two, and its largest scale. */
const [ENOUGH, MOST] = [1.5, 2]

export default level(
  493,
  FinishFlag,
  {
    title: '两个人怎样才能都过河？',
    nodes: {
      river: place('river'),
      says: bubble('这船也太小了！', -150, 150, { tail: -1, size: 32, wrong: '我可没推她！' }),
      boy: person('pangpang', { face: 'worried' }, -225, -20, 230, {
        frames: [
          { pose: 'sit', face: 'happy' },
          { pose: 'fall', floats: true },
          { pose: 'peek', face: 'shock', floats: true },
        ],
      }),
      girl: person('yuanyuan', { pose: 'think' }, 160, -20, 230, {
        frames: [
          { pose: 'raise', face: 'laugh' },
          { pose: 'fall', floats: true },
          { pose: 'peek', face: 'shock', floats: true },
        ],
      }),
      '#hands': faintHands(0, -250, 200),
      laughs: bubble('落汤鸡加一！', 165, 150, { by: 'girl', size: 28, hidden: true }),
      ship: pic('rowing-boat', 0, -235, 140, {
        children: {
          '#grip': area(0, 0, 320, 190, { blocks: true }),
          '#duck': pic('duck', -46, 38, 54),
        },
      }),
    },
    hint: '船太小，那就让它变大呀！动动两根手指。',
    answer: '两根手指按住小船，向两边张开，把船放大，再松手。',
    caption: '船长还是那只鸭子。',
    solve: (f, n) => f.pinch(n.ship, 60, 120),
    fail: (f, n) => f.tap(n.girl),
  },
  (l, n) => {
    const { ship: boat, boy, girl } = n
    l.rightPause = 1.5
    let began = 1
    let isPinched = false
    // If the fingers lift before the boat is large enough, that costs nothing: it can be stretched further.
    const judge = () => boat.scale >= ENOUGH && l.solve()
    boat.on('start', touch => {
      began = boat.scale
      if (touch.all.length === 1) isPinched = false
    })
    pinch(
      l,
      boat,
      fraction => {
        boat.scale = Math.min(MOST, Math.max(1, began * fraction))
        isPinched = true
      },
      {
        instead() {
          boat.run(scaleTo(MOST, 0.3))
          l.after(0.3, judge)
        },
      },
    )
    // The two fingers of a pinch give one answer, when the first of them lifts.
    boat.on('up', () => {
      if (l.ignoresTouches) return
      l.clickMusic()
      if (isPinched) judge()
      isPinched = false
    })

    for (const who of [boy, girl]) wantsTap(l, who, () => wiggle(boat))
    l.tap(boy, () => jump(boy, 1))
    l.tap(girl, () => jump(girl, -1))

    l.onRight = () => {
      n.says.active = false
      const aboard = [
        [boy, 2],
        [girl, 46],
      ] as const
      for (const [who, seat] of aboard) {
        who.frame(1)
        who.run(par(jumpTo(boat.x + seat * boat.scale, boat.y + 75, 0.5, { height: 70 }), scaleTo(0.7, 0.5)))
      }
      l.after(0.6, () => {
        l.sound('duck')
        for (const node of [boat, boy, girl]) node.run(moveBy(0, -70, 0.8))
      })
      l.after(1.5, () => l.playRightAction(l.root, v(25, 80)))
    }

    function jump(who: Node, side: number) {
      const home = who.pos
      l.isPlaying = true
      l.clickMusic()
      who.frame(2)
      // His words do not fly along with him.
      n.says.active = who !== boy
      // Over the boat and past the other one's feet, not across his face.
      who.run(moveTo(0, home.y - 80, 0.3), par(moveTo(215 * side, home.y - 180, 0.3), turnBy(360, 0.3)))
      l.after(0.6, () => {
        l.sound('water')
        who.stop()
        who.angle = 0
        who.frame(3)
        l.wrongOn(who)
        if (who === boy) l.say(n.laughs, 1.8)
      })
      l.after(1.1, () => {
        who.pos = home
        who.angle = 0
        who.frame(0)
        n.says.active = !l.isEnd
        l.isPlaying = false
      })
    }
  },
)
