import {
  bubble,
  call,
  drawing,
  FinishFlag,
  level,
  moveTo,
  person,
  pic,
  place,
  type Shape,
  seq,
  v,
  wantsPull,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const ball = (fill: string, shade: string): Shape[] => [
  { circle: [0, 0, 40], fill: shade },
  { circle: [-3, 4, 36], fill },
  { circle: [-14, 16, 8], fill: '#ffffff' },
]
const FLOOR = -385
/** Seconds until the orange ball has shown how high it bounces, and until it lies still. */
const SHOWN = 0.95
const STILL = 3.05

export default level(
  311,
  FinishFlag,
  {
    title: '哪个乒乓球弹得更高？',
    nodes: {
      gym: place('gym'),
      ballArrayNode: [
        drawing(ball('#ffffff', '#d5d8e6'), -130, 60, [80, 80], { button: ['onBtn', '1'] }),
        drawing(ball('#ffb04a', '#e58a22'), 130, 60, [80, 80], { button: ['onBtn', '2'] }),
      ],
      itemArrayNode: [pic('plank', -150, 7, 230), pic('plank', 150, 7, 230)],
      coach: person('coach', { pose: 'think' }, -265, -270, 220, { frames: [{ pose: 'point', face: 'laugh' }] }),
      says: bubble('落下来\n才知道', -258, -88, { size: 28, width: 160, wrong: '凭什么\n选它？' }),
    },
    hint: '球都躺在木板上。木板要是不在了呢？',
    answer: '把两块木板往两边拖开，看两个球弹一弹，再点右边的橙球。',
    caption: '跳得高的球，落地也最响。',
    solve(f, n) {
      f.drag(n.itemArrayNode[0], [-340, 7])
      f.drag(n.itemArrayNode[1], [340, 7])
      f.wait(3.3)
      f.tap(n.ballArrayNode[1])
    },
    fail: (f, n) => f.tap(n.ballArrayNode[0]),
  },
  (l, n) => {
    const fallen = [false, false]
    let isShown = false
    let isStill = false
    wantsPull(l, ...n.itemArrayNode)
    /** Slides the plank away completely, so that its ball falls. */
    const free = (i: number) => {
      if (fallen[i]) return
      const plank = n.itemArrayNode[i]!
      plank.run(moveTo(i === 0 ? -340 : 340, plank.y, 0.15))
      bounce(i)
    }
    for (const [i, ball] of n.ballArrayNode.entries()) wantsTap(l, ball, () => free(i))
    n.itemArrayNode.forEach((plank, i) => {
      const side = i === 0 ? -1 : 1
      l.drag(plank, {
        axis: 'x',
        bounds: { x: i === 0 ? -375 : 115, y: -450, width: 260, height: 790 },
        move: () => (plank.x - (side * plank.width) / 2) * side > 130 && bounce(i),
        drop: ({ nudged }) => nudged || free(i),
      })
    })
    function bounce(i: number) {
      if (fallen[i]) return
      fallen[i] = true
      if (i === 1) {
        l.after(SHOWN, () => (isShown = true))
        l.after(STILL, () => (isStill = true))
      }
      const ball = n.ballArrayNode[i]!
      const hops: [number, number][] = [
        [i ? 0 : -80, 0.45],
        [-100, 0.35],
        [-200, 0.25],
        [-300, 0.2],
        [-350, 0.15],
      ]
      const down = (seconds: number) =>
        seq(
          moveTo(ball.x, FLOOR, seconds),
          call(() => l.sound('ball')),
        )
      ball.run(down(0.5), ...hops.map(([y, seconds], k) => seq(moveTo(ball.x, y, seconds), down([0.4, 0.3, 0.2, 0.15, 0.1][k]!))))
    }
    const judge = l.onBtn.bind(l)
    l.onBtn = (event, code) => {
      const isProven = fallen.every(Boolean)
      // The player has seen the answer and is right, only too early: that costs nothing.
      const isTooEarly = isProven && isShown && !isStill
      if (isTooEarly && Number(code) === l.rightCode) {
        wordsOf(n.says).text = '等它\n停下来！'
        return
      }
      l.isFinsh = isProven && isStill
      judge(event, code)
      // After a mere guess the planks wiggle, which shows how to find out.
      if (!isProven) for (const plank of n.itemArrayNode) wiggle(plank)
    }
    l.onRight = target => {
      n.coach.frame(1)
      wordsOf(n.says).text = '橙球\n更高！'
      l.playRightAction(target, v(25, 150))
    }
  },
)
