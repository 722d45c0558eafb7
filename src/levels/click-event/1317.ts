import {
  area,
  box,
  bubble,
  ClickEvent,
  drawing,
  level,
  minds,
  moveBy,
  type Node,
  person,
  pic,
  place,
  points,
  scaleTo,
  text,
  v,
} from '../kit/index.ts'

const banner = (x: number, y: number, width: number, hidden: boolean) =>
  box(x, y, width, width * 0.22, {
    fill: '#cc4540',
    line: '#ffc93c',
    lineWidth: 6,
    round: 14,
    hidden,
    children: { '#words': text('跨年晚会', 0, 0, width * 0.15, { colour: '#ffe38a' }) },
  })

export default level(
  1317,
  ClickEvent,
  {
    title: '搭建晚会舞台！',
    nodes: {
      hall: place('stage'),
      lights: place('party', { hidden: true }),
      stage: area(0, -145, 702, 350),
      air: area(0, 145, 702, 390),
      lableNode2: banner(0, 130, 370, true),
      sound2: pic('speaker-box', -175, -140, 190, { hidden: true }),
      human: person('host', { pose: 'shrug', face: 'worried' }, 125, -140, 310, { frames: [{ pose: 'raise', face: 'sing' }] }),
      microphone2: drawing(
        [
          { line: points('0,0 0,-120'), stroke: '#5a557f', width: 8 },
          { box: [-34, -126, 68, 12], round: 6, fill: '#3d3a5c' },
        ],
        -20,
        -130,
        [80, 240],
        { hidden: true, children: { '#head': pic('studio-microphone', 0, 20, 84) } },
      ),
      dialog: bubble('晚会还缺\n点啥呢？', -60, 14, { tail: 'right' }),
      microphone1: pic('studio-microphone', -194, -368, 125),
      sound1: pic('speaker-box', -250, -365, 150),
      lableNode1: banner(130, -390, 250, false),
    },
    hint: '三样东西，两样落地，一样上天。音箱后面是什么？',
    answer: '把音箱和话筒拖上舞台，再把横幅拖到舞台顶上。',
    caption: '万事俱备，只欠主持人不忘词。',
    solve(f, n) {
      for (const thing of [n.sound1, n.microphone1]) if (thing.active) f.drag(thing, n.stage)
      if (n.lableNode1.active) f.drag(n.lableNode1, n.lableNode2)
    },
    fail: (f, n) => f.tap(n.human),
  },
  (l, n) => {
    let built = 0
    const open = () => {
      l.isEnd = true
      l.sound('disco')
      n.lights.active = true
      n.human.run(moveBy(-48, 0, 0.3))
      l.at({
        0.3() {
          n.dialog.run(scaleTo(0, 0.3))
          n.human.frame(1)
        },
        0.8: () => n.human.run(l.hop(2, { silent: true })),
        1.3: () => l.playRightAction(l.root, v(0, -345)),
      })
    }
    const part = (thing: Node, onto: Node, placed: Node) =>
      l.prop(thing, {
        onto,
        grabSound: true,
        done() {
          l.clickMusic()
          l.swap(thing, placed)
          if (++built === 3) open()
        },
      })
    l.tapWrong(n.human)
    minds(l, n.human, '我只管报幕！')
    part(n.sound1, n.stage, n.sound2)
    part(n.microphone1, n.stage, n.microphone2)
    part(n.lableNode1, n.air, n.lableNode2)
  },
)
