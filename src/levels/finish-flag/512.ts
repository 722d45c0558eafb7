import { bubble, FinishFlag, level, moveBy, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  512,
  FinishFlag,
  {
    title: '谁在说谎？',
    nodes: {
      yard: place('playground'),
      boy: person('doudou', { pose: 'stand' }, -225, -120, 260, { button: ['onBtn', '1'] }),
      kid: person('kid', { pose: 'wave' }, 225, -145, 210, { button: ['onBtn', '1'] }),
      stool: pic('stool', 0, -250, 130),
      '#hem': pic('long-coat', 0, -195, 210),
      girlSprite: person('meizi', { pose: 'hips', face: 'smirk' }, 0, -75, 250, { frames: [{ pose: 'hug', face: 'shy' }] }),
      says1: bubble('我戴眼镜', -215, 75),
      says2: bubble('我最高！', 0, 135, { size: 38 }),
      says3: bubble('我最小', 215, 30),
      redBag: pic('backpack', -120, -385, 110, { button: ['onBtn', '2'] }),
    },
    hint: '最高的那位，裙子怎么那么长？往下按按看。',
    answer: '在妹子身上往下一划，她就从凳子上下来了，再点她。',
    caption: '身高不够，凳子来凑。',
    solve(f, n) {
      f.swipe(n.girlSprite, 0, -60)
      f.wait(0.4)
      f.tap(n.girlSprite)
    },
    fail: (f, n) => f.tap(n.boy),
  },
  (l, n) => {
    const girl = n.girlSprite
    l.drag(girl, {
      moves: false,
      drop({ from, to, tapped }) {
        if (l.isFinsh || tapped) return l.onBtn({ target: girl }, 2)
        if (from.y - to.y <= 10) return
        l.isFinsh = true
        l.clickMusic()
        girl.frame(1)
        girl.run(moveBy(80, -95, 0.3))
        n.says2.run(moveBy(80, -60, 0.3))
        l.root.child('#hem')!.active = false
        wordsOf(n.says2).text = '呃……'
      },
    })
    l.onRight = () => {
      wordsOf(n.says2).text = '对不起！'
      l.playRightAction(l.root, v(60, -360))
    }
  },
)
