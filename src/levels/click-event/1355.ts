import {
  box,
  bubble,
  ClickEvent,
  distanceFromHome,
  drawing,
  leadsTo,
  level,
  moveTo,
  type Node,
  onAnyGesture,
  par,
  person,
  pic,
  picture,
  place,
  points,
  quipsAtTouch,
  scaleTo,
  text,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const scroll = { fill: '#e2433f', line: '#ffc93c', lineWidth: 6, round: 8, z: 1 }
const ink = { colour: '#ffe066', outlineWidth: 0, align: 'center', lineHeight: 58 } as const
const HUNG = 168
const LOW = -75
/** The scroll slides aside by itself once it was pulled this far. */
const PULLED = 45
const wire = { line: points('172,10 172,150 60,150'), stroke: '#8f5a2c', width: 7 } as const

export default level(
  1355,
  ClickEvent,
  {
    title: '开门！',
    nodes: {
      night: place('plain-orange'),
      '#wire': drawing([wire], 0, 0, [0, 0]),
      doorRoot1: pic('door', -10, -110, 420, { frames: [picture('door-open', 420)] }),
      scroll1: box(-10, 150, 330, 76, { ...scroll, children: { '#words': text('出入平安', 0, 0, 46, ink) } }),
      scroll2: box(-190, -75, 78, 330, { ...scroll, children: { '#words': text('喜\n迎\n新\n春', 0, 0, 46, ink) } }),
      // The bell's rim, which shows beside the scroll that covers it.
      rim: pic('doorbell', 184, -70, 140),
      doorbell: pic('doorbell', 184, -70, 140, { hidden: true }),
      scroll3: box(HUNG, LOW, 78, 330, { ...scroll, children: { '#words': text('福\n满\n家\n门', 0, 0, 46, ink) } }),
      human11: person('father', { pose: 'hips', face: 'worried' }, -275, -318, 230, {
        z: 2,
        frames: [{ pose: 'walk', face: 'laugh' }],
      }),
      human21: person('xiaoming', { pose: 'cold' }, 275, -341, 185, {
        z: 2,
        frames: [{ pose: 'walk', face: 'laugh', flip: true }],
      }),
      dialog1: bubble('忘记带钥匙了！', -60, -385, { tail: 'left', z: 3, size: 28, by: 'human11', wrong: '钥匙在家看门！' }),
      dialog2: bubble('回来了？', -10, 50, { z: 3, size: 32, by: '', hidden: true }),
    },
    hint: '门铃呢？右边的春联后面，好像露出了什么。',
    answer: '把右边的春联往右拖开，按下面的门铃。',
    caption: '妈妈：谁把春联贴门铃上的？',
    solve(f, n) {
      if (!n.doorbell.active) f.drag(n.scroll3, [300, -75])
      f.wait(0.4)
      f.tap(n.doorbell)
    },
    fail: (f, n) => f.tap(n.human11),
  },
  (l, n) => {
    const { scroll3, doorbell, doorRoot1: door } = n
    for (const node of [n.scroll1, n.scroll2]) l.prop(node)
    l.tapWrong(n.human11, n.human21)
    quipsAtTouch(l, n.scroll1, n.human11, '阿嚏！好大的灰！', { point: n.dialog1.pos })
    l.drag(scroll3, {
      gate: () => !doorbell.active,
      grab: () => l.clickMusic(),
      move() {
        if (distanceFromHome(l, scroll3) <= PULLED) return
        l.release(scroll3)
        doorbell.active = true
        scroll3.run(moveTo(285, LOW, 0.3))
        l.after(0.3, () => l.clickMusic())
      },
      drop({ tapped }) {
        if (tapped) wiggle(scroll3)
        else l.goHome(scroll3)
      },
    })
    leadsTo(l, n.rim, scroll3)
    // Knocking makes a noise, but nobody opens.
    onAnyGesture(l, door, () => {
      l.sound('knock')
      door.run(l.shake(1, { distance: 5, seconds: 0.08 }))
    })
    /** A guest hops in at the door and is gone. */
    const walkIn = (who: Node) => {
      who.frame(1)
      who.run(par(moveTo(door.x - 38, door.y - 125, 0.8), scaleTo(0.6, 0.8)))
      who.run(l.hop(4, { height: 30 }))
      l.after(0.8, () => {
        who.active = false
      })
    }
    onAnyGesture(l, doorbell, () => {
      l.isEnd = true
      l.sound('doorbell')
      l.at({
        0.6() {
          l.sound('doorOpen')
          door.frame(1)
          n.dialog1.active = false
          l.pop(n.dialog2, 0.2)
        },
        1.3: () => walkIn(n.human21),
        1.7: () => walkIn(n.human11),
        2.6() {
          wordsOf(n.dialog2).text = '到家啦！'
          l.playRightAction(l.root, v(0, -365))
        },
      })
    })
  },
)
