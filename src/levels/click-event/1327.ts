import { box, bubble, ClickEvent, level, person, place, text, v, wordsOf } from '../kit/index.ts'

const SNAP = 15
/** The character 福 snaps into place if it is let go within so many degrees of upside down. */
const NEAR = 40
/** 福 clicks whenever it has turned by so many degrees. */
const NOTCH = 15
/** Within `RIM` of the middle of 福 a finger turns it less, beyond `FAR` not at all. */
const [RIM, FAR] = [40, 130]
const scroll = { fill: '#e2433f', line: '#ffc93c', lineWidth: 6, round: 8 }
const ink = { colour: '#ffe066', outlineWidth: 0, align: 'center', lineHeight: 62 } as const

export default level(
  1327,
  ClickEvent,
  {
    title: '将春联的位置摆对。',
    nodes: {
      door: place('new-year'),
      // Covers the decorations of the backdrop, which would show behind the door.
      '#bare': [box(70, 140, 290, 190, { fill: '#fde4d3' }), box(-220, 75, 200, 190, { fill: '#fde4d3' })],
      '#door': box(20, -100, 300, 420, { fill: '#b9743a', line: '#8a5123', lineWidth: 8, round: 10 }),
      scroll1: box(20, 160, 330, 84, { ...scroll, children: { '#words': text('万事如意', 0, 0, 50, ink) } }),
      scroll2: box(-185, -90, 84, 360, { ...scroll, children: { '#words': text('岁\n岁\n平\n安', 0, 0, 50, ink) } }),
      scroll3: box(225, -90, 84, 360, { ...scroll, children: { '#words': text('年\n年\n有\n余', 0, 0, 50, ink) } }),
      fu: box(20, -90, 200, 200, {
        blocks: true,
        children: {
          '#paper': box(0, 0, 150, 150, { ...scroll, angle: 45 }),
          '#word': text('福', 0, 0, 110, ink),
        },
      }),
      boy: person('doudou', { pose: 'hips', face: 'think' }, -255, -345, 175, { frames: [{ pose: 'cheer' }] }),
      says: bubble('福还没到呢', -60, -385, { tail: 'left', size: 28, wrong: '刚贴好的呀！' }),
    },
    hint: '“福到了”，听起来像什么？',
    answer: '按住“福”字绕着它的中心转，转到头朝下：福倒了，福到了！',
    caption: '福：我头有点晕，但是很值。',
    solve(f, n) {
      const around = Array.from({ length: 60 }, (_, i) => {
        const angle = (i * 24 * Math.PI) / 180
        return [20 + 75 * Math.sin(angle), -90 + 75 * Math.cos(angle)] as const
      })
      f.draw(n.fu, around)
    },
    fail: (f, n) => f.tap(n.scroll1),
  },
  (l, n) => {
    const { fu } = n
    for (const node of [n.scroll1, n.scroll2, n.scroll3]) l.prop(node, { grabSound: true })
    l.drag(fu, {
      moves: false,
      grab: () => l.clickMusic(),
      move(touch) {
        if (l.isEnd) return
        const { dx, dy } = touch
        const now = l.root.fromWorld(touch)
        const [x, y] = [now.x - dx / 2 - fu.x, now.y - dy / 2 - fu.y]
        if (Math.hypot(x, y) > FAR) return
        // Only movement around the middle of 福 turns it, not a stroke straight across.
        const turned = ((x * dy - y * dx) / Math.max(RIM * RIM, x * x + y * y)) * (180 / Math.PI)
        const [was, is] = [tilt(fu.angle), tilt(fu.angle - turned)]
        fu.angle -= turned
        if (Math.floor(was / NOTCH) !== Math.floor(is / NOTCH)) l.clickMusic()
        // Nearly upside down, or just turned past it. Where 福 stands upright, its tilt jumps from one end to the other.
        if (Math.abs(is) < SNAP || (was * is < 0 && Math.abs(was - is) < 180)) settle()
      },
      drop: () => Math.abs(tilt(fu.angle)) < NEAR && settle(),
    })
    /** By how many degrees 福 is off from upside down. */
    const tilt = (angle: number) => (((angle % 360) + 360) % 360) - 180
    function settle() {
      l.isEnd = true
      fu.angle = 180
      l.clickMusic()
      n.boy.frame(1)
      wordsOf(n.says).text = '福到啦！'
      l.sound('newYear')
      l.after(0.5, () => l.playRightAction(l.root, v(220, -370)))
    }
  },
)
