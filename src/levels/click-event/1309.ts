import {
  area,
  bubble,
  ClickEvent,
  call,
  denies,
  drawing,
  level,
  moveTo,
  type Node,
  person,
  pic,
  place,
  replies,
  scaleTo,
  v,
} from '../kit/index.ts'

/** Anchor on a child's chest, where a shoe that is dropped on the child comes to lie. */
const chest = { anchor: [0.5, 0.3] } as const
const smell = [-34, 0, 34].map(x => ({ path: `M${x} 0q-13-11-2-22t0-22`, stroke: '#8fbf4a', width: 7 }))
const sock = [
  { oval: [0, 2, 25, 16], fill: '#ffd75e' },
  { oval: [0, -4, 17, 10], fill: '#ffd2b8' },
] as const
const bow = [{ path: 'M0 0C-32-28-36 16 0 0C32-28 36 16 0 0M0 0L-14 17M0 0L14 17', stroke: '#f4454f', width: 5 }]

export default level(
  1309,
  ClickEvent,
  {
    title: '这是谁的鞋子？',
    nodes: {
      room: place('classroom'),
      human11: person('moli', { pose: 'stand' }, -230, -169, 270, { ...chest, frames: [{ face: 'laugh' }] }),
      human21: person('moli', { pose: 'shrug', face: 'pain' }, -230, -169, 270, { ...chest, hidden: true }),
      human12: person('doudou', { pose: 'stand' }, -5, -169, 270, { ...chest, frames: [{ face: 'laugh' }] }),
      human22: person('doudou', { pose: 'pull', face: 'out' }, -5, -169, 270, { ...chest, hidden: true }),
      human13: person('xiaoming', { pose: 'stand', face: 'shy' }, 240, -243, 270, {
        anchor: [0.62, 0.03],
        children: { '#sock': drawing(sock, 0, 2, [0, 0]) },
      }),
      human23: person('xiaoming', { pose: 'stand', face: 'blush' }, 240, -243, 270, { anchor: [0.62, 0.03], hidden: true }),
      bareFoot: area(240, -290, 150, 110),
      dialog1: bubble('这是谁的，\n好臭！', -220, 95, { hidden: true }),
      dialog2: bubble('我晕了！', -5, 110, { hidden: true }),
      dialog3: bubble('不好意思！\n鞋掉了！', 215, 95, { hidden: true }),
      shoe: pic('sneaker', -60, -365, 170, { children: { '#smell': drawing(smell, 0, 50, [0, 0]) } }),
      redString: drawing(bow, 246, -228, [0, 0], { hidden: true }),
    },
    hint: '看看每个人的脚，谁少了一只鞋？',
    answer: '把鞋拖给右边的小明，他有一只脚没穿鞋。',
    caption: '灰姑娘丢的是水晶鞋，小明丢的是“生化武器”。',
    solve: (f, n) => f.drag(n.shoe, n.human13),
    fail: (f, n) => f.tap(n.human11),
  },
  (l, n) => {
    const { shoe } = n
    const open = (bubble: Node) => {
      l.pop(bubble)
    }
    const others = [
      { who: n.human11, faint: n.human21, words: n.dialog1 },
      { who: n.human12, faint: n.human22, words: n.dialog2 },
    ]
    l.tapWrong(n.human11, n.human12, n.human21, n.human22)
    denies(l, n.human13, '让鞋自己说！')
    replies(l, n.human11, '我的脚可不臭！')
    replies(l, n.human12, '这么大？是船吧！')
    l.prop(shoe, {
      onto: [n.human11, n.human12, n.human13, n.bareFoot],
      grabSound: true,
      done(onto) {
        l.clickMusic()
        const other = others.find(({ who }) => who === onto)
        shoe.pos = (other?.who ?? n.human13).pos
        if (other) react(other)
        else finish()
      },
    })
    l.tapAlwaysCounts(...others.map(({ who }) => who))
    function react({ who, faint, words }: (typeof others)[number]) {
      l.isPlaying = true
      l.sound('yuck')
      l.swap(who, faint)
      open(words)
      l.after(1.3, () => {
        const { x, y } = l.home(shoe)
        l.swap(faint, who)
        words.run(scaleTo(0, 0.3))
        shoe.run(
          moveTo(x, y, 0.1),
          call(() => {
            l.isPlaying = false
          }),
        )
      })
    }
    function finish() {
      l.isEnd = true
      l.sound('laughSly')
      l.swap(n.human13, n.human23)
      shoe.part('#smell').active = false
      shoe.run(scaleTo(0.45, 0.2))
      l.at({
        0.3: () => l.pop(n.redString, 0.2),
        0.8() {
          open(n.dialog3)
          for (const { who } of others) who.frame(1)
        },
        1.3: () => l.playRightAction(l.root, v(208, -323)),
      })
    }
  },
)
