import { bubble, ClickEvent, level, moveTo, person, pic, place, quips, replies, teacher, v, wordsOf } from '../kit/index.ts'

export default level(
  1172,
  ClickEvent,
  {
    title: '抓到张杨抽烟的证据！',
    nodes: {
      corridor: place('corridor'),
      teacher: teacher('wang', { pose: 'think' }, -215, -110, 310, { frames: [{ pose: 'point', face: 'shout' }] }),
      human1: person('tiedan', { pose: 'hips', face: 'smirk' }, 120, -120, 290),
      face1: person('tiedan', { pose: 'hold', hold: 'crisps', face: 'shock' }, 120, -120, 290, { hidden: true }),
      fume: pic('smoke-puff', 85, -135, 110, { hidden: true }),
      chips: pic('crisps', -200, -380, 120),
      matches: pic('matchbox', -20, -380, 110),
      lighter: pic('lighter', 160, -380, 95),
      says: bubble('没有，我嘴里没东西', 40, 130, { size: 26, wrong: '我什么也没干！' }),
    },
    hint: '他一直闭着嘴。给他点好吃的，看他张不张。',
    answer: '把薯片拖给张杨，他一张嘴，烟就冒出来了。',
    caption: '老师：吸烟有害健康，薯片没收。',
    solve: (f, n) => f.drag(n.chips, n.human1),
    fail: (f, n) => f.tap(n.lighter),
  },
  (l, n) => {
    const { human1: tiedan, chips, face1 } = n
    replies(l, tiedan, '唔唔！')
    for (const node of [tiedan, n.matches, n.lighter]) l.prop(node, { tapNow: true })
    quips(l, chips, n.teacher, '老师不吃零食！')
    l.prop(chips, {
      onto: tiedan,
      done() {
        l.isEnd = true
        chips.active = false
        l.swap(tiedan, face1)
        l.appear(n.fume, 0.2)
        n.fume.run(moveTo(-5, -75, 0.5))
        l.sound('eat')
        n.teacher.frame(1)
        wordsOf(n.says).text = '咳……咳咳！'
        l.after(0.6, () => l.playRightAction(l.root, v(-200, -370)))
      },
    })
    l.tapCounts(tiedan)
  },
)
