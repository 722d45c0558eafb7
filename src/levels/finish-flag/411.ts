import {
  box,
  bubble,
  drawing,
  FinishFlag,
  forever,
  leadsTo,
  level,
  moveTo,
  person,
  pic,
  place,
  pushButton,
  type Shape,
  turnTo,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const lane = (y: number) => box(0, y, 730, 108, { fill: '#f6c9a8', line: '#ffffff', lineWidth: 6 })
const chequers = Array.from({ length: 24 }, (_, i): Shape => {
  const [column, row] = [i % 2, Math.floor(i / 2)]
  return { box: [column * 27 - 27, row * 27 - 162, 27, 27], fill: (column + row) % 2 ? '#4a3426' : '#ffffff' }
})

export default level(
  411,
  FinishFlag,
  {
    title: '帮蜗牛赢下这场比赛！',
    nodes: {
      meadow: place('meadow', { ground: 5 }),
      fan: person('lele', { pose: 'cheer' }, -215, 92, 190, { button: ['clickMusic'] }),
      cheering: bubble('蜗牛加油！', -10, 130, { tail: -3, wrong: '它在热身？' }),
      '#lanes': [lane(-30), lane(-138), lane(-246)],
      destination: box(250, -138, 216, 320, { fill: '#ffe27a99', children: { '#line': drawing(chequers, 0, 0, [54, 324]) } }),
      '#banner': pic('finish-banner', 250, 80, 190),
      duck1: pic('duck', -270, -15, 110, { scaleX: -1 }),
      duck2: pic('duck', -285, -123, 110, { scaleX: -1 }),
      snail: pic('snail', 0, -236, 110, { scaleX: -1, children: { crown: pic('crown', -38, 62, 46, { hidden: true }) } }),
      goButton: pushButton('开始', 0, -376, 220),
    },
    hint: '比赛一开始就快动手：蜗牛爬得慢，你的手可不慢！',
    answer: '点“开始”，马上按住蜗牛，一口气把它拖进终点。',
    caption: '蜗牛：我搭的是“顺手”车。',
    solve(f, n) {
      f.tap(n.goButton)
      f.drag(n.snail, [250, -236])
    },
    fail(f, n) {
      f.tap(n.goButton)
      f.wait(2.5)
    },
  },
  (l, n) => {
    const { snail, duck1, duck2, destination } = n
    const ducks = [duck1, duck2]
    let hasStarted = false
    l.rightPause = 0.8

    l.tap(n.goButton, () => {
      if (hasStarted) return
      hasStarted = true
      l.clickMusic()
      l.sound('duck')
      wordsOf(n.goButton).text = '比赛中'
      for (const duck of ducks) duck.run(forever(turnTo(15, 0.2), turnTo(-15, 0.4), turnTo(0, 0.2)))
    })
    l.each(seconds => {
      if (!hasStarted) return
      for (const duck of ducks) duck.x += seconds * 4.4 * 60
      snail.x += seconds * 0.5 * 60
      if ([snail, ...ducks].some(racer => racer.x >= destination.x)) finish(snail.x >= destination.x)
    })
    // Touching the snail too early makes the start button wiggle: the race has to be started first.
    snail.on('up', () => {
      if (!hasStarted && !l.ignoresTouches) wiggle(n.goButton)
    })
    leadsTo(l, [...ducks, destination], snail)
    l.drag(snail, {
      axis: 'x',
      gate: () => hasStarted,
      move: () => Math.abs(snail.x - destination.x) < destination.width / 2 && finish(true),
      drop: () => l.clickMusic(),
    })

    function finish(isFirst: boolean) {
      hasStarted = false
      l.release(snail)
      // After a lost race, touches are not judged until the racers are back at their start.
      l.isPlaying = !isFirst
      for (const duck of ducks) duck.stop()
      if (isFirst) l.solve()
      else l.wrongOn()
    }
    l.onRight = () => {
      l.pop(n.crown)
      wordsOf(n.cheering).text = '蜗牛赢啦！'
      wordsOf(n.goButton).text = '结束'
      snail.run(moveTo(destination.x + 30, snail.y, 0.2), l.hop(3, { seconds: 0.24, height: 30, silent: true }))
      l.sound('cheer')
      l.playRightAction(l.root, v(120, -236))
    }
    l.init = () => {
      l.isPlaying = false
      wordsOf(n.goButton).text = '开始'
      for (const racer of [snail, ...ducks]) {
        racer.pos = l.home(racer)
        racer.angle = 0
      }
    }
  },
)
