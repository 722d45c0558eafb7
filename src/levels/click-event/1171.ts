import { box, bubble, ClickEvent, isTap, level, type Node, person, place, type Vec, v } from '../kit/index.ts'

const LINE = 100
/** The touch area includes the ears or antlers on the pupil's head. */
const pupil = (who: Parameters<typeof person>[0], wear: 'catEars' | 'antlers', x: number, y: number) =>
  person(who, { wear, face: 'smile' }, x, y, 205, {
    area: [210, 290],
    frames: [{ pose: 'hold', hold: 'red-heart', face: 'blush' }],
  })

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
    const pupils = [n.boy1, n.boy2, n.girl1, n.girl2]
    const partner = (node: Node) => pupils[(pupils.indexOf(node) + 2) % 4]!
    /** For each pupil who is already connected with the right partner, the line between the two. */
    const joined = new Map<Node, Node>()
    let held: Node | null = null
    let line: Node | null = null
    /** The pupil who was tapped first, until a second one is tapped. */
    let picked: Node | null = null

    const point = (from: Node, world: Vec) => {
      if (!line) return
      const to = l.root.fromWorld(world)
      line.at(from.x, from.y)
      line.scaleX = Math.hypot(to.x - from.x, to.y - from.y) / LINE
      line.angle = (-Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI
    }
    const forget = () => {
      if (line) line.active = false
      line = null
    }

    for (const node of pupils) {
      node.on('start', () => {
        if (l.isEnd) return
        l.clickMusic()
        if (!held && !joined.has(node)) held = node
      })
      node.on('move', touch => {
        if (l.isEnd || held !== node) return
        const far = Math.max(Math.abs(touch.x - touch.startX), Math.abs(touch.y - touch.startY)) > 10
        if (far && !line) draw()
        point(node, touch)
        // Drawing the line across the partner is enough: the finger need not stop there.
        if (!line || joined.has(partner(node)) || !partner(node).isUnder(touch)) return
        held = null
        join(node, partner(node))
      })
      node.on('up', touch => {
        if (l.isEnd || held !== node) return
        held = null
        if (!isTap(touch))
          return judge(
            node,
            pupils.find(other => other.isUnder(touch)),
          )
        forget()
        const first = picked
        picked = first ? null : node
        node.run(l.pulse(1.05, { seconds: 0.2 }))
        if (!first || first === node) return
        draw()
        judge(first, node)
      })
    }

    function draw() {
      line = n.lines.find(free => !free.active)!
      line.active = true
    }
    function judge(node: Node, met?: Node) {
      picked = null
      if (met === partner(node)) return join(node, met)
      forget()
      if (!met || met === node) return
      for (const each of n.lines) each.active = false
      joined.clear()
      l.playWrongAction(l.root, v(0, -145))
    }

    function join(node: Node, other: Node) {
      point(node, other.toWorld())
      for (const each of [node, other]) joined.set(each, line!)
      if (picked && joined.has(picked)) picked = null
      line = null
      l.clickMusic()
      if (joined.size < pupils.length) return
      l.isEnd = true
      for (const each of pupils) each.frame(1)
      l.say(n.excuse)
      l.sound('caught')
      l.after(0.8, () => l.playRightAction(l.root, v(0, -145)))
    }
  },
)
