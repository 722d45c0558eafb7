import {
  bubble,
  ClickEvent,
  group,
  jumpTo,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  turnTo,
  v,
  wiggle,
} from '../kit/index.ts'

const LIFT = 200
/** If a finger lets go after the carriage's lid was lifted this far, the goddess can get in. */
const ROOM = 90

export default level(
  942,
  ClickEvent,
  {
    title: '帮女神坐进南瓜车里。',
    nodes: {
      castle: place('castle'),
      girlNode: person('goddess', { pose: 'think', face: 'worried' }, -225, -215, 320),
      carNode: group(105, -260, {
        children: {
          seated: person('goddess', { pose: 'wave', face: 'laugh' }, 0, 55, 235, { hidden: true }),
          carBody: pic('carriage-base', 0, -60, 400),
          carCover: pic('carriage-lid', 0, 92, 400),
        },
      }),
      magicStick: pic('magic-wand', 258, 138, 120),
      says: bubble('门也没有，\n怎么坐呀？', -70, 124, { size: 32, tail: -1 }),
    },
    hint: '南瓜盖子一提，车也跟着跑。另一只手闲着干嘛？',
    answer: '一根手指按住下面的车身，另一根手指把南瓜盖往上拖。',
    caption: '敞篷南瓜车，风大，扶好发髻。',
    solve(f, n) {
      const release = f.press(n.carBody)
      f.other().swipe(n.carCover, 0, LIFT + 30)
      release()
    },
    fail: (f, n) => f.drag(n.magicStick, n.girlNode),
  },
  (l, n) => {
    minds(l, n.girlNode, '我进不去呀！')
    const { carNode: car, carBody: body, carCover: cover } = n
    /** Start y of each finger on the carriage. The lower one of two holds the carriage's body, even if it touched the lid. */
    const fingers = new Map<number, number>()
    l.tapWrong(n.girlNode)
    l.drag(n.girlNode, {
      top: true,
      drop({ nudged }) {
        l.goHome(n.girlNode, 0.2)
        if (nudged) return
        // The goddess cannot get in while the carriage is shut: its lid wiggles.
        l.clickMusic()
        wiggle(cover)
      },
    })
    l.prop(n.magicStick)
    quipsAtTouch(l, n.magicStick, n.girlNode, '魔法棒没电了！')
    for (const part of [body, cover]) {
      part.on('start', ({ id, startY }) => fingers.set(id, startY))
      // Both fingers may pull. The lower one counts twice, since it has little room below.
      part.on('move', ({ id, dy }) => {
        if (isHeld()) lift(fingers.get(id) === Math.max(...fingers.values()) ? dy : -2 * dy)
      })
      part.on('up', ({ id }) => {
        if (isOpen()) getIn()
        fingers.delete(id)
      })
    }
    l.drag(cover, {
      moves: false,
      move: ({ dy }) => isHeld() || lift(dy),
      drop: settle,
    })
    l.createResult(getIn, 'twoFingers')

    function isHeld() {
      return fingers.size > 1
    }
    function lift(by: number) {
      if (l.isEnd) return
      const lifted = isHeld() ? cover : car
      const { y } = l.home(lifted)
      lifted.y = Math.max(y, Math.min(y + LIFT, lifted.y + by))
      if (lifted.y < y + LIFT) return
      if (isHeld()) getIn()
      else settle()
    }
    function isOpen() {
      return !l.isEnd && isHeld() && cover.y >= l.home(cover).y + ROOM
    }
    function settle() {
      if (l.isEnd) return
      l.goHome(car, 0.2)
      l.goHome(cover, 0.2)
      l.after(0.2, () => l.clickMusic())
    }
    function getIn() {
      const { x, y } = l.home(car)
      l.isEnd = true
      l.sound('jump')
      car.run(moveTo(x, y, 0.1))
      cover.run(moveTo(0, l.home(cover).y + LIFT + 15, 0.1))
      n.says.active = false
      n.girlNode.run(jumpTo(x, y + 60, 0.4, { height: 120 }))
      l.after(0.4, () => {
        l.swap(n.girlNode, n.seated)
        // The lid folds back behind her, as the top of an open carriage does.
        cover.order = -1
        cover.run(par(moveTo(-200, 200, 0.3), turnTo(-70, 0.3)))
        l.sound('sparkle')
        car.run(l.hop(2, { height: 15, silent: true }))
      })
      l.after(0.9, () => l.playRightAction(l.root, v(-225, -215)))
    }
  },
)
