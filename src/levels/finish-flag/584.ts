import {
  area,
  bubble,
  FinishFlag,
  level,
  moveTo,
  onAnyGesture,
  onWord,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  584,
  FinishFlag,
  {
    title: '把金箍棒变小。',
    nodes: {
      sea: place('underwater'),
      words: onWord('变小', area(0, 0, 120, 90, { z: 6, button: ['clickBtn'] })),
      curtain: area(40, -120, 150, 560, { children: { stick: pic('golden-staff', 0, 0, 560) } }),
      monkey: person('sage', { pose: 'shrug', face: 'worried' }, -213, -240, 290, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('咒语是“变”什么？', -170, 20, { size: 26, wrong: '哎哟，我的腰！' }),
    },
    hint: '力气没用，要念咒语。咒语就在题目里。',
    answer: '点三下题目里的“变小”两个字，别碰金箍棒。',
    caption: '龙王：拿走拿走，别还回来。',
    solve(f, n) {
      f.wait(1)
      for (let i = 0; i < 3; i++) {
        f.tap(n.words)
        f.wait(0.3)
      }
    },
    fail: (f, n) => f.tap(n.curtain),
  },
  (l, n) => {
    const { curtain } = n
    let count = 3
    let isShrinking = false
    l.rightPause = 1.5
    l.init = () => {
      curtain.scale = 1
      count = 3
    }
    // Stroking the words, or dragging them to the magic staff, counts like a tap on them.
    onAnyGesture(l, n.words)
    l.drag(curtain, {
      gate: () => !isShrinking,
      drop({ travelled }) {
        l.wrongOn(curtain)
        l.after(travelled > 1 ? 0.5 : 0, () => l.goHome(curtain, 0.2))
      },
    })
    l.onRight = () => {
      l.sound('magic')
      n.monkey.frame(1)
      wordsOf(n.says).text = '小小小！'
      // He holds it up: it is no larger than a needle now.
      curtain.run(moveTo(-98, -118, 0.3))
      l.playRightAction(l.root, v(65, -220))
    }
    return {
      clickBtn() {
        if (l.isEnd || count === 0 || l.isPlaying) return
        isShrinking = true
        count--
        l.clickMusic()
        curtain.stop()
        curtain.run(scaleTo(0.5 ** (3 - count), 0.2))
        const isLast = count === 0
        l.after(0.22, () => {
          isShrinking = false
          if (isLast) l.solve()
        })
      },
    }
  },
)
