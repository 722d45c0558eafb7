import { box, bubble, ClickEvent, isTap, level, type Node, person, place, type Touch, type Vec, v } from '../kit/index.ts'

const LINE = 100
/** The touch area includes the ears or antlers on the pupil's head. */
const pupil = (who: Parameters<typeof person>[0], wear: 'catEars' | 'antlers', x: number, y: number) =>
  person(who, { wear, face: 'smile' }, x, y, 205, {
    area: [210, 290],
    frames: [{ pose: 'hold', hold: 'red-heart', face: 'blush' }],
  })

function stretch(line: Node, from: Vec, to: Vec) {
  const [dx, dy] = [to.x - from.x, to.y - from.y]
  line.at(from.x, from.y)
  line.scaleX = Math.hypot(dx, dy) / LINE
  line.angle = (-Math.atan2(dy, dx) * 180) / Math.PI
}

export default level(
  1171,
  ClickEvent,
  {
    title: '连接早恋的学生！',
    nodes: {
      ground: place('playground', { ground: -90 }),
      lines: [1, 2].map(() => box(0, 0, LINE, 14, { fill: '#f4687d', anchor: [0, 0.5], hidden: true })),
      boy1: pupil('xiaoming', 'catEars', -205, 0),
      boy2: pupil('qiang', 'antlers', 205, 0),
      girl1: pupil('yuanyuan', 'catEars', 205, -290),
      girl2: pupil('xiaohong', 'antlers', -205, -290),
      excuse: bubble('我们只是\n同桌！', 0, 75, { hidden: true, size: 32 }),
    },
    hint: '看看他们头上，谁和谁是一对？',
    answer: '从一个学生划到戴同样发箍的学生，把两对都连上。',
    caption: '发箍买一送一，秘密也送了。',
    solve(f, n) {
      f.drag(n.boy1, n.girl1)
      f.drag(n.girl2, n.boy2)
    },
    fail: (f, n) => f.drag(n.boy1, n.girl2),
  },
  (l, n) => {
    // Above his head the words would hide his ears.
    l.onWrong(() => l.say(n.excuse, 1.8, '老师，\n他乱连！'))
    const pupils = [n.boy1, n.boy2, n.girl1, n.girl2]
    const partnerOf = (pupil: Node) => pupils[(pupils.indexOf(pupil) + 2) % 4]!
    /** The pupils who are already connected with the right partner. */
    const joined = new Set<Node>()
    /** The pupil from whom a finger draws, and the line that it draws. */
    let held: Node | null = null
    let line: Node | null = null
    /** The pupil who was tapped first, until a second one is tapped. */
    let picked: Node | null = null

    for (const pupil of pupils) {
      pupil.on('start', () => {
        if (l.isEnd) return
        l.clickMusic()
        if (!held && !joined.has(pupil)) held = pupil
      })
      pupil.on('move', touch => {
        if (!l.isEnd && held === pupil) draw(pupil, touch)
      })
      pupil.on('up', touch => {
        if (l.isEnd || held !== pupil) return
        held = null
        if (isTap(touch)) return pick(pupil)
        const met = pupils.find(other => other.isUnder(touch))
        judge(pupil, met)
      })
    }

    function draw(pupil: Node, touch: Touch) {
      const isPulled = Math.max(Math.abs(touch.x - touch.startX), Math.abs(touch.y - touch.startY)) > 10
      if (isPulled) line ??= newLine()
      if (!line) return
      stretch(line, pupil, l.root.fromWorld(touch))
      // Drawing the line across the partner is enough: the finger need not stop there.
      const partner = partnerOf(pupil)
      if (joined.has(partner) || !partner.isUnder(touch)) return
      held = null
      join(pupil, partner)
    }

    /** Taps on two pupils, one after the other, connect them as well. */
    function pick(pupil: Node) {
      const first = picked
      dropLine()
      pupil.run(l.pulse(1.05, { seconds: 0.2 }))
      picked = first ? null : pupil
      if (!first || first === pupil) return
      line = newLine()
      judge(first, pupil)
    }

    function judge(pupil: Node, met?: Node) {
      picked = null
      if (met === partnerOf(pupil)) return join(pupil, met)
      dropLine()
      if (!met || met === pupil) return
      for (const each of n.lines) each.active = false
      joined.clear()
      l.playWrongAction(l.root, v(0, -145))
    }

    function join(pupil: Node, partner: Node) {
      if (line) stretch(line, pupil, partner)
      line = null
      joined.add(pupil).add(partner)
      if (picked && joined.has(picked)) picked = null
      l.clickMusic()
      if (joined.size === pupils.length) expose()
    }

    function expose() {
      l.isEnd = true
      for (const pupil of pupils) pupil.frame(1)
      n.excuse.active = false
      l.say(n.excuse, undefined, '我们只是\n同桌！')
      l.sound('caught')
      l.after(0.8, () => l.playRightAction(l.root, v(0, -145)))
    }

    function newLine() {
      const free = n.lines.find(({ active }) => !active)!
      free.active = true
      return free
    }
    function dropLine() {
      if (line) line.active = false
      line = null
    }
  },
)
