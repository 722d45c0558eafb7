import { scroll } from '../../engine/ui/scroll.ts'
import {
  area,
  box,
  bubble,
  ControlNode,
  drawing,
  explains,
  isTap,
  level,
  minds,
  person,
  pic,
  place,
  type Shape,
  text,
  v,
} from '../kit/index.ts'

const OPTIONS = 'ABCD'
const KEY = 'CDBAC'
const FIRST = 'CABAD'
/** Height of an option on a wheel. The last one is offset by less, since the wheel ends there. */
const ROW = 80
/** Distance from the middle of a wheel to just beyond the tips of its arrows. */
const TIPS = 70
const offsets = [0, 80, 160, 230]
const columns = [-248, -124, 0, 124, 248]

const arrow = (y: number, tip: number): Shape => ({
  outline: [
    [-16, y],
    [16, y],
    [0, y + tip],
  ],
  fill: '#4fa9d8',
})
const marks = (name: 'verdict-right' | 'verdict-wrong') => columns.map(x => pic(name, x, -192, 56, { hidden: true }))

export default level(
  1221,
  ControlNode,
  {
    title: '将试卷改为100分！',
    nodes: {
      desk: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'sad' }, 0, 186, 200, { frames: [{ face: 'stars' }] }),
      says: bubble('钢笔字，擦不掉！', 210, 148, { tail: 'left', size: 26, hidden: true }),
      '#paper': box(0, -115, 660, 360, { fill: '#fffdf5', line: '#efe5d2', round: 14 }),
      '#score': text('分数：', 165, 30, 38, { outlineWidth: 0 }),
      scoreLabel: text('60', 270, 32, 56, { colour: '#e2452f', outlineWidth: 0 }),
      '#names': columns.map((x, i) => text(`第${'一二三四五'[i]}题`, x, -30, 30, { outlineWidth: 0 })),
      '#frames': columns.map(x => box(x, -108, 108, 96, { fill: '#e8f5fd', line: '#4fa9d8', round: 14 })),
      '#arrows': columns.map(x => drawing([arrow(38, 14), arrow(-38, -14)], x, -108, [0, 0], { z: 1 })),
      strips: columns.map(x => area(x, -108, 122, 210)),
      wheels: columns.map(x =>
        area(x, -108, 108, 90, {
          area: [108, 116],
          children: {
            '#options': area(0, 45, 108, ROW * 4, {
              anchor: [0.5, 1],
              children: {
                '#letters': [...OPTIONS].map((option, i) => text(option, 0, -offsets[i]! - 45, 52, { outlineWidth: 0 })),
              },
            }),
          },
        }),
      ),
      right: marks('verdict-right'),
      wrong: marks('verdict-wrong'),
      '#key': text(`正确答案：${KEY}`, 0, -262, 30, { angle: 180, colour: '#8d7764', outlineWidth: 0 }),
      touchErrorNode: [pic('pencil', -240, -385, 105), pic('eraser', 0, -385, 110), pic('straight-ruler', 240, -385, 110)],
    },
    hint: '试卷最下面那行字，倒过来看看。',
    answer: '上下拨动五个答案，从左到右拨成C、D、B、A、C。',
    caption: '倒着看世界，满分自己来。',
    solve(f, n) {
      n.wheels.forEach((wheel, i) => {
        const now = Math.round((wheel.children[0]!.y - 45) / ROW)
        const steps = OPTIONS.indexOf(KEY[i]!) - now
        if (steps === 0) return
        const { x, y } = wheel
        f.draw(
          wheel,
          [
            [x, y],
            [x, y + steps * ROW + Math.sign(steps) * 24],
          ],
          0.3,
        )
        f.wait(1)
      })
    },
    fail: (f, n) => f.tap(n.touchErrorNode[0]),
  },
  (l, n) => {
    const chosen = [...FIRST]
    for (const one of n.touchErrorNode) l.dragger(one, { top: true, grab: () => l.clickMusic(), drop: () => false })
    explains(l, n.says, [[n.touchErrorNode[1], '钢笔字，擦不掉！']])
    minds(l, n.boy, '文具救不了我！')
    const show = () => {
      chosen.forEach((option, i) => {
        n.right[i]!.active = option === KEY[i]
        n.wrong[i]!.active = option !== KEY[i]
      })
      const score = chosen.filter((option, i) => option === KEY[i]).length * 20
      n.scoreLabel.text = String(score)
      return score
    }
    const wheels = n.wheels.map((node, i) => {
      const wheel = scroll(node)
      wheel.offset = offsets[OPTIONS.indexOf(chosen[i]!)]!
      const choose = (option: number) => {
        wheel.offset = offsets[option]!
        chosen[i] = OPTIONS[option]!
        l.clickMusic()
        if (show() === 100) win()
      }
      // The wheel has no momentum: it stops where the finger leaves it. A flick, or a tap on an arrow, turns it by one option.
      node.on('up', touch => {
        if (l.ignoresTouches) return
        const now = OPTIONS.indexOf(chosen[i]!)
        const next = Math.min(3, Math.max(0, Math.floor((wheel.offset + ROW / 2) / ROW)))
        const step = isTap(touch) ? -Math.sign(node.fromWorld(touch).y) : Math.sign(touch.y - touch.startY)
        choose(next !== now ? next : (now + step + 4) % 4)
      })
      // Strokes may also begin above or below the wheel; taps count there only on the arrows' tips.
      const strip = n.strips[i]!
      strip.on('up', touch => {
        const { y } = strip.fromWorld(touch)
        if (l.ignoresTouches || (isTap(touch) && Math.abs(y) > TIPS)) return
        choose((OPTIONS.indexOf(chosen[i]!) + (isTap(touch) ? -Math.sign(y) : Math.sign(touch.y - touch.startY)) + 4) % 4)
      })
      return wheel
    })
    show()

    function win() {
      for (const wheel of wheels) wheel.enabled = false
      n.boy.frame(1)
      l.say(n.says, undefined, '满分到手！')
      l.sound('yeah')
      n.scoreLabel.run(l.pulse(1.2, { times: 2 }))
      l.playRightAction(l.root, v(122, -372))
    }
  },
)
