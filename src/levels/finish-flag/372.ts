import {
  area,
  bubble,
  FinishFlag,
  fadeIn,
  level,
  minds,
  onAnyGesture,
  person,
  pic,
  place,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

const answer = (words: string, x: number, width: number) =>
  tile(words, x, -375, [width, 96], { button: ['onBtn', '1'], letter: 40 })

export default level(
  372,
  FinishFlag,
  {
    title: '什么比乌鸦更讨厌？',
    nodes: {
      yard: place('school-gate'),
      boy: person('tiedan', { pose: 'hips', face: 'sing' }, -60, -90, 370, {
        button: ['onBtn', '2'],
        frames: [{ pose: 'bow', face: 'shy' }],
      }),
      crowMouth: area(-60, -92, 90, 52, { button: ['onBtn', '2'] }),
      redCircle: pic('red-ring', -60, -92, 120, { opacity: 0, scaleY: 0.8, z: 3 }),
      says: bubble('你明天肯定不及格！', -30, 165, { tail: 0, size: 32 }),
      girl: person('anan', { pose: 'cry' }, 220, -150, 250, { frames: [{ pose: 'hips', face: 'smirk' }] }),
      '#crow': pic('blackbird', -238, 68, 120, { button: ['clickMusic'] }),
      answers: [answer('老鼠', -262, 150), answer('蟑螂', -95, 150), answer('乌鸦', 72, 150), answer('都是', 245, 160)],
    },
    hint: '乌鸦叫一声还好，有的人一开口……',
    answer: '最讨厌的是“乌鸦嘴”：点铁蛋正在乱说话的嘴。',
    caption: '乌鸦：我招谁惹谁了？',
    checks: { alsoSolves: n => [n.says] },
    solve: (f, n) => f.tap(n.crowMouth),
    fail: (f, n) => f.tap(n.answers[0]),
  },
  (l, n) => {
    l.needsFlag = false
    minds(l, n.girl, '它们挺可爱的')
    for (const node of [n.boy, n.crowMouth]) onAnyGesture(l, node)
    l.tap(n.says, () => l.solve())
    l.onRight = () => {
      l.sound('crow')
      n.redCircle.run(fadeIn(0.3))
      l.after(0.6, () => {
        n.redCircle.active = false
        n.boy.frame(1)
        n.girl.frame(1)
        wordsOf(n.says).text = '我乱说的，对不起'
        l.playRightAction(l.root, v(105, 45))
      })
    }
  },
)
