import {
  area,
  box,
  bubble,
  ClickPlaces,
  distance,
  level,
  liesOn,
  moveBy,
  onAnyGesture,
  par,
  person,
  pic,
  pickUp,
  place,
  quipsAtTouch,
  repeat,
  sayAside,
  scaleTo,
  starBurst,
  v,
  wiggle,
} from '../kit/index.ts'
import { openAlong } from '../kit/puzzles/scratch.ts'

/** Spots of the mirror that must be wiped, measured from its middle. */
const spots = [160, 55, -50, -155].flatMap(y => [-85, 0, 85].map(x => area(x, y, 0, 0)))

export default level(
  1048,
  ClickPlaces,
  {
    title: '救出里面的小姐姐！',
    nodes: {
      hall: place('palace'),
      '#mirror': pic('standing-mirror', 0, -135, 500),
      fire: pic('fire', -82, -270, 140),
      human: person('lady', { pose: 'cold', face: 'teary' }, 10, -185, 310, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      prince: person('prince', { pose: 'hold', hold: 'towel', face: 'worried' }, -250, -262, 240, {
        frames: [{ pose: 'hug', face: 'love', hold: 'nothing' }],
      }),
      mask: pic('mirror-steam', 0, -135, 500),
      icon: area(0, -135, 271, 421, { children: { spots } }),
      stars: starBurst(0, 40),
      chat: bubble('里面好热，\n放我出去！', -243, 92, { by: 'human', size: 30 }),
      tried: bubble('用力擦，\n擦不掉呀！', -240, -68, { by: 'prince', size: 26 }),
      '#tray': box(265, -135, 138, 500, { fill: '#d6efe6', line: '#8fcbb8', lineWidth: 5, round: 26 }),
      towel: pic('towel', 265, 30, 120),
      key: pic('key', 265, -135, 110),
      heart: pic('red-heart', 265, -300, 116),
    },
    hint: '手和毛巾都不管用。老师总说：做事要用……什么？',
    answer: '拖着红心把镜子上的雾气全部擦掉，这就叫“用心擦”。',
    caption: '毛巾擦不掉的，用心就能擦掉。',
    solve: (f, n) => f.drag(n.heart, ...n.spots),
    fail: (f, n) => f.drag(n.towel, n.icon),
  },
  (l, n) => {
    const { heart, icon, mask, human } = n
    const wipe = openAlong(mask, heart.width / 2, true)
    const steamy = new Set(n.spots)

    l.prop(n.key, { dropSound: true })
    l.prop(n.towel, { dropSound: true })
    quipsAtTouch(l, n.key, n.prince, '没有锁，\n怎么开呀！')
    quipsAtTouch(l, n.towel, n.prince, '毛巾都擦\n出洞了！')
    let isTaken = false
    l.tap(heart, () => (isTaken = true))
    pickUp(l, heart, icon)
    // Most players first wipe with a bare finger, which does not clear the fog.
    onAnyGesture(l, icon, () => {
      if (isTaken) return
      l.sound('scrub')
      wiggle(mask)
      sayAside(l, n.tried, '手也擦不掉！', 1.8)
    })
    l.drag(heart, {
      slop: 5,
      // The heart may still be gliding home.
      grab: () => heart.stop(),
      move(touch) {
        if (!liesOn(heart, icon)) return
        const path = wipe(mask.fromWorld({ x: touch.x - touch.dx, y: touch.y - touch.dy }), mask.fromWorld(touch))
        const before = steamy.size
        for (const spot of steamy) {
          const place = mask.fromWorld(spot.toWorld())
          if (path.some(one => distance(one, place) < heart.width / 2)) steamy.delete(spot)
        }
        if (steamy.size < before) l.sound('scrub')
        // With at most one foggy spot left, the mirror counts as clean.
        if (steamy.size <= 1) free()
      },
      drop() {
        l.clickMusic()
        l.goHome(heart)
      },
    })

    function free() {
      l.isEnd = true
      for (const gone of [mask, n.fire, n.chat, n.tried]) gone.active = false
      heart.pos = l.home(heart)
      n.stars.active = true
      l.sound('magic')
      human.frame(1)
      n.prince.frame(1)
      // The woman steps out of the mirror.
      human.run(par(scaleTo(1.2, 0.15), moveBy(0, -50, 0.15)))
      human.run(repeat(3, moveBy(0, 30, 0.15), moveBy(0, -30, 0.15)))
      l.after(0.65, () => {
        human.stop()
        l.playRightAction(l.root, v(130, -375))
      })
    }
  },
)
