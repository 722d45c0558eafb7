import {
  area,
  bubble,
  distanceFromHome,
  fadeOut,
  level,
  liesOn,
  minds,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  text,
  wait,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1286,
  SceneState,
  {
    title: '抓到对方拔河比赛\n作弊的证据！',
    nodes: {
      yard: place('playground'),
      '#ours': text('我方', -215, 150, 44, { colour: '#2f8be6' }),
      '#theirs': text('对方', 215, 150, 44, { colour: '#f2625a' }),
      '#rope': pic('rope', 0, -262, 420),
      '#middle': pic('triangular-flag', 5, -295, 64, { angle: 90 }),
      man1: person('xiaoming', { pose: 'pull', face: 'pain', flip: true }, -215, -220, 290, {
        frames: [{ pose: 'point', face: 'angry', flip: false }],
        children: { anger: pic('anger-symbol', 95, 125, 60, { hidden: true }) },
      }),
      man2: person('pangpang', { pose: 'hips', face: 'smirk' }, 205, -215, 300),
      m1: person('pangpang', { pose: 'shrug', face: 'shy' }, 205, -215, 300, {
        hidden: true,
        children: {
          '#left': pic('weight', -45, -75, 80),
          '#right': pic('weight', 45, -75, 80),
          '#low': pic('weight', 0, -125, 90),
        },
      }),
      touchNode: area(205, -275, 24, 30),
      bag1: pic('winter-coat', 205, -287, 178),
      dialogueNode: bubble('他怎么变得\n这么重了？', -150, 20, { tail: -1, size: 32 }),
      taunt: bubble('看招！', 225, 5, { size: 32 }),
      whistle: pic('whistle', 0, -385, 90, { button: ['onBtn', '3'] }),
      rightNode: rightMark(0, -60),
    },
    hint: '大热天的，他怎么裹得这么严实？',
    answer: '把右边同学身上的大棉袄拖开，看看里面藏了什么。',
    caption: '体重三十公斤，秤砣六十公斤。',
    solve: (f, n) => f.drag(n.bag1, [0, 60]),
    fail: (f, n) => f.tap(n.whistle),
  },
  (l, n) => {
    l.pulsed = [0.1, 0.1, 0.1]
    wantsPull(l, n.bag1)
    minds(l, n.man1, '裁判，查查他！')
    l.drag(n.bag1, {
      top: true,
      drop() {
        if (liesOn(n.bag1, n.touchNode) && distanceFromHome(l, n.bag1) < 60) return l.goHome(n.bag1)
        l.isEnd = true
        // Pulled off over his head, it falls behind him.
        n.bag1.order = n.m1.order
        l.comeDown(n.bag1, -330)
        n.bag1.run(wait(0.2), fadeOut(0.3))
        l.swap(n.man2, n.m1)
        n.man1.frame(1)
        n.anger.active = true
        n.taunt.active = false
        n.dialogueNode.active = false
        wordsOf(n.dialogueNode).text = '他作弊！\n他作弊！'
        l.say(n.dialogueNode)
        l.sound('caught')
        l.after(1.4, () => l.playRightAction())
      },
    })
  },
)
