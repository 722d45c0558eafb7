import {
  bubble,
  ClickEvent,
  drawing,
  forever,
  level,
  moveBy,
  type Node,
  pic,
  picture,
  place,
  quips,
  repeat,
  scaleBy,
  scaleTo,
  teacher,
  v,
} from '../kit/index.ts'

const sticks = [-1, 1].map(side => ({
  line: [
    [side * 105, -205],
    [side * 92, 0],
    [side * 112, 22],
  ] as const,
  stroke: '#a96f45',
  width: 11,
}))

export default level(
  1294,
  ClickEvent,
  {
    title: '烤鱼！',
    nodes: {
      camp: place('forest'),
      human1: teacher('lin', { pose: 'hips', face: 'kiss' }, -225, -170, 350),
      human2: teacher('lin', { pose: 'hips', face: 'furious' }, -225, -170, 350, { hidden: true }),
      '#sticks': drawing(sticks, 185, -195, [0, 0]),
      fire2: pic('fire', 185, -300, 140, { hidden: true }),
      fireRoot: pic('firewood', 185, -365, 170),
      fish1: pic('fish-on-stick', 185, -190, 230),
      fish2: pic('fish-grilled', 185, -190, 230, { hidden: true }),
      fire1: pic('dashing-away', -205, -148, 110, { anchor: [0, 0.5], angle: 22, frames: [picture('flame-jet', 300)] }),
      dialog1: bubble('没火咋办？', -215, 80, { wrong: '生鱼片啊？' }),
      dialog2: bubble('好辣啊！', -215, 80, { hidden: true }),
      pepper: pic('pepper-shaker', -55, -385, 115),
      stone: pic('stone', -250, -398, 100),
    },
    hint: '没有火柴也不怕，老师嘴里就能喷火。',
    answer: '把胡椒粉拖给老师，辣得她喷出火来。',
    caption: '林老师第一次为一条鱼发火。',
    solve: (f, n) => f.drag(n.pepper, n.human1),
    fail: (f, n) => f.drag(n.stone, n.fireRoot),
  },
  (l, n) => {
    const burn = (fire: Node) => fire.run(forever(scaleBy(1.1, 0.1), scaleBy(1 / 1.1, 0.1)))
    const shiver = repeat(7, moveBy(15, 0, 0.1), moveBy(-15, 0, 0.1))
    l.tapWrong(n.human1, n.fireRoot, n.fire1, n.fish1)
    l.prop(n.stone)
    quips(l, n.stone, n.human1, '石头又不是打火机！', { onto: n.fireRoot })
    l.prop(n.pepper, {
      // Pepper dropped on the teacher's speech bubble falls on her.
      onto: [n.human1, n.dialog1],
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        n.pepper.active = false
        l.at({
          0.5() {
            l.swap(n.human1, n.human2)
            n.fire1.frame(1)
            n.fire1.set({ x: -230, width: 420, height: 170, angle: 27 })
            n.fire1.scale = 0
            n.fire1.run(scaleTo(1, 0.15))
          },
          0.65() {
            l.sound('fire')
            burn(n.fire1)
            n.dialog1.run(scaleTo(0, 0.2))
            l.pop(n.dialog2, 0.2, 0.2)
          },
          1() {
            l.pop(n.fire2, 0.15)
          },
          1.05() {
            n.human2.run(shiver)
            n.dialog2.run(shiver)
          },
          1.15: () => burn(n.fire2),
          1.5: () => l.sound('sizzle'),
          2.5() {
            n.fire1.run(scaleBy(0.3, 0.15))
            l.swap(n.fish1, n.fish2)
          },
          3.2: () => l.playRightAction(l.root, v(8, -300)),
        })
      },
    })
    l.tapCounts(n.human1)
  },
)
