import {
  bubble,
  ClickEvent,
  call,
  fadeOut,
  forever,
  jumpTo,
  level,
  minds,
  moveBy,
  par,
  person,
  pic,
  pickUp,
  place,
  quips,
  repeat,
  scaleBy,
  scaleTo,
  turnBy,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1295,
  ClickEvent,
  {
    title: '击败坏学生小胖！',
    nodes: {
      yard: place('playground'),
      human11: person('tiedan', { pose: 'cold', clothes: 'trackBlue' }, -190, -210, 290),
      human12: person('qiang', { pose: 'push', face: 'shout', clothes: 'trackBlue' }, -255, -210, 290, { hidden: true }),
      human21: person('pangpang', { pose: 'hips', face: 'evil', clothes: 'leather' }, 215, -190, 310),
      human22: person('pangpang', { pose: 'push', flip: true, clothes: 'leather' }, 215, -190, 310, { hidden: true }),
      wave: pic('energy-wave', -100, -215, 220, { anchor: [0, 0.5], hidden: true }),
      comb2: pic('comb', -130, -70, 130, { hidden: true }),
      dialog: bubble('哈勃跟～', -190, 15, { hidden: true }),
      comb1: pic('comb', -50, -395, 140, { angle: -8 }),
      boxingGloves: pic('boxing-glove', 110, -385, 110),
    },
    hint: '打架可不行！男子汉的底气，全在发型上。',
    answer: '用梳子给左边的同学梳个新发型。',
    caption: '头可断，发型不可乱！',
    solve: (f, n) => f.drag(n.comb1, n.human11),
    fail: (f, n) => f.drag(n.boxingGloves, n.human21),
  },
  (l, n) => {
    minds(l, n.human21, '我肉厚着呢！')
    l.tapWrong(n.human11, n.human21)
    l.prop(n.boxingGloves)
    quips(l, n.boxingGloves, n.human21, '哈哈，挠痒痒！')
    quips(l, n.comb1, n.human21, '我早上梳过了！')
    l.prop(n.comb1, {
      onto: n.human11,
      grabSound: true,
      done() {
        const [front, back] = [n.human11.pos, n.human12.pos]
        l.isEnd = true
        l.clickMusic()
        l.swap(n.comb1, n.comb2)
        l.at({
          0.5() {
            const click = call(() => l.clickMusic())
            n.comb2.run(repeat(3, click, moveBy(-100, 0, 0.2), wait(0.3), moveBy(100, 0, 0)))
            n.human11.run(repeat(3, turnBy(-8, 0.2), turnBy(8, 0.3)))
          },
          2() {
            n.comb2.active = false
            n.human11.run(jumpTo(back.x, back.y, 0.3, { height: 80 }))
          },
          2.3() {
            l.swap(n.human11, n.human12)
            l.sound('movra_dasp_right_ding')
            n.human12.run(jumpTo(front.x, front.y, 0.3, { height: 80 }))
          },
          3() {
            l.pop(n.dialog)
          },
          3.3() {
            l.sound('beam')
            l.pop(n.wave, 0.15)
          },
          3.45() {
            l.swap(n.human21, n.human22)
            n.wave.run(forever(scaleBy({ x: 1.1, y: 1 }, 0.05), scaleBy({ x: 1 / 1.1, y: 1 }, 0.05)))
            n.human22.run(forever(moveBy(15, 0, 0.05), moveBy(-15, 0, 0.05)))
          },
          6.3() {
            l.sound('fly')
            n.human22.stop()
            n.wave.stop()
            n.human22.run(par(moveBy(375, 300, 0.3), turnBy(720, 0.3)))
            n.wave.run(scaleTo({ x: 2, y: 1 }, 0.15))
          },
          6.6() {
            n.human22.active = false
            n.wave.run(fadeOut(0.5))
          },
          7.3: () => l.playRightAction(l.root, v(0, 0)),
        })
      },
    })
    l.tapCounts(n.human11)
    pickUp(l, n.comb1, n.human11)
  },
)
