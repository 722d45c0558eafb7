import {
  bubble,
  drawing,
  fadeOut,
  leadsTo,
  level,
  liesOn,
  minds,
  type Node,
  person,
  pic,
  place,
  randomInt,
  rightMark,
  SceneState,
  teacher,
  wiggle,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

const pupils = ['qiang', 'xiaohong', 'lele', 'tiantian'] as const
const seats = [-255, -85, 85, 255] as const
const quiet = [{ pose: 'stand', face: 'closed' }] as const

export default level(
  1300,
  SceneState,
  {
    title: '让班级安静下来！',
    nodes: {
      room: place('classroom', { ground: -85 }),
      // The board ends below the question.
      '#boardTop': drawing(
        [
          { box: [-250, 14, 500, 110], fill: '#fff3da' },
          { box: [-243, -2, 486, 17], round: 7, fill: '#cf9f6b' },
        ],
        0,
        210,
        [0, 0],
      ),
      m6: teacher('lin', { pose: 'shrug', face: 'worried' }, 0, 28, 250),
      m7: teacher('lin', { pose: 'pray', face: 'happy' }, 0, 28, 250, { hidden: true }),
      pupils: seats.map((x, i) =>
        person(pupils[i]!, { pose: i < 3 ? 'wave' : 'hips', face: 'laugh' }, x, -300, 215, { frames: quiet }),
      ),
      dialogueNode: bubble('怎样才能\n安静下来？', 205, 90, { tail: -1, size: 32 }),
      d: seats.map(x => bubble('乌拉\n乌拉～', x, -142, { size: 30 })),
      chalk: pic('chalk-eraser', -208, 73, 90, { button: ['onBtn', '3'] }),
      rightNode: rightMark(-200, -60),
    },
    hint: '声音都装在气泡里呢。',
    answer: '把四个同学头上的气泡一个一个拖开。',
    caption: '吵闹声已经打包带走。',
    solve(f, n) {
      for (const [i, words] of n.d.entries()) if (words.active) f.drag(words, [i < 2 ? -200 : 200, 80])
    },
    fail: (f, n) => f.drag(n.d[0]!, n.pupils[0]!),
  },
  (l, n) => {
    const speakers: Node[] = n.pupils
    const loud = new Set<Node>(n.d)
    minds(l, n.m6, '耳朵嗡嗡响！')
    n.d.forEach((words, i) => {
      leadsTo(l, speakers[i]!, words)
      l.drag(words, {
        // Exactly to the card's edge: a little above it they would still lie on a pupil.
        bounds: LEVEL_CARD,
        drop({ tapped, nudged }) {
          l.clickMusic()
          if (tapped) return wiggle(words)
          if (liesOn(words, speakers[i]!)) return l.miss(words, { wrong: !nudged })
          l.sound('movra_dasp_right_ding')
          words.run(fadeOut(0.2))
          loud.delete(words)
          l.isEnd = loud.size === 0
          l.after(0.2, () => {
            words.active = false
            speakers[i]!.frame(1)
            if (l.isEnd && !n.d.some(node => node.active)) hush()
          })
        },
      })
    })
    l.root.every(3, () => {
      const noisy = n.d.flatMap((words, i) => (words.active ? [i] : []))
      const i = noisy[randomInt(0, noisy.length - 1)]
      if (l.isEnd || i === undefined) return
      speakers[i]!.run(l.shake(3, { axis: 'y' }))
    })
    function hush() {
      l.say(n.dialogueNode, undefined, '安静多了！')
      l.sound('cricket')
      l.swap(n.m6, n.m7)
      n.m7.run(l.shake(3, { axis: 'y' }))
      l.after(0.9, () => l.playRightAction())
    }
  },
)
