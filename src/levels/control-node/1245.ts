import {
  box,
  bubble,
  ControlNode,
  curveTo,
  drawing,
  group,
  isOnItsWay,
  level,
  moveTo,
  type Node,
  person,
  pic,
  place,
  pushButton,
  scaleTo,
  text,
  v,
} from '../kit/index.ts'

const TRACK = 'M-360,395 H140 A145,145 0 0 0 140,105 H-360'
const span = [v(90, -318), v(285, -330), v(285, -175), v(285, -40), v(180, -23), v(60, -23), v(-205, -23)] as const
const finish = span[6]

export default level(
  1245,
  ControlNode,
  {
    title: '帮助我们班的小明\n获得第一！',
    nodes: {
      ground: place('meadow'),
      '#cheers': group(120, 75, {
        children: {
          '#poles': [box(-125, -70, 10, 150, { fill: '#b97b43' }), box(125, -70, 10, 150, { fill: '#b97b43' })],
          '#cloth': box(0, 0, 270, 76, { fill: '#f2625a', round: 10 }),
          '#words': text('三班加油！', 0, 0, 46, { colour: '#ffe38a', outlineWidth: 0 }),
        },
      }),
      '#track': drawing(
        [
          { path: TRACK, stroke: '#ffffff', width: 130 },
          { path: TRACK, stroke: '#f6b39b', width: 118 },
          { path: TRACK, stroke: '#fff3ec', width: 5 },
        ],
        0,
        0,
        [0, 0],
      ),
      banner: pic('finish-banner', -205, 5, 200),
      touchErrorNode: [person('xiaohong', { pose: 'cheer' }, -25, -235, 150)],
      ready: bubble('各就位！', 26, -96, { width: 220 }),
      startButton: pushButton('开始', 140, -250, 150),
      rival: person('qiang', { pose: 'stand', face: 'smirk' }, -155, -300, 165, {
        frames: [
          { pose: 'stride', face: 'smirk' },
          { pose: 'stand', face: 'shock' },
          { pose: 'run', face: 'smirk' },
        ],
      }),
      tired: bubble('谁抱我过去？', -205, -165, { by: 'runner', size: 26, wrong: '腿都软了！' }),
      runner: person('xiaoming', { pose: 'stand', face: 'worried' }, -265, -325, 165, {
        frames: [
          { pose: 'stride', face: 'pain' },
          { pose: 'cheer', face: 'laugh' },
          { pose: 'run', face: 'pain' },
        ],
      }),
    },
    hint: '谁说比赛一定要一步一步跑？',
    answer: '直接把小明拖到终点线上。',
    caption: '我没抢跑，我是被老师“接送”到终点的。',
    solve: (f, n) => f.drag(n.runner, [finish.x, finish.y]),
    fail: (f, n) => f.tap(n.startButton),
  },
  (l, n) => {
    const runners = [n.rival, n.runner]
    let isRacing = false
    let isStriding = false
    let forgetTimeUp = () => {}
    l.decoys(n.touchErrorNode, { pulse: 0.1, when: () => !isRacing })

    l.root.every(0.2, () => {
      if (l.isEnd) return
      n.ready.active = n.tired.active = !isRacing
      if (!isRacing) return
      l.clickMusic()
      isStriding = !isStriding
      for (const runner of runners) runner.frame(isStriding ? 1 : 3)
    })

    n.startButton.on('start', () => {
      if (l.isEnd || isRacing) return
      isRacing = true
      n.ready.active = n.tired.active = false
      run(n.rival, 2)
      run(n.runner, 2.5)
      forgetTimeUp = l.after(6, () => {
        reset()
        l.playWrongAction(l.root, finish)
      })
    })

    l.drag(n.runner, {
      grab() {
        l.clickMusic()
        n.runner.stop()
        n.runner.scaleX = Math.sign(n.runner.scaleX) || 1
        n.runner.scaleY = 1
        l.wobble(n.runner, 0.1)
      },
      drop({ nudged }) {
        // The runner has also won if he is dropped anywhere beyond the finishing line.
        const isOver = n.runner.y > finish.y && Math.abs(n.runner.x - finish.x) < 150
        if (isOver || l.inBox(n.runner, finish, { width: 300, height: 220 })) return win()
        if (nudged || isOnItsWay(l, n.runner, n.banner)) return isRacing ? reset() : l.goHome(n.runner)
        l.playWrongAction(l.root, n.runner.pos)
        l.after(0.3, reset)
      },
    })

    l.bothWays(n.runner, n.banner)

    function run(runner: Node, half: number) {
      const [a, b, bend, c, d, straight] = span
      const turn = scaleTo({ x: -1, y: 1 }, 0.1)
      runner.run(curveTo([a, b, bend], half), turn, curveTo([c, d, straight], half), moveTo(finish.x, finish.y, 0.8))
    }
    function reset() {
      if (l.isEnd) return
      forgetTimeUp()
      isRacing = false
      for (const runner of runners) {
        runner.stop()
        runner.pos = l.home(runner)
        runner.scale = 1
        runner.frame(0)
      }
      // The tired runner's speech bubble moved along with him, and goes back, too.
      n.tired.pos = l.home(n.tired)
      n.ready.active = n.tired.active = true
    }
    function win() {
      l.isEnd = true
      n.ready.active = n.tired.active = false
      for (const runner of runners) {
        runner.stop()
        runner.frame(2)
      }
      n.runner.scaleX = -1
      n.runner.scaleY = 1
      // Below the banner, whose words his head would cover.
      n.runner.run(moveTo(finish.x, finish.y - 55, 0.3), l.hop(3))
      l.sound('cheer')
      l.after(1.3, () => l.playRightAction(l.root, v(-60, -30)))
    }
  },
)
