import {
  area,
  ClickEvent,
  drawing,
  level,
  person,
  pic,
  place,
  points,
  quipsAtTouch,
  teacher,
  text,
  v,
  wiggle,
  wiped,
} from '../kit/index.ts'
import { openAlong } from '../kit/puzzles/scratch.ts'

/** Radius in which a finger wipes the fog off the dream. */
const RADIUS = 50
/** A spot counts as wiped if the finger passed it within this distance: thin fog left there hides nothing. */
const REACH = 68

const thoughts = [
  { circle: [-88, -118, 17], fill: '#c3cde3', stroke: '#4a3426', width: 5 },
  { circle: [-112, -160, 10], fill: '#c3cde3', stroke: '#4a3426', width: 5 },
] as const

const spot = (x: number, y: number) => area(x, y, 0, 0)

export default level(
  1288,
  ClickEvent,
  {
    title: '查看小明的梦境！',
    nodes: {
      room: place('classroom', { ground: -50 }),
      '#thoughts': drawing(thoughts, 0, 0, [0, 0]),
      human: person('xiaoming', { pose: 'sleep' }, -170, -300, 250, { frames: [{ pose: 'desk', face: 'laugh' }] }),
      '#books': pic('exercise-book-pile', 60, -365, 130),
      '#dream': pic('dream-cloud', 0, 55, 640),
      '#board': pic('blackboard', 188, 85, 136, { children: { '#sum': text('1+1=？', 0, 2, 28, { colour: '#ffffff' }) } }),
      teacher: teacher('lin', { pose: 'desk', face: 'cry' }, -165, 45, 210),
      '#boss': person(
        'xiaoming',
        { pose: 'point', face: 'laugh', hold: 'pointer-stick', wear: 'squareGlasses', clothes: 'suit' },
        30,
        40,
        200,
      ),
      mask: pic('dream-fog', 0, 55, 640),
      icon: area(0, 55, 620, 290, {
        blocks: true,
        children: {
          spot1: spot(-215, 70),
          spot2: spot(-75, 80),
          spot3: spot(75, 80),
          spot4: spot(215, 60),
          spot5: spot(-215, -50),
          spot6: spot(-75, -65),
          spot7: spot(75, -65),
          spot8: spot(215, -50),
        },
      }),
    },
    hint: '梦被雾遮住了，用手指擦擦看。',
    answer: '按住云朵来回擦，直到雾全部散开。',
    caption: '梦里，今天的作业归老师写。',
    solve: (f, n) => f.draw(n.icon, points('-270,120 270,120 270,0 -270,0')),
    fail: (f, n) => f.tap(n.human),
  },
  (l, n) => {
    const uncover = openAlong(n.mask, RADIUS, true)
    const hidden = new Set(n.icon.children)
    l.tapWrong(n.human)
    // Beside his head it leaves the dream free.
    quipsAtTouch(l, n.human, n.human, '呼……抄十遍……', { point: v(125, -235) })
    l.tap(n.icon, () => wiggle(n.mask))
    wiped(l, [n.mask, n.icon], (from, to) => {
      uncover(n.mask.fromWorld(from), n.mask.fromWorld(to))
      for (const spot of hidden) {
        const { x, y } = spot.toWorld()
        if (Math.max(Math.abs(x - to.x), Math.abs(y - to.y)) > REACH) continue
        hidden.delete(spot)
        l.clickMusic()
      }
      if (hidden.size === 0) wake()
    })
    function wake() {
      l.isEnd = true
      n.mask.active = false
      l.sound('surprise')
      l.at({
        0.3() {
          n.human.frame(1)
          n.human.run(l.pulse(1.08))
        },
        0.8: () => l.playRightAction(l.root, v(201, -83)),
      })
    }
  },
)
