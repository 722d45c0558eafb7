import {
  bubble,
  ControlNode,
  fadeTo,
  leadsTo,
  level,
  liesOn,
  minds,
  person,
  pic,
  pickUp,
  place,
  takerOf,
  v,
  wearOff,
} from '../kit/index.ts'

export default level(
  1224,
  ControlNode,
  {
    title: '帮助小明守住秘密！',
    nodes: {
      classroom: place('classroom'),
      xiaoming: person('xiaoming', { pose: 'raise', face: 'blush' }, -205, -160, 290, {
        frames: [{ pose: 'shrug', face: 'smirk' }],
      }),
      friend: person('lele', { pose: 'listen' }, 205, -160, 280, { frames: [{ pose: 'shrug', face: 'surprised' }] }),
      secret: bubble('林老师想\n叫我当班长！', -70, 115, { by: 'xiaoming', size: 46 }),
      said: bubble('你刚刚说了啥？', 170, 55, { hidden: true, size: 28 }),
      eraser: pic('eraser', 0, -380, 120, { z: 2 }),
      pencil: pic('pencil', 190, -380, 110),
      tape: pic('adhesive-bandage', -190, -385, 100),
    },
    hint: '话都写在气泡里了，擦得掉吗？要一口气。',
    answer: '按住橡皮，在小明的气泡上来回擦，擦干净之前别松手。',
    caption: '小明：没什么，我说今天天气真好。',
    solve: (f, n) => f.drag(n.eraser, n.secret, [-160, 70], [40, 70], n.secret),
    fail: (f, n) => f.tap(n.pencil),
  },
  (l, n) => {
    const { eraser, secret } = n
    l.drag(eraser, {
      grab: () => l.clickMusic(),
      move({ dx, dy }) {
        if (l.isEnd || !liesOn(eraser, secret)) return
        l.rattle()
        if (!wearOff(secret, 0.8 * Math.hypot(dx, dy))) return
        l.isEnd = true
        l.clickMusic()
        secret.active = false
        eraser.active = false
        n.xiaoming.frame(1)
        n.friend.frame(1)
        l.appear(n.said, 0.2)
        l.sound('surprise')
        n.friend.run(...[40, 30, 20].map(height => l.hop(1, { height })))
        l.after(0.8, () => l.playRightAction(l.root, v(0, -250)))
      },
      drop() {
        if (l.isEnd) return
        if (secret.opacity === 255 && !eraser.meets(secret) && takerOf(l, eraser)) l.wrongOn(eraser)
        // If only a part of the secret was wiped off, it comes back.
        l.goHome(eraser, 0.3)
        secret.run(fadeTo(255, 0.2))
      },
    })
    leadsTo(l, secret, eraser)
    minds(l, n.friend, '大点声！')
    pickUp(l, eraser, secret)
    l.decoys([n.xiaoming, n.friend], { mark: false, click: true })
    for (const node of [n.pencil, n.tape]) l.dragger(node, { drop: () => false })
  },
)
