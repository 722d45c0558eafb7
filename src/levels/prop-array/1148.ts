import {
  area,
  box,
  bubble,
  isGivenTo,
  isOnItsWay,
  level,
  liesOn,
  minds,
  onAnyGesture,
  PropArray,
  person,
  pic,
  place,
  quipsAtTouch,
  replies,
  v,
  wantsPull,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1148,
  PropArray,
  {
    title: '阻止小明闯红灯！',
    nodes: {
      street: place('crossing'),
      guard: person('guard', { pose: 'shrug', face: 'worried' }, -245, -185, 280),
      road: area(22, -200, 490, 350),
      car: pic('automobile', 235, -345, 200, { button: ['touchBtn', '1'] }),
      boy: person('xiaoming', { pose: 'run', face: 'laugh' }, 22, -230, 290, {
        frames: [
          { pose: 'fall', face: 'shock' },
          { pose: 'stand', face: 'shock' },
        ],
      }),
      '#pole': box(171, -70, 9, 170, { fill: '#7f93b5' }),
      light: pic('traffic-light-red', 171, 60, 180),
      says: bubble('红灯在哪儿？', -60, 25),
    },
    hint: '红灯挂得太高，他眯着眼跑，哪看得见？',
    answer: '把红灯直接拖到小明面前。',
    caption: '这下总看见红灯了吧！',
    solve: (f, n) => f.drag(n.light, n.boy),
    fail: (f, n) => f.tap(n.car),
  },
  (l, n) => {
    replies(l, n.guard, '我拦不住他！')
    minds(l, n.guard, '嗓子都喊哑了！')
    onAnyGesture(l, n.boy, () => {
      l.clickMusic()
      wiggle(n.boy)
    })
    quipsAtTouch(l, n.boy, n.boy, '别拦我！')
    wantsPull(l, n.light)
    l.drag(n.light, {
      bounds: null,
      grab: () => l.clickMusic(),
      drop({ nudged }) {
        const isShown = liesOn(n.light, n.road) || liesOn(n.light, n.says)
        if (isShown && ![n.guard, n.car].some(node => isGivenTo(l, n.light, node))) return stop()
        if (nudged || isOnItsWay(l, n.light, n.road)) return l.goHome(n.light)
        l.wrongOn(n.light)
        n.light.pos = l.home(n.light)
      },
    })
    l.bothWays(n.light, n.boy, stop)

    function stop() {
      l.comeDown(n.light, -325)
      n.boy.frame(1)
      l.after(0.4, () => n.boy.frame(2))
      l.sound('brake')
      wordsOf(n.says).text = '啊，看见了！'
      l.playRightAction(l.root, v(n.boy.x + 160, n.boy.y + 95))
    }
  },
)
