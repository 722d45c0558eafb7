import {
  box,
  bubble,
  drawing,
  forever,
  group,
  leadsTo,
  level,
  moveBy,
  onAnyGesture,
  person,
  pic,
  picture,
  place,
  points,
  rightMark,
  SceneState,
  type Shape,
  scaleTo,
  swipe,
  wordsOf,
} from '../kit/index.ts'

const gates = [-190, 0, 190]
/** The full lake, the banks, and the wall with its openings. */
const dam: Shape[] = [
  { box: [-351, 60, 702, 72], fill: '#61b8f0' },
  ...[-250, -60, 150].map(
    (x): Shape => ({
      line: [
        [x, 112],
        [x + 60, 112],
      ],
      stroke: '#a5dff0',
      width: 7,
    }),
  ),
  { outline: points('-300,80 300,80 340,-105 -340,-105'), fill: '#cdd7ea' },
  { outline: points('-330,-75 330,-75 340,-105 -340,-105'), fill: '#b3bfd8' },
  ...gates.map((x): Shape => ({ box: [x - 56, -76, 112, 112], fill: '#3d4a78', round: 6 })),
  { outline: points('-351,150 -318,140 -282,70 -318,-112 -351,-112'), fill: '#8fce7f' },
  { outline: points('351,150 318,140 282,70 318,-112 351,-112'), fill: '#8fce7f' },
]
/** The road on top and the towers between the gates; open gates vanish behind it. */
const crest: Shape[] = [
  { box: [-290, 36, 580, 50], fill: '#cdd7ea' },
  { box: [-300, 78, 600, 24], round: 8, fill: '#8e9dbf' },
  ...[-286, -95, 95, 286].map((x): Shape => ({ box: [x - 17, -76, 34, 186], round: 8, fill: '#dfe6f3' })),
]

/** The levers stand on it. */
const quay: Shape[] = [
  { box: [-351, -348, 702, 48], fill: '#b3bfd8' },
  { box: [-351, -318, 702, 18], fill: '#cdd7ea' },
]

export default level(
  1101,
  SceneState,
  {
    title: '帮助三峡大坝泄洪！',
    nodes: {
      river: place('river'),
      '#dam': drawing(dam, 0, 0, [0, 0]),
      waterNode: gates.map(x =>
        group(x, -100, { hidden: true, children: { '#jets': [-30, 0, 30].map(at => pic('water-stream', at, 0, 190)) } }),
      ),
      doors: gates.map(x => box(x, -20, 104, 104, { fill: '#8e9dbf', line: '#6b7aa5', lineWidth: 6, round: 6 })),
      '#crest': drawing(crest, 0, 0, [0, 0]),
      '#quay': drawing(quay, 0, 0, [0, 0]),
      switchNode: gates.map((x, i) =>
        pic('lever-down', x, -265, 120, { button: [`onClickSwitch${i + 1}`], frames: [picture('lever-up', 120)] }),
      ),
      hammerNode: pic('hammer', -60, -395, 90, { button: ['onBtn', '1'] }),
      screwdriverNode: pic('wrench', 75, -395, 90),
      man: person('worker', { pose: 'call', face: 'worried' }, -264, -358, 150, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('水快漫出来啦！', -190, -168, { size: 30, tail: -2, wrong: '砸了都得游泳！' }),
      rightNode: rightMark(230, -380),
    },
    hint: '三个闸门要同时开着。',
    answer: '把三个拉杆都扳上去，一个也别放下来。',
    caption: '大坝：憋了一个夏天，舒服。',
    solve(f, n) {
      f.wait(0.6)
      for (const [i, one] of n.switchNode.entries()) if (!n.waterNode[i]!.active) f.tap(one)
      f.wait(1)
    },
    fail: (f, n) => f.tap(n.hammerNode),
  },
  (l, n) => {
    const moving = new Set<number>()
    const up = new Set<number>()
    l.setTouch([n.hammerNode, n.screwdriverNode])
    for (const [i, one] of n.switchNode.entries()) {
      onAnyGesture(l, one)
      leadsTo(l, n.doors[i]!, one)
      // A gate can also be pulled up without its lever.
      swipe(l, n.doors[i]!, 30, direction => direction === 'up' && !n.waterNode[i]!.active && toggle(i))
    }
    return { onClickSwitch1: () => toggle(0), onClickSwitch2: () => toggle(1), onClickSwitch3: () => toggle(2) }

    function toggle(i: number) {
      if (l.ignoresTouches || moving.has(i)) return
      const water = n.waterNode[i]!
      const opens = !water.active
      moving.add(i)
      if (opens) up.add(i)
      else up.delete(i)
      l.isPlaying = up.size === gates.length
      l.clickMusic()
      if (!opens) {
        water.stop()
        water.active = false
      }
      n.switchNode[i]!.frame(opens ? 1 : 0)
      n.doors[i]!.run(moveBy(0, opens ? 64 : -64, 0.5))
      l.after(0.5, () => {
        moving.delete(i)
        if (!opens) return
        water.active = true
        water.scale = 1
        l.sound('water')
        water.run(forever(scaleTo(1.05, 0.2), scaleTo(1, 0.2)))
        if (l.isEnd || n.waterNode.some(node => !node.active)) return
        l.isEnd = true
        l.sound('boom')
        n.man.frame(1)
        wordsOf(n.says).text = '爽！'
        l.after(0.5, () => l.playRightAction())
      })
    }
  },
)
