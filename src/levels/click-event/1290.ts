import { bubble, ClickEvent, denies, jumpBy, leadsTo, level, moveBy, person, pic, picture, place, text, v } from '../kit/index.ts'

export default level(
  1290,
  ClickEvent,
  {
    title: '谁刚刚偷吃了雪糕？',
    nodes: {
      room: place('toy-room'),
      clock: pic('clock-face', 0, 80, 245, {
        children: {
          slot: pic('battery-empty', 0, -62, 52, { angle: 90, frames: [picture('battery-full', 52)] }),
          '#hour': pic('clock-hour-hand', 0, 0, 190, { angle: 60 }),
          '#minute': pic('clock-minute-hand', 0, 0, 190, { angle: 0 }),
          secondHand: pic('clock-minute-hand', 0, 0, 230, { angle: 200, hidden: true }),
        },
      }),
      infoLbl: text('时间静止中……', 5, -75, 32),
      human1: person('qiang', { pose: 'jump' }, -215, -170, 280, {
        breathes: false,
        frames: [{ pose: 'stand', face: 'surprised' }],
      }),
      ball: pic('soccer-ball', -75, -170, 80),
      human2: person('lele', { pose: 'hips', face: 'smile' }, 215, -210, 280, { breathes: false }),
      human3: person('lele', { pose: 'cold' }, 215, -210, 280, { hidden: true }),
      dialog: bubble('好凉', 215, -20, { hidden: true }),
      thermometer: pic('thermometer', -90, -385, 110),
      battery: pic('battery-full', 80, -385, 110),
    },
    hint: '钟没电了，凉意也停在半路上。',
    answer: '把电池拖到挂钟上，让时间继续走。',
    caption: '嘴可以骗人，牙齿不会。',
    solve: (f, n) => f.drag(n.battery, n.clock),
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    // Nobody can speak while time stands still: the words below the clock comment.
    const { text } = n.infoLbl
    for (const [thing, words] of [
      [n.clock, '指针也静止了'],
      [n.human1, '他也静止了'],
      [n.thermometer, '温度也静止了'],
    ] as const) {
      thing.on('up', () => {
        if (l.ignoresTouches) return
        n.infoLbl.text = words
        l.after(1.8, () => {
          if (n.infoLbl.text === words) n.infoLbl.text = text
        })
      })
    }
    l.tapWrong(n.human1, n.clock)
    leadsTo(l, n.clock, n.battery)
    // The clock has stopped, and time with it: this pupil can neither move nor speak.
    denies(l, n.human2, '……')
    l.prop(n.thermometer)
    l.prop(n.battery, {
      onto: n.clock,
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        l.swap(n.battery, n.secondHand)
        n.slot.frame(1)
        n.infoLbl.text = '时间恢复'
        l.root.every(1, () => {
          l.sound('tick')
          n.secondHand.angle += 6
        })
        n.human1.frame(1)
        n.ball.run(moveBy(0, -90, 0.2), jumpBy(20, 0, 0.3, { height: 40 }), jumpBy(15, 0, 0.2, { height: 15 }))
        l.at({
          3() {
            l.sound('cryBoy')
            l.swap(n.human2, n.human3)
            n.human3.run(l.shake(10, { distance: 6, seconds: 0.08 }))
            l.pop(n.dialog, 0.3, 0.5)
          },
          4: () => l.playRightAction(l.root, v(75, -335)),
        })
      },
    })
    l.tapCounts(n.clock)
  },
)
