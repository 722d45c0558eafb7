import {
  bubble,
  call,
  drawing,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  picture,
  place,
  pushButton,
  repeat,
  rightMark,
  SceneState,
  type Shape,
  swipe,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

/** The chequered finishing line across both lanes. */
const squares = Array.from({ length: 32 }, (_, i): Shape => {
  const [column, row] = [i % 2, Math.floor(i / 2)]
  return { box: [column * 26 - 26, row * 26 - 208, 26, 26], fill: (column + row) % 2 ? '#4a3426' : '#fffdf5' }
})

export default level(
  874,
  SceneState,
  {
    title: '帮英雄跑赢怪兽！',
    nodes: {
      field: place('football-field', { ground: -90 }),
      finish: drawing(squares, 180, -95, [52, 416]),
      championNode: person('champion', { pose: 'stand', face: 'worried' }, -260, 5, 215, {
        frames: [
          { pose: 'push', flip: true },
          { pose: 'cheer', face: 'laugh' },
        ],
        children: { waveNode: pic('energy-wave', -190, 0, 300, { hidden: true }) },
      }),
      monsterNode: pic('monster-green', -260, -215, 190, { frames: [picture('monster-green-beaten', 190)] }),
      boast: bubble('我的光波\n力气可大了！', -75, 65, { tail: 'left', size: 30, wrong: '腿都\n跑短了！' }),
      startBtn: pushButton('开始', 0, -388, 240),
      rightNode: rightMark(70, -5),
    },
    hint: '光波往后一喷，人会往哪儿飞？',
    answer: '按住英雄向左一划，让他转过身去，再点“开始”。',
    caption: '背对终点，也能第一个到。',
    solve(f, n) {
      f.swipe(n.championNode, -60, 0)
      f.tap(n.startBtn)
    },
    fail: (f, n) => f.tap(n.startBtn),
  },
  (l, n) => {
    const { championNode: hero, monsterNode: monster, waveNode: beam, startBtn: button, boast } = n
    const bounds = (half: number) =>
      repeat(
        4,
        call(() => l.clickMusic()),
        moveBy(65, 60, half),
        moveBy(65, -60, half),
      )
    let isTurned = false
    const turn = () => {
      if (isTurned) return
      isTurned = true
      l.sound('swish')
      hero.frame(1)
    }
    swipe(l, hero, 2, direction => direction === 'left' && turn())
    l.tap(hero, () => wiggle(hero))
    // The stroke to the left may also begin beside the hero.
    let stroked = 0
    l.root.on('start', () => (stroked = 0), 'capture')
    wiped(l, hero, (from, to) => {
      stroked += from.x - to.x
      if (stroked > 50) turn()
    })
    l.tap(button, () => {
      l.isPlaying = true
      wordsOf(button).text = '比赛中'
      boast.active = false
      if (isTurned) win()
      else lose()
    })

    function lose() {
      monster.run(bounds(0.1))
      hero.run(bounds(0.2))
      l.after(0.8, () => {
        for (const runner of [hero, monster]) runner.stop()
      })
      l.after(1, () => {
        for (const runner of [hero, monster]) runner.pos = l.home(runner)
        boast.active = true
        l.wrongOn(hero)
        wordsOf(button).text = '开始'
        l.isPlaying = false
      })
    }
    function win() {
      l.isEnd = true
      l.sound('beam')
      beam.active = true
      monster.run(bounds(0.1))
      hero.run(moveTo(236, hero.y, 0.35))
      l.at({
        0.35() {
          monster.stop()
          monster.y = l.home(monster).y
          monster.frame(1)
          beam.active = false
          hero.frame(2)
          wordsOf(button).text = '赢啦！'
          hero.run(l.hop(2, { seconds: 0.4 }))
          l.sound('cheer')
        },
        1.6: () => l.playRightAction(),
      })
    }
  },
)
