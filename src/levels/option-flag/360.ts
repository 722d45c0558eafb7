import {
  bubble,
  call,
  forever,
  level,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  putAt,
  repeat,
  turnTo,
  v,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  360,
  OptionFlag,
  {
    title: '把小鸡抓进笼子。',
    nodes: {
      farm: place('farm', { ground: -120 }),
      farmer: person('farmer', { pose: 'run', face: 'worried' }, -230, -10, 240, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('别跑！', -110, 160, { tail: -2, width: 226, size: 32, wrong: '小短腿真快！' }),
      duckRoot: pic('baby-chick', 460, -180, 120, { offstage: true }),
      duck2: pic('baby-chick', 0, -180, 120, { hidden: true }),
      cageRoot: pic('cage', 170, -330, 230, { opacity: 235 }),
    },
    hint: '追不上它，就在它的路上等着。',
    answer: '把笼子拖到小鸡跑的路线上，等它自己跑进去。',
    caption: '小鸡：这是哪家的新房子？',
    checks: { playsOn: true },
    solve(f, n) {
      f.drag(n.cageRoot, [0, -178])
      f.wait(6)
    },
    fail(f, n) {
      f.wait(3)
      f.tap(n.duckRoot)
    },
  },
  (l, n) => {
    const { duckRoot: chick, duck2: caught, cageRoot: cage } = n
    const { x, y } = chick
    l.rightPause = 1
    chick.run(forever(moveTo(x - 975, y, 5), putAt(x, y)))
    chick.run(forever(turnTo(-14, 0.2), turnTo(14, 0.2)))
    l.tapWrong(chick)
    wantsTap(l, chick, () => {
      wordsOf(n.says).text = '抓不住！'
    })
    l.drag(cage, { drop: ({ tapped }) => tapped && wiggle(cage) })
    l.each(() => {
      if (l.isEnd) return
      const [wide, high] = [cage.width / 3, cage.height / 2]
      if (Math.abs(chick.x - cage.x) >= wide || Math.abs(chick.y - cage.y) >= high) return
      l.isEnd = true
      l.swap(chick, caught)
      caught.pos = chick.pos
      caught.run(moveTo(cage.x, cage.y - 20, 0.3))
      const click = call(() => l.clickMusic())
      caught.run(repeat(10, turnTo(-20, 0.2), turnTo(0, 0.2), click))
      l.sound('chick')
      n.farmer.frame(1)
      wordsOf(n.says).text = '抓到啦！'
      // Clear of his raised hand.
      n.says.x += 35
      l.after(1, () => l.playRightAction(l.root, v(cage.x > 100 ? cage.x - 200 : cage.x + 200, cage.y)))
    })
  },
)
