import { bubble, level, person, pic, place, replies, rightMark, SceneState, swipe, wordsOf } from '../kit/index.ts'

export default level(
  887,
  SceneState,
  {
    title: '哪位公主是假的？',
    nodes: {
      palace: place('palace'),
      girlNode1: person('princess', { pose: 'stand', wear: 'veil' }, -160, -150, 330, { breathes: false }),
      girlNode2: person('princess', { pose: 'stand', face: 'smile' }, -160, -150, 330, { hidden: true, button: ['onBtn', '1'] }),
      girlNode3: person('princess', { pose: 'stand', wear: 'veil' }, 160, -150, 330, { breathes: false }),
      girlNode4: person('princess', { pose: 'stand', face: 'smirk', wear: ['beard', 'stubble'] }, 160, -150, 330, {
        hidden: true,
        button: ['onGirl3'],
        frames: [{ pose: 'shrug', face: 'surprised', wear: ['beard', 'stubble'] }],
      }),
      veils: [-160, 160].map(x => pic('face-veil', x, -45, 210)),
      redCircleNode: pic('red-ring', 160, -70, 320, { hidden: true, scaleY: 1.25 }),
      says: bubble('我们是双胞胎呀', 0, 130, { size: 28, wrong: '光靠蒙可不行！' }),
      rightNode: rightMark(0, -330),
    },
    hint: '面纱挡住了脸。往上掀一掀。',
    answer: '把右边公主的面纱掀开，再点露出胡子的那位。',
    caption: '假公主：早上忘刮胡子了。',
    solve(f, n) {
      if (n.girlNode3.active) f.swipe(n.girlNode3, 0, 80)
      f.tap(n.girlNode4)
    },
    fail: (f, n) => f.tap(n.girlNode1),
  },
  (l, n) => {
    const { girlNode4: fake } = n
    l.staysCalm(fake)
    let isUnveiled = false
    replies(l, n.girlNode2, '我是真的呀！')
    const veiled = [
      [n.girlNode1, n.girlNode2],
      [n.girlNode3, fake],
    ] as const
    veiled.forEach(([hidden, shown], i) => {
      const veil = n.veils[i]!
      swipe(l, hidden, 2, () => {
        if (!hidden.active) return
        l.swap(hidden, shown)
        veil.active = false
        if (shown !== fake) return
        l.clickMusic()
        isUnveiled = true
      })
      // Choosing a princess before her face was shown is only a guess.
      l.tapWrong(hidden)
    })
    return {
      onGirl3() {
        if (l.isEnd || !isUnveiled) return
        l.clickMusic()
        l.isEnd = true
        fake.frame(1)
        l.sound('surprise')
        n.redCircleNode.active = true
        wordsOf(n.says).text = '……表哥？'
        l.after(0.4, () => l.playRightAction())
      },
    }
  },
)
