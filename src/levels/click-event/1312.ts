import {
  area,
  bubble,
  ClickEvent,
  call,
  fadeIn,
  fadeOut,
  level,
  liesOn,
  minds,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  place,
  quips,
  scaleTo,
  teacher,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1312,
  ClickEvent,
  {
    title: '阻止校园暴力！',
    nodes: {
      yard: place('school-gate'),
      human11: person('bully', { pose: 'hips', face: 'evil' }, -215, -185, 310),
      human12: person('bully', { pose: 'hips', face: 'shock' }, -215, -185, 310, { hidden: true }),
      human21: person('doudou', { pose: 'cold' }, 205, -205, 270),
      human22: person('doudou', { pose: 'wave', face: 'tongue', flip: true }, 205, -205, 270, { hidden: true }),
      human23: person('doudou', { pose: 'fight', hold: 'boxing-glove' }, 205, -205, 270, { hidden: true }),
      human3: teacher('lin', { pose: 'raise', face: 'shout' }, 0, -150, 340, { hidden: true }),
      dialog1: bubble('保护费呐？', -215, 45),
      dialog2: bubble('看你怎么\n还欺负我？', 215, 30, { scale: 0 }),
      dialog3: bubble('禁止以暴制暴！', 5, 135, { scale: 0 }),
      boxingGloves: pic('boxing-glove', -215, -390, 110),
      // Drop zone between the bully and his victim. Hidden, so that it takes no touches itself.
      between: area(-5, -200, 150, 200, { hidden: true }),
      bar1: pic('crowd-barrier', -5, -374, 200),
    },
    hint: '打回去可不行。有没有什么能把他们隔开？',
    answer: '把黄色的栏杆拖到两人中间，挡住坏学生。',
    caption: '拳头解决不了的事，栏杆可以。',
    checks: { alsoSolves: n => [n.human23] },
    solve: (f, n) => f.drag(n.bar1, [205, -270]),
    fail: (f, n) => f.drag(n.boxingGloves, n.human11),
  },
  (l, n) => {
    l.prop(n.bar1, {
      onto: [n.human21, n.between, n.human11],
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        n.dialog1.run(scaleTo(0, 0.3))
        n.bar1.run(moveTo(-5, -262, 0.2))
        l.swap(n.human11, n.human12)
        l.swap(n.human21, n.human22)
        l.at({
          0.2: () => l.sound('metal'),
          0.6: () => n.human22.run(l.hop(2)),
          1.3: () => n.dialog2.run(scaleTo(1, 0.2)),
          1.6: () => l.playRightAction(l.root, v(0, -40)),
        })
      },
    })
    l.tapWrong(n.human11, n.human21)
    minds(l, n.human11, '你敢管我？')
    l.tapCounts(n.human11, n.human21)
    quips(l, n.boxingGloves, n.human11, '手套归我了！')
    l.drag(n.boxingGloves, {
      drop({ nudged }) {
        if (nudged || !liesOn(n.boxingGloves, n.human21)) return l.miss(n.boxingGloves)
        l.isPlaying = true
        l.clickMusic()
        n.boxingGloves.pos = n.human21.pos
        n.boxingGloves.active = false
        l.swap(n.human21, n.human23)
        l.at({
          0.2() {
            n.human3.active = true
            n.human3.opacity = 0
            n.human3.x -= 200
            n.human3.run(par(moveBy(200, 0, 0.3), fadeIn(0.3)))
          },
          0.7: () => n.dialog3.run(scaleTo(1, 0.3), wait(0.7), scaleTo(0, 0.3)),
          2.2: () => n.human3.run(fadeOut(0.3)),
          2.7() {
            const { x, y } = l.home(n.boxingGloves)
            l.swap(n.human23, n.human21)
            n.boxingGloves.active = true
            n.boxingGloves.run(
              moveTo(x, y, 0.1),
              call(() => {
                l.isPlaying = false
              }),
            )
          },
        })
      },
    })
  },
)
