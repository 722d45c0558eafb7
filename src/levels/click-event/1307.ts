import { bubble, ClickEvent, level, minds, person, pic, place, scaleTo, starBurst, TAP_SLOP, teacher, v } from '../kit/index.ts'

export default level(
  1307,
  ClickEvent,
  {
    title: '他的肚子怎么这么大了？',
    nodes: {
      room: place('classroom'),
      '#calendar': pic('calendar-tenth', -5, 100, 150),
      human2: teacher('lin', { pose: 'point', face: 'think' }, -215, -195, 350),
      touched: teacher('lin', { pose: 'pray', face: 'teary' }, -215, -195, 350, { hidden: true }),
      human11: person('xiaoming', { pose: 'hold', face: 'shy', hold: 'wrapped-gift', clothes: 'tShirt' }, 100, -215, 300, {
        breathes: false,
      }),
      human12: person('xiaoming', { pose: 'hold', face: 'happy', hold: 'wrapped-gift', clothes: 'tShirt' }, 100, -215, 300, {
        hidden: true,
      }),
      // A corner of the present that the boy hides under his coat.
      corner: pic('wrapped-gift', 174, -328, 68, { angle: 24 }),
      cloth: pic('jacket-bulging', 100, -285, 196),
      shiningParticle: starBurst(100, -250),
      dialog1: bubble('你衣服里面\n藏的什么啊？', -205, 95),
      dialog2: bubble('老师，\n节日快乐！', 205, 58, { tail: -1, hidden: true }),
      dialog3: bubble('太感动了！', -215, 95, { hidden: true }),
      magnifyingGlass: pic('magnifier', -50, -385, 110),
    },
    hint: '今天几月几日？他的外套里好像藏着东西。',
    answer: '把小明的外套拖开，里面藏着送给老师的礼物。',
    caption: '不是吃胖了，是心意太大了。',
    solve: (f, n) => f.drag(n.cloth, [240, -200]),
    fail: (f, n) => f.tap(n.magnifyingGlass),
  },
  (l, n) => {
    l.tapWrong(n.human11, n.human2)
    l.prop(n.magnifyingGlass)
    minds(l, n.human11, '我早饭吃多了！')
    // Once the coat is lifted, the present itself shows in place of its corner.
    n.cloth.on('move', ({ maxDistance }) => {
      if (maxDistance > TAP_SLOP) n.corner.active = false
    })
    n.cloth.on('up', () =>
      l.after(0.1, () => {
        if (!l.isEnd) n.corner.active = true
      }),
    )
    // The coat's touch area covers the corner of the present, too.
    n.cloth.area = [230, 190]
    // The coat comes off once it is pulled this far from its place.
    l.pullAway(n.cloth, 50, {
      missFree: true,
      taken() {
        l.isEnd = true
      },
      gone: () =>
        l.at({
          0() {
            n.shiningParticle.active = true
            l.sound('flyin')
          },
          0.3() {
            l.pop(n.dialog2)
          },
          0.6() {
            l.swap(n.human11, n.human12)
            n.human12.run(l.hop(2))
          },
          1.1() {
            n.dialog1.run(scaleTo(0, 0.2))
            l.swap(n.human2, n.touched)
            l.pop(n.dialog3, 0.2, 0.2)
          },
          1.6: () => l.playRightAction(l.root, v(207, -300)),
        }),
    })
  },
)
