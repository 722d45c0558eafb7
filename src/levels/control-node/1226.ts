import { bubble, ControlNode, fadeOut, level, moveBy, par, person, pic, place, tile, turnBy, v, wordsOf } from '../kit/index.ts'

const moves = ['A', 'B', 'C']
const words = ['站住！', '先登记！', '写检讨！']

export default level(
  1226,
  ControlNode,
  {
    title: '保护学生！',
    nodes: {
      gate: place('school-gate'),
      pupils: [
        person('xiaohong', { pose: 'hug', face: 'worried' }, -275, -130, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
        person('doudou', { pose: 'hug', face: 'worried' }, -175, -160, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      ],
      teacher: person('lin', { pose: 'hips' }, -20, -120, 290, {
        frames: [
          { pose: 'point', face: 'shout' },
          { pose: 'raise', face: 'angry' },
          { pose: 'throw', face: 'shout' },
        ],
      }),
      rival: person('bully', { pose: 'hips', face: 'evil' }, 220, -110, 300, { frames: [{ pose: 'fall', face: 'shock' }] }),
      word: bubble('快写检讨！', -20, 95, { hidden: true, size: 34 }),
      threat: bubble('把捣蛋鬼交出来！', 190, 120, { size: 26 }),
      keys: [2, 0, 1].map((move, i) => tile(moves[move]!, i * 190 - 190, -365, [150, 112], { letter: 66 })),
      '#whistle': pic('whistle', 300, -270, 70),
    },
    hint: '英语老师也能用的招式：从头开始按。',
    answer: '按字母顺序点：A、B、C。',
    caption: '林老师：这套拳法，叫ABC。',
    solve(f, n) {
      f.wait(1)
      for (const i of [1, 2, 0]) {
        f.tap(n.keys[i]!)
        f.wait(0.3)
      }
    },
    fail(f, n) {
      for (const i of [0, 1, 2]) {
        f.tap(n.keys[i]!)
        f.wait(0.3)
      }
    },
  },
  (l, n) => {
    const { teacher, rival, word, keys } = n
    let entered = ''
    const reset = () => {
      if (l.closed) return
      entered = ''
      teacher.frame(0)
      word.active = false
    }
    keys.forEach((key, i) => {
      l.tap(key, () => {
        if (entered.length > 2) return
        l.clickMusic()
        entered += moves[[2, 0, 1][i]!]!
        teacher.frame(entered.length)
        wordsOf(word).text = words[entered.length - 1]!
        word.active = true
        if (entered.length < 3) return
        if (entered !== 'ABC') {
          l.wrongOn(teacher)
          return l.after(0.8, reset)
        }
        l.isPass = true
        l.sound('wow')
        n.threat.active = false
        rival.frame(1)
        rival.run(par(moveBy(260, 200, 0.6), turnBy(540, 0.6), fadeOut(0.6)))
        l.after(0.8, () => {
          for (const pupil of n.pupils) pupil.frame(1)
          l.playRightAction(l.root, v(210, -80))
        })
      })
    })
    l.decoys([rival])
  },
)
