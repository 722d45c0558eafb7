import {
  area,
  ControlNode,
  denies,
  drawing,
  isTap,
  level,
  moveBy,
  person,
  pic,
  place,
  replies,
  text,
  v,
  wiped,
} from '../kit/index.ts'

const chalk = (words: string, size: number) => text(words, 0, 10, size, { colour: '#ffffff', outlineWidth: 0 })
const ARROW = 150
const arrow = (side: number) => ({
  path: `M${200 * side} -16l${12 * side} 16l${-12 * side} 16`,
  stroke: '#ffffff',
  width: 7,
  alpha: 0.5,
})

export default level(
  1241,
  ControlNode,
  {
    title: '他们谁没有认真听课？',
    nodes: {
      room: place('classroom'),
      '#arrows': drawing([arrow(-1), arrow(1)], 0, 55, [440, 60]),
      board: area(0, 55, 480, 270, { children: { '#words': chalk('1 + 1 = ？', 76) } }),
      news: area(0, 55, 480, 270, { hidden: true, children: { '#words': chalk('今天没作业！', 62) } }),
      touchErrorNode: [
        person('xiaohong', { pose: 'desk', face: 'smile', hold: 'nothing' }, -225, -285, 250, {
          frames: [{ pose: 'rejoice' }, { pose: 'desk', face: 'surprised', hold: 'nothing' }],
        }),
        person('qiang', { pose: 'desk', face: 'smile', hold: 'nothing' }, 225, -285, 250, {
          frames: [{ pose: 'rejoice' }, { pose: 'desk', face: 'surprised', hold: 'nothing' }],
        }),
      ],
      sleeper: person('lele', { pose: 'desk', face: 'smile', hold: 'nothing' }, 0, -285, 250, {
        frames: [{ pose: 'sleep', face: 'asleep' }],
      }),
      eyes: pic('painted-eyes', 0, -280, 110, { hidden: true }),
    },
    hint: '黑板左右划一划，换个好消息，看谁没反应。',
    answer: '在黑板上左右滑动，换出“今天没作业”，再点没有欢呼的那个同学。',
    caption: '眼睛在听课，人在梦里。',
    solve(f, n) {
      while (n.board.active) f.swipe(n.board, 130, 0)
      f.tap(n.sleeper)
    },
    fail: (f, n) => f.tap(n.touchErrorNode[0]),
  },
  (l, n) => {
    const { board, sleeper, touchErrorNode: listeners } = n
    let slid = 0
    l.decoys(listeners, { pulse: 0.1 })
    board.on('start', () => {
      if (!l.isEnd) l.clickMusic()
    })
    // The board's arrows look like buttons: a tap on one slides the board open at once.
    board.on('up', touch => isTap(touch) && slide(Math.abs(board.fromWorld(touch).x) > ARROW ? 101 : 60))
    wiped(l, board, (from, to) => slide(Math.hypot(to.x - from.x, to.y - from.y)))
    const slide = (distance: number) => {
      if (l.isEnd || !board.active) return
      slid += distance
      l.rattle()
      if (slid <= 100) return
      l.swap(board, n.news)
      l.sound('yeah')
      for (const node of listeners) {
        node.frame(1)
        replies(l, node, '这句我听清了！')
      }
    }
    for (const who of listeners) replies(l, who, '一加一等于二！')
    denies(l, sleeper, '我在听呀！')
    sleeper.on('start', () => {
      if (l.isEnd) return
      l.clickMusic()
      l.wobble(sleeper, 0.1)
      if (board.active) return
      l.isEnd = true
      sleeper.frame(1)
      for (const node of listeners) node.frame(2)
      l.sound('snore')
      n.eyes.active = true
      n.eyes.run(moveBy(0, -135, 0.5))
      l.after(0.9, () => l.playRightAction(l.root, v(0, -60)))
    })
  },
)
