import {
  bubble,
  ClickPlaces,
  distance,
  forever,
  group,
  level,
  moveTo,
  type Node,
  person,
  pic,
  place,
  replies,
  v,
  wearOff,
  wiggle,
  wiped,
} from '../kit/index.ts'

const RUBBED = 200

export default level(
  1049,
  ClickPlaces,
  {
    title: '叫他们别玩手机了！',
    nodes: {
      home: place('living-room'),
      kid: person('xiaoming', { pose: 'sit', face: 'sad' }, 0, -255, 230),
      humanRoot1: group(-215, -185, {
        children: {
          human1: person('father', { pose: 'hold', face: 'bored', hold: 'nothing' }, 0, 0, 370),
          phone1: pic('phone-game', 0, -62, 130),
        },
      }),
      humanRoot2: group(215, -185, {
        children: {
          human2: person('mother', { pose: 'hold', face: 'bored', hold: 'nothing' }, 0, 0, 370),
          phone2: pic('phone-chat', 0, -62, 130),
        },
      }),
      couples: group(0, -185, {
        hidden: true,
        children: {
          '#father': person('father', { pose: 'hug', face: 'kiss' }, -120, 0, 370),
          '#mother': person('mother', { pose: 'hug', face: 'kiss', flip: true }, 120, 0, 370),
          '#kid': person('xiaoming', { pose: 'hug', face: 'love' }, 0, -60, 250),
        },
      }),
      heart: pic('red-heart', 0, 110, 110, { hidden: true }),
      says: bubble('谁陪我玩？', 0, -60, { size: 32 }),
    },
    hint: '叫是叫不动的。手指擦一擦，手机就没了。',
    answer: '用手指来回擦两部手机，把它们都擦没。',
    caption: '没有手机，一家人才有空亲亲。',
    solve: (f, n) => {
      for (const phone of [n.phone1, n.phone2]) if (phone.opacity > 0) f.rub(phone, 14, 40)
    },
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    // The cross shows on the phone, not on a face.
    for (const [who, { x, y }] of [
      [n.human1, n.humanRoot1],
      [n.human2, n.humanRoot2],
    ] as const)
      l.tap(who, () => l.playWrongAction(l.root, v(x, y - 62)))
    replies(l, n.human1, '马上……')
    replies(l, n.human2, '嗯嗯，真乖……')
    take(n.phone1, n.human1)
    take(n.phone2, n.human2)

    function meet() {
      l.isEnd = true
      n.says.active = false
      l.after(0.7, () => {
        const { humanRoot1: one, humanRoot2: other } = n
        one.run(moveTo(-120, one.y, 0.5))
        other.run(moveTo(120, other.y, 0.5))
      })
      l.after(1.2, () => {
        for (const old of [n.kid, n.humanRoot1, n.humanRoot2]) old.active = false
        n.couples.active = true
        n.heart.active = true
        n.heart.run(forever(l.pulse(1.3, { seconds: 0.3 })))
        l.sound('kiss')
      })
      l.after(1.5, () => l.playRightAction(l.root, v(250, 110)))
    }

    function take(phone: Node, owner: Node) {
      const wear = (by: number) => {
        if (l.ignoresTouches || phone.opacity === 0 || !wearOff(phone, (255 * by) / RUBBED)) return
        l.clickMusic()
        owner.scaleX *= -1
        if (n.phone1.opacity + n.phone2.opacity === 0) meet()
        else replies(l, owner, '我手机呢？')
      }
      l.tap(phone, () => wiggle(phone))
      // Dragging the phone counts as rubbing it, too.
      phone.on('move', ({ dx, dy }) => wear(Math.hypot(dx, dy)))
      wiped(l, phone, (from, to, { target }) => target === phone || wear(distance(from, to)))
    }
  },
)
