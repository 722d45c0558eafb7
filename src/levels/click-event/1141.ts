import {
  area,
  bubble,
  ClickPlaces,
  denies,
  level,
  liesOn,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  quips,
  quipsAtTouch,
  replies,
  scaleTo,
  v,
  wiggle,
} from '../kit/index.ts'

export default level(
  1141,
  ClickPlaces,
  {
    title: '找到抽烟的学生！',
    nodes: {
      room: place('canteen'),
      human1: person('pangpang', { face: 'smile' }, -225, -270, 245),
      face1: person('pangpang', { face: 'full' }, -225, -270, 245, { hidden: true }),
      mouth: area(-225, -268, 0, 0),
      human2: person('moli', {}, 0, -270, 245),
      face2: person('moli', { pose: 'push', face: 'pain' }, 0, -270, 245, { hidden: true }),
      human3: person('boy', { pose: 'hips', face: 'smile' }, 225, -270, 245),
      face31: person('boy', { pose: 'eat', hold: 'fry', face: 'smirk', flip: true }, 250, -270, 245, { hidden: true }),
      face32: person('boy', { pose: 'point', hold: 'fry', face: 'smirk', flip: true }, 250, -270, 245, { hidden: true }),
      face3: bubble('谢了！', 115, -92, { tail: 1, hidden: true }),
      lighter: pic('lighter', 40, 0, 120),
      chips: pic('french-fries', -120, -5, 125),
    },
    hint: '抽惯了烟的人，夹根薯条都像夹着烟。',
    answer: '把薯条拖给右边的同学，他会像夹香烟一样夹着它。',
    caption: '薯条是用来吃的，不用弹灰！',
    solve: (f, n) => f.drag(n.chips, n.human3),
    fail: (f, n) => f.drag(n.lighter, n.human3),
  },
  (l, n) => {
    let grabs = 0
    l.tapWrong(n.human1, n.human2, n.face1, n.face2)
    denies(l, n.human3, '我从不抽烟！')
    replies(l, n.human1, '我只爱吃！', n.face1)
    l.tap(n.human2, () => wiggle(n.human2))
    minds(l, n.human2, '我只喝果汁！')
    quipsAtTouch(l, n.lighter, n.lighter, '我没油了！')
    quips(l, n.lighter, n.human1, '打火机？啃不动！')
    l.prop(n.lighter, { tapNow: true })
    l.drag(n.chips, {
      grab() {
        grabs++
        n.chips.stop()
        n.chips.scale = 1
      },
      drop({ tapped }) {
        if (tapped) {
          l.clickMusic()
          l.goHome(n.chips)
        } else if (liesOn(n.chips, n.human1)) eat()
        else if (liesOn(n.chips, n.human2)) refuse()
        else if (liesOn(n.chips, n.human3)) giveAway()
        else l.goHome(n.chips)
      },
    })

    const guests = [n.human1, n.human2, n.human3]
    for (const guest of guests) l.bothWays(n.chips, guest)
    l.tapAlwaysCounts(n.human1, n.human2)

    function eat() {
      const grab = grabs
      l.clickMusic()
      l.swap(n.human1, n.face1)
      n.chips.run(par(moveTo(n.mouth.x, n.mouth.y, 1), scaleTo(0.3, 1)))
      l.after(1.5, () => {
        l.sound('yummy')
        l.swap(n.face1, n.human1)
        if (grab !== grabs) return
        n.chips.pos = l.home(n.chips)
        n.chips.scale = 1
      })
    }
    function refuse() {
      l.sound('noThanks')
      l.swap(n.human2, n.face2)
      n.chips.active = false
      l.after(0.5, () => {
        l.swap(n.face2, n.human2)
        n.chips.active = true
        l.miss(n.chips)
      })
    }
    function giveAway() {
      l.isEnd = true
      l.sound('thanks')
      l.swap(n.human3, n.face31)
      l.swap(n.chips, n.face3)
      l.root.every(0.5, () => (n.face31.active ? l.swap(n.face31, n.face32) : l.swap(n.face32, n.face31)))
      l.staysCalm(n.face32)
      l.at({
        1: () => l.sound('blow'),
        2: () => l.playRightAction(l.root, v(265, -60)),
      })
    }
  },
)
