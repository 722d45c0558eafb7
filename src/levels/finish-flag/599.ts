import {
  box,
  bubble,
  FinishFlag,
  group,
  jumpBy,
  level,
  moveBy,
  person,
  pic,
  place,
  pushButton,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const HIGH = 70
const LOOSE = 20

export default level(
  599,
  FinishFlag,
  {
    title: '帮小兔跳过栏杆。',
    nodes: {
      field: place('football-field', { ground: -105 }),
      rabbit: pic('rabbit', -265, -150, 150, { scaleX: -1, z: 1 }),
      hurdle: group(50, -190, {
        children: {
          posts: [-55, 55].map(x => box(x, -30, 16, 130, { fill: '#ffffff', line: '#b9c5dc', round: 6, anchor: [0.5, 0] })),
          bar: box(0, HIGH, 160, 34, { fill: '#f2625a', line: '#ffffff', lineWidth: 5, round: 14 }),
        },
      }),
      fallen: group(75, -212, {
        hidden: true,
        children: {
          '#posts': [-20, 14].map(y => box(0, y, 130, 16, { fill: '#ffffff', line: '#b9c5dc', round: 6 })),
          '#bar': box(62, -3, 34, 90, { fill: '#f2625a', line: '#ffffff', lineWidth: 5, round: 14, angle: 12 }),
        },
      }),
      coach: person('coach', { pose: 'hold', hold: 'carrot' }, 230, 0, 230, { frames: [{ pose: 'cheer' }] }),
      says: bubble('跳过去有胡萝卜', 20, 128, { tail: 'right', size: 26, wrong: '胡萝卜归我啦！' }),
      jumpButton: pushButton('跳', 0, -375, 210, { button: ['clickBtn'] }),
    },
    hint: '兔子跳不高，栏杆可以低一点。',
    answer: '按住红色横杆往下拖到底，再点“跳”。',
    caption: '教练：我说过不许动栏杆吗？好像没有。',
    checks: { alsoSolves: n => [n.rabbit, ...n.posts] },
    solve(f, n) {
      f.wait(1.5)
      f.drag(n.bar, [50, -230])
      f.tap(n.jumpButton)
      f.wait(2)
    },
    fail(f, n) {
      f.tap(n.jumpButton)
      f.wait(2)
    },
  },
  (l, n) => {
    const { rabbit, bar, hurdle, fallen } = n
    let isRunning = false
    let isJumping = false
    const lower = (y: number) => {
      bar.y = Math.max(-17, Math.min(HIGH, y))
      for (const post of n.posts) post.scaleY = (bar.y + 50) / (HIGH + 50)
      l.isFinsh = bar.y <= 0
    }
    l.init = () => {
      rabbit.pos = l.home(rabbit)
      l.swap(fallen, hurdle)
      lower(HIGH)
      isRunning = false
      isJumping = false
    }
    rabbit.on('up', () => {
      if (l.ignoresTouches) return
      if (l.isFinsh) return clickBtn()
      l.clickMusic()
      wiggle(bar)
    })
    for (const part of [bar, ...n.posts]) {
      l.drag(part, {
        moves: false,
        gate: () => !isJumping,
        // While the rabbit runs up, the bar may still be lowered.
        move: ({ dy }) => lower(bar.y + (isRunning ? Math.min(0, dy) : dy)),
        drop() {
          l.clickMusic()
          // Once loosened, the bar slips down by itself.
          if (bar.y < HIGH - LOOSE) lower(-17)
        },
      })
    }
    l.onRight = () => {
      n.coach.frame(1)
      wordsOf(n.says).text = '好！……嗯？'
      l.playRightAction(l.root, v(45, -60))
    }
    return { clickBtn }

    function clickBtn() {
      if (l.isEnd || isRunning) return
      isRunning = true
      l.clickMusic()
      rabbit.run(moveBy(170, 0, 0.3))
      l.after(0.3, jump)
    }

    function jump() {
      const clears = l.isFinsh
      isJumping = true
      l.release(bar, ...n.posts)
      l.sound('jump')
      rabbit.run(jumpBy(clears ? 330 : 130, clears ? -45 : 0, 0.5, { height: clears ? 150 : 90 }))
      if (!clears) l.after(0.35, () => l.swap(hurdle, fallen))
      l.after(0.6, () => (clears ? l.solve() : l.wrongOn(rabbit)))
    }
  },
)
