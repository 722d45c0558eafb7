import {
  bubble,
  ClickEvent,
  call,
  denies,
  fadeOut,
  level,
  minds,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  replies,
  scaleTo,
  teacher,
  turnBy,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1310,
  ClickEvent,
  {
    title: '谁弄坏的椅子？',
    nodes: {
      room: place('classroom'),
      human1: teacher('lin', { pose: 'hips', face: 'angry' }, -230, -135, 340),
      chair: pic('chair-broken', -225, -345, 180),
      human2: person('qiang', { pose: 'hold', face: 'shy', hold: 'crisps', clothes: 'tShirt' }, -30, -185, 270, {
        breathes: false,
      }),
      human3: person('tiedan', { face: 'shy', clothes: 'tShirt' }, 155, -185, 270, {
        breathes: false,
        frames: [{ face: 'shock' }, { pose: 'bow', face: 'cry', flip: true }],
      }),
      leg: pic('chair-leg', 116, -264, 112, { area: [96, 112] }),
      cloth2: pic('long-coat', -30, -245, 150, { tint: '#4fa9d8' }),
      cloth3: pic('long-coat', 155, -245, 150, { tint: '#ff8a3d' }),
      redRing1: pic('red-ring', 116, -384, 142, { hidden: true }),
      redRing2: pic('red-ring', -190, -372, 110, { hidden: true }),
      dialog1: bubble('刚刚打架的是谁？', -170, 120),
      dialog2: bubble('去跟他赔礼道歉！', -170, 120, { hidden: true }),
    },
    hint: '椅子少了一条腿，谁多了一条腿？',
    answer: '把右边同学的橙色外套拖开，椅子腿就藏在里面。',
    caption: '别人两条腿走路，他用三条。',
    solve: (f, n) => f.drag(n.cloth3, [300, -100]),
    checks: { alsoSolves: n => [n.leg] },
    fail: (f, n) => f.tap(n.human2),
  },
  (l, n) => {
    const find = (ring: typeof n.redRing1) =>
      call(() => {
        l.clickMusic()
        l.pop(ring, 0.2)
      })
    l.tapWrong(n.chair, n.human1, n.human2)
    denies(l, n.human3, '不是我！', n.cloth3)
    replies(l, n.human2, '我只喊了加油！')
    minds(l, n.human1, '椅子会自己坏吗？')
    l.pullAway(n.cloth2, 60, { missFree: true })
    l.pullAway(n.cloth3, 60, { missFree: true, taken, gone: confess })
    // The end of the chair's leg sticks out below the coat: touching it finds the leg, too.
    onAnyGesture(l, n.leg, () => {
      taken()
      n.cloth3.run(fadeOut(0.5))
      l.after(0.5, confess)
    })

    function taken() {
      l.isEnd = true
      l.clickMusic()
    }
    function confess() {
      l.at({
        0() {
          l.sound('caught')
          n.human3.frame(1)
          n.dialog1.run(scaleTo(0, 0.3))
          n.human1.run(wait(0.3), l.hop(2))
          l.pop(n.dialog2, 0.3, 0.7)
        },
        1() {
          const click = call(() => l.clickMusic())
          n.leg.run(
            wait(0.2),
            moveBy(0, -120, 0.3),
            click,
            turnBy(90, 0.15),
            wait(0.2),
            find(n.redRing1),
            wait(0.3),
            find(n.redRing2),
          )
        },
        2.2: () => n.human3.frame(2),
        2.5: () => l.playRightAction(l.root, v(255, -343)),
      })
    }
  },
)
