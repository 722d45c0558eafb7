import {
  bubble,
  distanceFromHome,
  forever,
  level,
  minds,
  moveTo,
  NUDGE,
  onAnyGesture,
  PropArray,
  person,
  pic,
  place,
  teacher,
  turnTo,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1146,
  PropArray,
  {
    title: '小明来上课了吗？',
    nodes: {
      room: place('classroom'),
      teacher: teacher('lin', { pose: 'read', face: 'neutral' }, -225, -170, 320, {
        frames: [{ pose: 'hips', face: 'angry' }],
      }),
      call: bubble('小明！', -225, 60, { tail: 0 }),
      people1: person('qiang', { pose: 'desk', face: 'smirk', hold: 'nothing' }, 235, -290, 250, {
        button: ['touchBtn', '1'],
        frames: [{ face: 'laugh' }],
      }),
      phone: pic('phone-call', 102, -215, 100, {
        button: ['touchBtn', '0'],
        area: [150, 110],
        children: { '#hum': pic('sound-waves', 58, 26, 56) },
      }),
      propArray: [
        pic('jacket', 15, -205, 165),
        pic('soccer-ball', 15, -90, 120),
        pic('glasses', 15, -88, 90),
        pic('billed-cap', 8, -30, 120),
      ],
      desk: pic('exam-desk', 15, -335, 215),
      reply: bubble('到！', 105, 60, { tail: -1 }),
      truth: bubble('再睡五分钟……', 215, -65, { by: 'phone', size: 28, hidden: true }),
    },
    hint: '声音是从哪儿传来的？有个东西一直在抖。',
    answer: '点外套后面一直在震动的手机，是它替小明喊“到”。',
    caption: '人没到，信号到了。',
    solve(f, n) {
      for (const prop of [...n.propArray].reverse()) if (prop.meets(n.phone)) f.drag(prop, [-60, 130])
      f.tap(n.phone)
    },
    fail: (f, n) => f.tap(n.people1),
  },
  (l, n) => {
    const { phone } = n
    l.isFinsh = true
    const swing = [14, 0, -14, 0, 14, 0, -14, 0].map(angle => turnTo(angle, 0.05))
    phone.run(forever(...swing, wait(0.5)))
    onAnyGesture(l, phone)
    const [jacket, ...head] = n.propArray
    l.drag(n.propArray, {
      grab: () => l.clickMusic(),
      // Once the jacket is pulled away, the dummy's head, a ball, falls on the desk.
      drop({ tapped, touch }) {
        // Half of the phone lies under the sleeve: a tap there means the phone.
        const isOnPhone = phone.contains(touch) && phone.fromWorld(touch).x > -30
        if (tapped && !l.ignoresTouches && isOnPhone) return phone.click(touch)
        if (distanceFromHome(l, jacket) < NUDGE) return
        for (const node of head) {
          const { x, y } = l.home(node)
          if (distanceFromHome(l, node) <= NUDGE && !l.isHeld(node)) node.run(moveTo(x - 35, y - 132, 0.2))
        }
      },
    })
    minds(l, n.people1, '我叫小强！')
    l.onRight = () => {
      l.sound('snore')
      n.teacher.frame(1)
      n.people1.frame(1)
      if (jacket.y > -300 && distanceFromHome(l, jacket) > NUDGE) jacket.run(moveTo(-110, -360, 0.3))
      for (const node of head) if (node.y > -150 && distanceFromHome(l, node) > NUDGE) node.run(moveTo(node.x, -370, 0.3))
      phone.run(moveTo(92, -233, 0.1))
      l.swap(n.reply, n.truth)
      l.after(0.8, () => l.playRightAction(l.root, v(15, -340)))
    }
  },
)
