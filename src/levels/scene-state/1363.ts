import {
  box,
  bubble,
  hide,
  isOnItsWay,
  level,
  moveTo,
  type Node,
  person,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  starBurst,
  wordsOf,
} from '../kit/index.ts'
import type { Finger } from '../kit/test/finger.ts'

const ROW = -40
const places = [-236, -118, 0, 118, 236]
const wire = (x: number, side: 0 | 1) => box(x, ROW, 100, 10, { anchor: [side, 0.5], fill: '#ffb057', round: 5 })

/** Lifts the lanterns aside, the topmost one first. */
function lift(f: Finger, lanterns: readonly Node[]) {
  for (const [i, x] of [...places.entries()].reverse()) if (lanterns[i]!.y < 80) f.drag(lanterns[i]!, [x, 120])
}

export default level(
  1363,
  SceneState,
  {
    title: '元宵节到了，点亮灯笼！',
    nodes: {
      town: place('night'),
      m7: wire(-360, 0),
      m8: wire(360, 1),
      m71: pic('plug', -58, ROW, 90, { offstage: true }),
      m81: pic('socket', 62, ROW, 80, { offstage: true }),
      mArr: places.map(x => pic('lantern-dark', x, ROW, 172, { area: [96, 172], frames: [picture('lantern-lit', 172)] })),
      mArr1: places.map(() => pic('glowing-star', 0, ROW, 60, { hidden: true })),
      boy: person('xiaoming', { pose: 'shrug', face: 'worried' }, -150, -275, 240, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      girl: person('yuanyuan', { pose: 'shrug', face: 'sad' }, 150, -275, 240, { frames: [{ pose: 'dance', face: 'happy' }] }),
      ask: bubble('怎么都不亮？', -14, -118, { size: 28, tail: -2, wrong: '别电我呀！' }),
      shiningParticel: starBurst(0, 40),
      rightNode: rightMark(0, -350),
    },
    hint: '灯笼后面有电线伸出来，掀起来看看。',
    answer: '把中间的灯笼往上推，再把断开的插头和插座拖到一起。',
    caption: '万家灯火，全靠插头没松。',
    solve(f, n) {
      lift(f, n.mArr)
      f.drag(n.m71, n.m81)
    },
    fail(f, n) {
      lift(f, n.mArr)
      f.drag(n.m71, [-150, ROW])
    },
  },
  (l, n) => {
    const ends = [n.m71, n.m81]
    l.drag(n.mArr, { bounds: { x: -351, y: -220, width: 702, height: 350 } })
    l.each(() => {
      reach(n.m7, n.m71)
      reach(n.m8, n.m81)
    })
    /** Stretches the wire to the plug or socket at its end, wherever that is dragged. */
    function reach(wire: Node, end: Node) {
      const [x, y] = [end.x - wire.x, end.y - wire.y]
      wire.scaleX = Math.hypot(x, y) / 100
      wire.angle = (Math.atan2(-y, Math.abs(x)) * 180 * Math.sign(x)) / Math.PI
    }
    for (const end of ends) {
      l.drag(end, {
        top: true,
        drop({ nudged }) {
          l.clickMusic()
          if (n.m71.meets(n.m81)) return connect()
          // The plug and the socket may be brought to the middle in two drags: the first one alone is no mistake.
          const other = ends.find(node => node !== end)!
          if (!isOnItsWay(l, end, other)) l.miss(end, { wrong: !nudged, pause: 0.3 })
        },
      })
    }
    function connect() {
      l.isEnd = true
      l.sound('electric')
      n.m71.run(moveTo(-32, ROW, 0.2))
      n.m81.run(moveTo(32, ROW, 0.2))
      // The lanterns go back to their rope.
      for (const lantern of n.mArr) l.goHome(lantern, 0.3)
      for (const [i, lantern] of n.mArr.entries()) l.after(0.2 + i * 0.2, () => light(lantern, n.mArr1[i]!))
      l.at({
        // The white socket would show between the lanterns.
        0.3: () => n.m81.run(hide),
        0.6() {
          wordsOf(n.ask).text = '亮啦！'
          n.boy.frame(1)
          n.girl.frame(1)
        },
        1.7() {
          n.shiningParticel.active = true
          l.sound('flyin')
        },
        2.7: () => l.playRightAction(),
      })
    }
    function light(lantern: Node, spark: Node) {
      spark.active = true
      spark.run(moveTo(lantern.x, l.home(lantern).y, 0.2))
      l.after(0.2, () => l.sound('movra_dasp_right_ding'))
      l.after(0.3, () => {
        spark.active = false
        lantern.frame(1)
      })
    }
  },
)
