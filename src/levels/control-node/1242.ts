import {
  box,
  bubble,
  ControlNode,
  level,
  moveTo,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  replies,
  scaleTo,
  teacher,
  tween,
  v,
  wait,
  wiggle,
  wiped,
} from '../kit/index.ts'

/** How far a tap opens the curtain. */
const SLIT = 150

export default level(
  1242,
  ControlNode,
  {
    title: '上课时最害怕看见什么？',
    nodes: {
      room: place('classroom-back'),
      window: pic('window-closed', -140, 45, 330),
      teacher: teacher('lin', { pose: 'peek', face: 'furious' }, -140, 98, 360),
      rail: box(-140, 188, 360, 14, { fill: '#b97b43', round: 7 }),
      curtain: pic('curtain-wide', -305, 38, 330, {
        anchor: [0, 0.5],
        children: { shadow: teacher('lin', { pose: 'peek' }, 165, 40, 320, { tint: '#2b4f57' }) },
      }),
      touchErrorNode: [
        pic('spider', 72, 110, 96),
        pic('test-sheet-failed', 204, 60, 130),
        person('lele', { pose: 'desk', hold: 'comic', face: 'laugh' }, -180, -265, 270, { frames: [{ face: 'shock' }] }),
        person('qiang', { pose: 'phone', face: 'happy' }, 190, -265, 270, { frames: [{ pose: 'hide', face: 'surprised' }] }),
      ],
      scream: bubble('老、老师！', 170, -65, { hidden: true }),
    },
    hint: '蜘蛛和59分都不算什么……窗帘上怎么有个影子？',
    answer: '按住窗帘往左拉，把它拉开。',
    caption: '每一块窗帘后面，都有一位班主任。',
    solve: (f, n) => f.swipe(n.curtain, -180, 0),
    fail: (f, n) => f.tap(n.touchErrorNode[0]),
  },
  (l, n) => {
    const [spider, test, reader, player] = n.touchErrorNode
    let offset = 0
    const { x, y } = n.curtain
    /** x of the curtain when it is drawn to this fraction of its full width: it gathers on the side to which it is pulled. */
    const at = (fraction: number) => x + (offset > 0 ? (1 - fraction) * n.curtain.width : 0)
    const draw = () => {
      const fraction = Math.max(0.06, 1 - Math.abs(offset) / n.curtain.width)
      n.curtain.scaleX = fraction
      n.curtain.x = at(fraction)
      n.shadow.opacity = 70 * fraction
    }
    draw()
    l.staysCalm(reader)
    l.decoys(n.touchErrorNode)
    quipsAtTouch(l, spider, player, '蜘蛛？小意思！')
    quipsAtTouch(l, test, player, '59分？习惯了！')
    // Beside his head it leaves the curtain free.
    quipsAtTouch(l, reader, reader, '嘘！\n正精彩呢！', { point: v(5, -215) })
    replies(l, player, '别吵，快赢了！')
    // A stroke that begins beside the curtain pulls the curtain along, too.
    wiped(l, n.curtain, (from, to) => {
      if (l.isHeld(n.curtain) || l.isEnd) return
      offset += to.x - from.x
      draw()
      if (isDrawn()) open()
    })
    const isDrawn = () => Math.abs(offset) > 50
    l.drag(n.curtain, {
      moves: false,
      // Lifting the curtain opens it as well.
      move({ dx, dy }) {
        offset += Math.abs(dx) < Math.abs(dy) ? -Math.abs(dy) : dx
        l.rattle()
        draw()
      },
      grab() {
        hush()
        offset = 0
        draw()
      },
      drop({ tapped }) {
        if (isDrawn()) return open()
        l.clickMusic()
        if (tapped) return peep()
        offset = 0
        draw()
        wiggle(n.curtain)
      },
    })

    /** `peep` opens the curtain a little for a moment, which shows that somebody stands behind it; `hush` stops that. */
    let hush = () => {}
    function peep() {
      const slide = (from: number, to: number) =>
        tween({ from, to }, 0.2, now => {
          offset = now
          draw()
        })
      const peeping = n.curtain.run(slide(0, -SLIT), wait(0.5), slide(-SLIT, 0))
      hush = () => peeping.stop()
    }

    function open() {
      l.isEnd = true
      n.shadow.opacity = 0
      n.curtain.run(par(scaleTo({ x: 0.12, y: 1 }, 0.2), moveTo(at(0.12), y, 0.2)))
      l.clickMusic()
      l.sound('caught')
      for (const pupil of [reader, player]) pupil.frame(1)
      l.say(n.scream)
      l.after(1, () => l.playRightAction(l.root, v(8, -330)))
    }
  },
)
