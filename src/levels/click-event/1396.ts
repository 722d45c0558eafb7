import {
  area,
  blink,
  bubble,
  ClickEvent,
  distanceFromHome,
  drawing,
  fadeIn,
  hide,
  level,
  moveTo,
  person,
  pic,
  place,
  sayAside,
  type Touch,
  text,
  thingsUnder,
  v,
} from '../kit/index.ts'

const ring = [{ circle: [0, 0, 36], stroke: '#39a35f', width: 8 }] as const
const desk = (x: number) => pic('school-desk', x, -150, 185)
const number = (words: string, x: number) => text(words, x, -128, 44, { opacity: 0 })

export default level(
  1396,
  ClickEvent,
  {
    title: '寻找自己的座位！',
    nodes: {
      room: place('classroom'),
      blackBorad: area(0, 70, 470, 230, { children: { '#words': text('高考考场', 0, 15, 52, { colour: '#ffffff' }) } }),
      human2: person('xiaohong', { face: 'laugh' }, 0, -75, 210, { hidden: true }),
      desk1: desk(-225),
      desk2: desk(0),
      desk3: desk(225),
      seatNumber1: number('14', -225),
      seatNumber2: number('15', 0),
      seatNumber3: number('16', 225),
      greenCircle1: drawing(ring, 0, -128, [80, 80], { hidden: true }),
      admissionTicket2: pic('seat-ticket', 170, -345, 250, { hidden: true }),
      greenCircle2: drawing(ring, 247, -362, [80, 80], { hidden: true }),
      human1: person('xiaohong', { pose: 'think' }, -235, -325, 210, {
        frames: [
          { pose: 'run', face: 'happy' },
          { pose: 'stand', face: 'happy' },
        ],
      }),
      dialog: bubble('我该坐在\n哪里呢？', -60, -290, { tail: 'left', size: 28, wrong: '你也是\n猜的吧？' }),
      admissionTicket1: pic('admission-ticket', -60, -400, 110),
    },
    hint: '座位号就在准考证上。把它拖近一点看看！',
    answer: '把准考证拖开，看清座位号15，再点中间的桌子。',
    caption: '找对座位，考试就成功了一半。另一半靠笔。',
    solve(f, n) {
      if (n.admissionTicket1.active) f.drag(n.admissionTicket1, n.admissionTicket2)
      f.wait(0.6)
      f.tap(n.desk2)
    },
    fail: (f, n) => f.tap(n.desk2),
  },
  (l, n) => {
    const ticket = n.admissionTicket1
    let isTaken = false
    l.drag(ticket, {
      moves: () => !isTaken,
      grab: () => l.clickMusic(),
      move: () => distanceFromHome(l, ticket) > 90 && unfold(),
      // A tap unfolds the ticket, too.
      drop: ({ tapped }) => (tapped ? unfold() : l.goHome(ticket)),
    })
    function unfold() {
      if (isTaken) return
      isTaken = true
      l.isPlaying = true
      ticket.run(moveTo(n.admissionTicket2.x, n.admissionTicket2.y, 0.5))
      l.after(0.5, () => {
        l.isPlaying = false
        l.sound('scale')
        l.swap(ticket, n.admissionTicket2)
        for (const number of [n.seatNumber1, n.seatNumber2, n.seatNumber3]) number.run(fadeIn(0.5), blink(8, 2))
        // A tap on her now means to send her to a seat.
        l.tapFree(n.human1)
        // From now on nobody has to guess.
        l.onWrong(() => sayAside(l, n.dialog, '我数学没\n这么差！', 1.8))
      })
    }
    l.tapWrong(n.human1, n.desk1, n.desk3, n.blackBorad)
    l.tap(n.desk2, sit)
    // The girl can also be dragged to her seat.
    l.drag(n.human1, {
      top: true,
      drop({ tapped, touch }) {
        const [desk] = tapped ? [] : thingsUnder(n.human1, [n.desk1, n.desk2, n.desk3])
        if (desk === n.desk2 && n.admissionTicket2.active) l.swap(n.human1, n.human2)
        else l.goHome(n.human1)
        if (desk === n.desk2) sit(touch)
        else if (desk) l.wrongOn(desk)
      },
    })
    function sit(touch: Touch) {
      if (!n.admissionTicket2.active) return l.playWrongAction(l.root, l.root.fromWorld(touch))
      l.isEnd = true
      n.dialog.active = false
      for (const circle of [n.greenCircle1, n.greenCircle2]) {
        circle.active = true
        circle.run(blink(8, 2), hide)
      }
      l.after(1.8, () => l.playRightAction(l.root, v(-60, -330)))
      // Whoever was dragged to her seat sits there already.
      if (n.human2.active) return n.human2.run(l.hop(2))
      n.human1.frame(2)
      n.human1.run(l.hop(2))
      l.at({
        0.7() {
          n.human1.frame(1)
          n.human1.run(moveTo(n.human2.x, n.human2.y, 0.6))
          n.human1.run(l.hop(3, { height: 35 }))
        },
        1.3: () => l.swap(n.human1, n.human2),
      })
    }
  },
)
