import {
  bubble,
  FinishFlag,
  level,
  moveTo,
  person,
  pic,
  place,
  replies,
  text,
  trembles,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

/** px of shaking in one go until the loot drops. */
const ENOUGH = 700
/** After every so many px of shaking the thief's loot clinks. */
const JINGLE = 200

export default level(
  735,
  FinishFlag,
  {
    title: '找出被偷走的戒指！',
    nodes: {
      street: place('street'),
      bagArray: [
        pic('ring', 0, 0, 90, { hidden: true, z: 3 }),
        person('thief', { pose: 'stand', face: 'smirk' }, 60, -170, 300, { frames: [{ pose: 'kneel', face: 'cry' }] }),
        person('lady', { pose: 'cry' }, -225, -190, 290, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
        pic('handbag', -110, -385, 110),
        pic('gem-stone', 210, -385, 90),
        pic('earring', -235, -392, 72, { angle: 50 }),
      ],
      jingle: text('叮当', 165, -270, 36, { colour: '#d9680c', outline: '#ffffff', angle: -12 }),
      says: bubble('不信你搜，口袋是空的', 60, 90, { size: 28, wrong: '我才不藏那儿！' }),
    },
    hint: '口袋是空的，身上却叮当响。抖一抖？',
    answer: '按住小偷来回使劲晃，戒指掉出来以后，点戒指。',
    caption: '小偷：藏鞋里也能抖出来？！',
    solve(f, n) {
      if (!n.bagArray[0].active) f.rub(n.bagArray[1], 60, 80)
      f.wait(0.4)
      f.tap(n.bagArray[0])
    },
    fail: (f, n) => f.tap(n.bagArray[2]),
  },
  (l, n) => {
    const [ring, thief, lady] = n.bagArray
    let travelled = 0
    trembles(l, thief)
    wantsPull(l, thief)
    replies(l, thief, '我又不是戒指！')
    n.bagArray.forEach((item, i) => {
      l.drag(item, {
        top: true,
        // Keeps the thief's head below the question.
        bounds: i === 1 ? { ...LEVEL_CARD, height: 515 } : undefined,
        grab() {
          if (i === 1) travelled = 0
        },
        move({ dx, dy }) {
          const before = travelled
          if (i === 1) travelled += Math.hypot(dx, dy)
          if (i === 1 && !ring.active && Math.floor(travelled / JINGLE) > Math.floor(before / JINGLE)) {
            l.sound('coinDrop')
            wordsOf(n.says).text = '别晃我！'
          }
          if (i !== 1 || ring.active || travelled < ENOUGH) return
          l.clickMusic()
          ring.active = true
          l.tapCounts(thief)
          n.jingle.active = false
          ring.at(thief.x, thief.y)
          // The ring lies in front of the thief, even if the player goes on shaking him.
          ring.order = 1000
          ring.run(moveTo(thief.x, -390, 0.2))
        },
        // Picking up the ring is enough, wherever it is dropped.
        drop({ tapped }) {
          if (item === ring) l.solve()
          else if (tapped) l.wrongOn(item)
        },
      })
    })
    l.onRight = () => {
      thief.frame(1)
      ring.run(l.pulse(1.3, { times: 2 }))
      // She holds it up: on her or him it would hide a face.
      if (ring.y > -330) ring.run(moveTo(-100, -60, 0.2))
      l.sound('caught')
      lady.frame(1)
      // The handbag may have been given back to her.
      lady.order = 999
      // Her raised arms need more room.
      lady.x = Math.max(lady.x, -208)
      for (const second of [0.15, 0.3, 0.45]) l.after(second, () => l.clickMusic())
      lady.run(l.hop(3, { seconds: 0.16, silent: true }))
      wordsOf(n.says).text = '我错了……'
      // He kneels now, where he stood at first: shaken to the lady, he would hide her.
      l.goHome(thief, 0.2)
      n.says.run(moveTo(60, 30, 0.2))
      l.after(0.5, () => l.playRightAction(l.root, v(210, -60)))
    }
  },
)
