import {
  bubble,
  ClickEvent,
  call,
  drawing,
  forever,
  group,
  leadsTo,
  level,
  moveTo,
  type Node,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  points,
  scaleTo,
  teacher,
  turnTo,
  v,
  wait,
} from '../kit/index.ts'

const needle = [
  { outline: points('-9,0 0,54 9,0'), fill: '#4a3426' },
  { circle: [0, 0, 13], fill: '#4a3426' },
] as const

const legs = [
  { line: points('-62,-10 -74,-125'), stroke: '#5a557f', width: 8 },
  { line: points('62,-10 74,-125'), stroke: '#5a557f', width: 8 },
] as const

export default level(
  1308,
  ClickEvent,
  {
    title: '帮助心软的老师强硬起来！',
    nodes: {
      room: place('classroom'),
      dial: pic('temper-dial', 130, 125, 200),
      pointer1: drawing(needle, 130, 84, [0, 0], { angle: -62 }),
      pointer2: drawing(needle, 130, 84, [0, 0], { angle: 62, hidden: true }),
      fire2: pic('fire', -270, -120, 170, { hidden: true }),
      fire4: pic('fire', -160, -120, 170, { hidden: true }),
      fire3: pic('fire', -215, 10, 190, { hidden: true }),
      human11: teacher('lin', { pose: 'pray', face: 'teary' }, -215, -195, 350),
      human12: teacher('lin', { pose: 'point', face: 'furious' }, -215, -195, 350, { hidden: true }),
      human2: group(0, 0, {
        children: {
          playStudent2: person('qiang', { pose: 'dance' }, 100, -192, 228, { frames: [{ pose: 'jump' }] }),
          playStudent3: person('lele', { pose: 'eat', hold: 'poultry-leg' }, 247, -192, 228, {
            frames: [{ pose: 'jump', hold: 'nothing' }],
          }),
        },
      }),
      human3: group(0, 0, {
        hidden: true,
        children: {
          '#qiang': person('qiang', { pose: 'cry' }, 100, -192, 228),
          '#lele': person('lele', { pose: 'cry' }, 247, -192, 228),
        },
      }),
      pot: pic('hot-pot', 190, -312, 150, { children: { '#legs': drawing(legs, 0, 0, [0, 0]) } }),
      fire1: pic('fire', 190, -392, 105),
      dialog1: bubble('求求你们\n表现好点！', -215, 95, { wrong: '你们听不见\n我说话吗？' }),
      dialog3: bubble('你们立刻将\n教室打扫干净！', -190, 95, { hidden: true }),
      dialog2: bubble('老师我们错了', 180, 10, { hidden: true }),
    },
    hint: '老师人太好，差一点“火气”。',
    answer: '把锅下面的火拖给老师，让老师发火。',
    caption: '老师发火了，火锅也没了。',
    solve: (f, n) => f.drag(n.fire1, n.human11),
    fail: (f, n) => f.tap(n.playStudent2),
  },
  (l, n) => {
    const burn = (fire: Node) => {
      fire.active = true
      fire.run(forever(scaleTo(1.15, 0.1), scaleTo(1 / 1.15, 0.1)))
    }
    let look = 0
    l.after(0.5, () => {
      l.root.every(0.5, () => {
        look = 1 - look
        for (const student of n.human2.children) student.frame(look)
        if (n.human2.active) l.clickMusic()
      })
    })
    l.tapWrong(n.human11, ...n.human2.children)
    // The dial cannot be set by hand: its needle jumps to where it should be, and falls back.
    onAnyGesture(l, n.dial, () => {
      l.clickMusic()
      n.pointer1.stop()
      n.pointer1.run(turnTo(62, 0.2), wait(0.2), turnTo(-62, 0.15))
    })
    leadsTo(l, n.pot, n.fire1)
    l.prop(n.fire1, {
      onto: [n.human11, n.dialog1],
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        l.sound('fire')
        n.fire1.active = false
        n.pot.active = false
        burn(n.fire2)
        burn(n.fire4)
        l.at({
          0.3() {
            l.swap(n.human11, n.human12)
            burn(n.fire3)
            n.pointer1.run(
              par(turnTo(n.pointer2.angle, 0.1), moveTo(n.pointer2.x, n.pointer2.y, 0.1)),
              call(() => {
                l.clickMusic()
                l.swap(n.pointer1, n.pointer2)
              }),
            )
          },
          0.5() {
            n.dialog1.run(scaleTo(0, 0.2))
            l.pop(n.dialog3, 0.2, 0.2)
          },
          1.1() {
            l.sound('ku')
            l.swap(n.human2, n.human3)
            n.human3.run(l.hop(2, { silent: true }))
            l.pop(n.dialog2, 0.2, 0.2)
          },
          2.1: () => l.playRightAction(l.root, v(-5, -345)),
        })
      },
    })
    l.tapCounts(n.human11)
  },
)
