import { box, bubble, ClickEvent, group, level, minds, person, pic, place, quipsAtTouch, text, v } from '../kit/index.ts'

const packet = (amount: string, x: number) =>
  pic('red-envelope', x, -370, 140, {
    children: {
      '#money': pic('money-with-wings', 0, 95, 90, { hidden: true }),
      '#amount': text(amount, 0, -42, 35, { colour: '#ffe38a' }),
    },
  })

export default level(
  1358,
  ClickEvent,
  {
    title: '给小明最多的压岁钱！',
    nodes: {
      room: place('new-year'),
      // Covers the plant, whose leaves would grow out of his sleeve.
      '#wall': box(-253, -122, 116, 124, { fill: '#fde4d3' }),
      grandpa: person('grandpa', { pose: 'hips' }, -215, -140, 310, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      human: person('xiaoming', { pose: 'stand', clothes: 'tangRed' }, 88, -150, 290, {
        frames: [{ pose: 'lift', face: 'laugh' }],
      }),
      humanRedPacketRoot: group(88, 0, {
        children: {
          '#packets': [
            pic('red-envelope', -60, 20, 76, { angle: -14 }),
            pic('red-envelope', 60, 20, 76, { angle: 14 }),
            pic('red-envelope', 0, 50, 76),
          ],
        },
      }),
      dialog: bubble('全是我的！\n太开心了！', -110, 105, { by: 'human', scale: 0 }),
      redPacket1: packet('100', -200),
      redPacket2: packet('300', 0),
      redPacket3: packet('500', 200),
    },
    hint: '500是最大的一个。可谁说只能给一个？',
    answer: '三个红包一个不留，全部拖给小明。',
    caption: '妈妈说先帮你存着，等你长大……',
    solve(f, n) {
      for (const node of [n.redPacket1, n.redPacket2, n.redPacket3]) if (node.active) f.drag(node, n.human)
    },
    fail: (f, n) => f.drag(n.redPacket3, n.grandpa),
  },
  (l, n) => {
    const given = n.humanRedPacketRoot.children
    let count = 0
    const show = () => {
      for (const [i, one] of given.entries()) one.active = i < count
    }
    // The envelopes lie on his hands.
    l.staysCalm(n.human)
    minds(l, n.grandpa, '红包是给孩子的！')
    l.tapWrong(n.human)
    quipsAtTouch(l, n.human, n.human, '爷爷新年好！', { point: v(-110, 105) })
    show()
    for (const packet of [n.redPacket1, n.redPacket2, n.redPacket3]) {
      const money = packet.children[0]!
      packet.on('up', () => (money.active = false))
      l.prop(packet, {
        onto: n.human,
        grabSound: true,
        grab: () => (money.active = true),
        done() {
          l.clickMusic()
          packet.active = false
          count++
          n.human.frame(1)
          show()
          if (count === given.length) finish()
        },
      })
    }
    l.tapCounts(n.human)

    function finish() {
      l.isEnd = true
      n.grandpa.frame(1)
      l.at({
        0.3() {
          l.sound('yeah')
          n.human.run(l.hop(2))
          n.humanRedPacketRoot.run(l.hop(2, { silent: true }))
        },
        0.8: () => l.pop(n.dialog),
        1.3: () => l.playRightAction(l.root, v(-165, -350)),
      })
    }
  },
)
