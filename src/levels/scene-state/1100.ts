import {
  box,
  bubble,
  level,
  moveBy,
  moveTo,
  noUse,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

const RALLY = [v(-150, -60), v(0, 60), v(150, -60), v(0, 60)]

export default level(
  1100,
  SceneState,
  {
    title: '帮助白色球衣赢得比赛！',
    nodes: {
      gym: place('gym'),
      manNode: person('youngman', { pose: 'point', hold: 'ping-pong', face: 'pain', clothes: 'jerseyWhite' }, -220, -150, 300, {
        frames: [
          { pose: 'throw', face: 'shout', hold: 'ping-pong' },
          { pose: 'cheer', face: 'laugh' },
        ],
        children: { worn: pic('triangular-flag', -45, 172, 95, { hidden: true, angle: -12 }) },
      }),
      girlNode: person(
        'qiang',
        { pose: 'point', hold: 'ping-pong', face: 'laugh', clothes: 'jerseyBlue', flip: true },
        200,
        -150,
        280,
        {
          button: ['onBtn', '1'],
          frames: [
            { pose: 'fall', face: 'shock', flip: false },
            { pose: 'sit', face: 'dizzy' },
          ],
        },
      ),
      '#table': box(0, -200, 300, 26, { fill: '#3a86bd', line: '#ffffff', round: 6 }),
      '#net': box(0, -165, 8, 50, { fill: '#ffffff' }),
      '#legs': [-110, 110].map(x => box(x, -250, 14, 80, { fill: '#4b5170' })),
      ballNode: pic('white-circle', RALLY[0]!.x, RALLY[0]!.y, 42, { z: 2 }),
      flagNode: pic('triangular-flag', -95, -385, 120, { z: 2 }),
      fuel: pic('fuel-pump', 115, -385, 110),
      says: bubble('没人给我加油……', -170, 112, { size: 28, wrong: '别帮他呀！' }),
      rightNode: rightMark(20, -70),
    },
    hint: '他有点没劲了。谁来给他加加油？',
    answer: '把下面的小红旗拖给穿白球衣的人。',
    caption: '红旗一挥，力气翻倍。',
    solve(f, n) {
      f.drag(n.flagNode, n.manNode)
      f.wait(2)
    },
    fail: (f, n) => f.tap(n.girlNode),
  },
  (l, n) => {
    const { ballNode: ball, manNode: man, girlNode: rival, flagNode: flag } = n
    l.setTouch(
      flag,
      [man, n.says].map(on => ({ on, run: cheer })),
    )
    noUse(l, n.says, [[n.fuel, '不是加这种油！']])
    rally()

    function rally() {
      if (l.isEnd) return smash()
      man.run(moveBy(-45, 0, 0.6), moveBy(45, 0, 0.6))
      rival.run(moveBy(20, 0, 0.6), moveBy(-20, 0, 0.6))
      RALLY.forEach((_, i) => {
        const to = RALLY[(i + 1) % RALLY.length]!
        l.after(i * 0.3, () => {
          if (i % 2 === 0) l.clickMusic()
          ball.run(moveTo(to.x, to.y, 0.3))
        })
      })
      l.after(1.2, rally)
    }

    function smash() {
      man.frame(1)
      l.sound('swish')
      ball.run(moveTo(160, -180, 0.15), moveTo(290, 20, 0.15), moveTo(420, 330, 0.15))
      ball.run(turnBy(2160, 0.45))
      l.at({
        0.3: () => rival.frame(1),
        0.8() {
          rival.frame(2)
          man.frame(2)
          man.run(l.hop(2, { seconds: 0.4 }))
          wordsOf(n.says).text = '赢啦！'
        },
        1.6: () => l.playRightAction(),
      })
    }

    function cheer() {
      l.swap(flag, n.worn)
      wordsOf(n.says).text = '有人加油！'
      l.isEnd = true
      l.clickMusic()
    }
  },
)
