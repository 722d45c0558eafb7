import {
  type Action,
  bubble,
  call,
  FinishFlag,
  fadeOut,
  jumpTo,
  level,
  moveBy,
  type Node,
  par,
  person,
  pic,
  picture,
  place,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

const ENOUGH = 6
const NOTES = 30

export default level(
  950,
  FinishFlag,
  {
    title: '如何安慰失恋的女神？',
    nodes: {
      park: place('park'),
      heart: pic('broken-heart', 90, 60, 100, { frames: [picture('red-heart', 100)] }),
      goddess: person('goddess', { pose: 'cry' }, -90, -160, 330, {
        frames: [
          { pose: 'run', face: 'stars' },
          { pose: 'cheer', face: 'stars' },
        ],
      }),
      notes: Array.from({ length: 12 }, () => pic('red-heart', 200, -210, 80, { hidden: true, z: 2 })),
      envelope: pic('love-letter', 210, -240, 170, { z: 3 }),
      bagArray: [
        pic('bouquet', -230, -385, 100),
        pic('ice-cream', -70, -385, 100, { children: { videoIcon: pic('video-mark', 34, 30, 42) } }),
        pic('tissue-box', 80, -385, 110),
      ],
      says: bubble('别理我……', -190, 90, { wrong: '越哄越哭！' }),
    },
    hint: '朋友们写信来了。一颗心不够？那就多点几下！',
    answer: '连续快点信封六下，让朋友们的心意飞出来。',
    caption: '女神：失恋？哪个恋？',
    solve: (f, n) => f.tap(n.envelope, ENOUGH),
    fail: (f, n) => f.drag(n.bagArray[0], n.goddess),
  },
  (l, n) => {
    const { envelope, goddess, notes } = n
    let count = 0
    let rest = 0
    l.items({ moves: n.bagArray, fixed: [goddess], video: { item: n.bagArray[1] } })
    l.each(seconds => {
      rest += seconds
      if (rest > 1.1) count = 0
    })
    // A finger that stays on the envelope does not rest.
    envelope.on('start', () => {
      rest = -Infinity
    })
    // Pulling at the envelope counts like a tap.
    envelope.on('up', () => {
      if (l.ignoresTouches) return
      rest = 0
      l.clickMusic()
      envelope.run(l.shake(1, { distance: 8, seconds: 0.08 }))
      // Each tap lets one heart slip out of the envelope, which hints that there are more inside.
      fly(notes[count % notes.length]!, moveBy(-60 + count * 30, 130, 0.25), fadeOut(0.2))
      if (++count >= ENOUGH) l.solve()
    })
    l.onRight = () => {
      wordsOf(n.says).text = '咦……？'
      for (let i = 0; i < NOTES; i++) {
        l.after(i * 0.1, () => {
          l.clickMusic()
          const spread = ((i * 97) % 260) - 130
          fly(
            notes[i % notes.length]!,
            par(jumpTo(goddess.x + spread, -300, 0.8, { height: 260 }), turnBy(360, 0.8)),
            fadeOut(0.2),
          )
        })
      }
      l.after(NOTES * 0.1, run)
    }
    function fly(note: Node, ...acts: Action[]) {
      note.stop()
      note.set({ pos: l.home(note), opacity: 255, active: true })
      note.run(...acts)
    }
    /** The goddess runs out on the right and comes in again from the left. */
    function run() {
      const out = 351 + goddess.width
      const { y } = goddess
      goddess.frame(1)
      wordsOf(n.says).text = '有你们真好！'
      for (let i = 0; i < 12; i++) l.after(i * 0.16, () => l.clickMusic())
      goddess.run(
        jumpTo(out, y, 1, { height: 30, count: 6 }),
        call(() => goddess.at(-out, y)),
        jumpTo(l.home(goddess).x, y, 1, { height: 30, count: 6 }),
        call(() => {
          goddess.frame(2)
          l.sound('yeah')
          n.heart.frame(1)
          wordsOf(n.says).text = '我好了！'
          l.playRightAction(l.root, v(215, 55))
        }),
      )
    }
  },
)
