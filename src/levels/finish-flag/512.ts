import {
  bubble,
  directionOf,
  FinishFlag,
  isTap,
  level,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  quipsAtTouch,
  sayAside,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  512,
  FinishFlag,
  {
    title: '谁在说谎？',
    nodes: {
      yard: place('playground'),
      boy: person('doudou', { pose: 'stand' }, -225, -120, 260, { button: ['onBtn', '1'] }),
      kid: person('kid', { pose: 'hips', face: 'happy' }, 225, -145, 210, { button: ['onBtn', '1'] }),
      stool: pic('stool', 0, -275, 130),
      girlSprite: person('meizi', { pose: 'hips', face: 'smirk' }, 0, -75, 250, { frames: [{ pose: 'bow', face: 'shy' }] }),
      '#hem': pic('floor-skirt', 0, -214, 168),
      says1: bubble('我戴眼镜', -215, 75),
      says2: bubble('我最高！', 0, 135, { size: 38 }),
      says3: bubble('我最小', 215, 30),
      redBag: pic('backpack', -120, -385, 110, { button: ['onBtn', '2'] }),
    },
    hint: '最高的那位，裙子下面怎么有四只脚？',
    answer: '在中间的女孩身上往下一划，她就从凳子上下来了，再点她。',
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
    const hem = l.root.part('#hem')
    quipsAtTouch(l, n.boy, n.boy, '真戴着呢！')
    quipsAtTouch(l, n.redBag, n.girlSprite, '问书包？')
    quipsAtTouch(l, n.kid, n.kid, '我真的最小！')
    for (const node of [n.stool, hem]) onAnyGesture(l, node, touch => l.isFinsh || (isTap(touch) ? answer() : expose()))
    l.drag(girl, {
      moves: false,
      drop({ tapped, touch }) {
        if (l.isFinsh) return l.solve()
        if (tapped || directionOf(touch) === 'up') answer()
        else expose()
      },
    })
    // Once the girl's stool is exposed, a tap on her speech bubble means her, too.
    l.tap(n.says2, () => l.isFinsh && l.solve())
    l.onRight = () => {
      wordsOf(n.says2).text = '对不起！'
      l.playRightAction(l.root, v(60, -360))
    }

    /** The girl in the middle is the right one, but her stool is not exposed yet. */
    function answer() {
      l.clickMusic()
      for (const node of [n.stool, hem]) wiggle(node)
      sayAside(l, n.says2, '就是高！', 1.5)
    }

    function expose() {
      l.isFinsh = true
      l.sound('uhOh')
      girl.frame(1)
      girl.run(moveBy(62, -95, 0.3))
      n.says2.run(moveBy(10, -115, 0.3))
      hem.active = false
      wordsOf(n.says2).text = '呃……'
    }
  },
)
