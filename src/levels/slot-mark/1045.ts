import { area, box, bubble, headArt, level, pic, place, SlotMark, text, v } from '../kit/index.ts'

const columns = [-258, -86, 86, 258]
const owners = ['headmaster', 'xiaohong', 'xiaoming', 'chef'] as const
const clues = ['teacup-without-handle', 'ribbon', 'soccer-ball', 'pot'] as const
const labels = ['女生', '男生', '校长', '厨师']

export default level(
  1045,
  SlotMark,
  {
    title: '给帐篷贴上标签！',
    nodes: {
      mountains: place('mountain', { ground: -70 }),
      tents: columns.map(x => pic('tent', x, -30, 160)),
      '#clues': clues.map((clue, i) => pic(clue, columns[i]!, -135, 74)),
      // Drop zones: each tent with the clue in front of it.
      pitches: columns.map(x => area(x, -65, 150, 210)),
      humanRoot: columns.map((x, i) => pic(headArt(owners[i]!, 'happy'), x, -48, 78, { hidden: true })),
      tray: box(0, -350, 684, 150, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 5, round: 26 }),
      says: bubble('今晚有得吵了！', -190, 150, { by: 'tents0', size: 30, hidden: true }),
      markRoots: columns.map(x => area(x, 55, 120, 66)),
      marks: labels.map((label, i) =>
        box(columns[i]!, -350, 142, 72, {
          fill: '#ffdf8a',
          line: '#d9941c',
          lineWidth: 5,
          round: 14,
          children: { '#word': text(label, 0, 0, 38) },
        }),
      ),
    },
    hint: '帐篷门口落下的东西，是谁的？',
    answer: '从左到右：茶杯配校长，蝴蝶结配女生，足球配男生，锅配厨师。',
    caption: '校长的帐篷里，好像在开会。',
    solve(f, n) {
      for (const [slot, mark] of [2, 0, 1, 3].entries()) f.drag(n.marks[mark]!, n.markRoots[slot]!)
    },
    fail(f, n) {
      for (const [i, mark] of n.marks.entries()) f.drag(mark, n.markRoots[i]!)
    },
  },
  (l, n) => {
    const point = v(0, -300)
    l.onWrong(() => l.say(n.says, 1.8))
    l.board({
      slots: n.markRoots,
      around: n.pitches,
      marks: n.marks,
      states: [2, 4, 3, 1],
      answer: [3, 2, 4, 1],
      point,
      solved() {
        for (const node of n.humanRoot) l.pop(node)
        l.sound('pop')
        l.after(0.4, () => l.playRightAction(l.root, point))
      },
    })
  },
)
