import { box, level, minds, moveTo, NUDGE, PropArray, person, pic, place, replies, text, v, wiggle } from '../kit/index.ts'

/** Where the plant lands that was lifted off the boy: beside him, so that he stays in sight. */
const FRONT = v(75, -322)

export default level(
  1159,
  PropArray,
  {
    title: '吃完饭，谁没送回餐盘？',
    nodes: {
      room: place('canteen'),
      door: pic('door', -275, -78, 250, { button: ['touchBtn', '2'] }),
      girl: person('xiaohong', { pose: 'eat' }, -128, -195, 240, { button: ['touchBtn', '1'] }),
      '#boy': person('doudou', { pose: 'hold', hold: 'nothing', face: 'happy' }, 52, -195, 240, { button: ['touchBtn', '2'] }),
      '#tray': pic('lunch-tray', 52, -235, 100),
      suc: person('qiang', { pose: 'hide', face: 'smirk' }, 235, -215, 230, {
        button: ['touchBtn', '0'],
        offstage: true,
        area: [170, 230],
        frames: [{ pose: 'hold', hold: 'lunch-tray-empty', face: 'blush' }],
      }),
      left: pic('lunch-tray-empty', 210, -385, 120),
      // The plant's touch area is narrow, since the boy behind it shows on both sides.
      plant: pic('potted-plant', 225, -215, 250, { area: [96, 250] }),
      broom: pic('broom-and-pan', -250, -370, 130),
      card: box(0, 100, 330, 150, {
        hidden: true,
        fill: '#fffdf5',
        line: '#4a3426',
        round: 26,
        children: { '#words': text('下次记得\n放回餐盘！', 0, 0, 48, { align: 'center' }) },
      }),
    },
    hint: '地上的空餐盘旁边，花盆后面有动静。',
    answer: '把花盆拖开，再点躲在后面的同学。',
    caption: '餐盘不会自己走回去。',
    solve: (f, n) => [f.drag(n.plant, [-20, -390]), f.tap(n.suc)],
    fail: (f, n) => f.tap(n.door),
  },
  (l, n) => {
    l.isFinsh = true
    replies(l, n.girl, '我还没吃完！')
    replies(l, l.root.part('#boy'), '我还没开吃！')
    minds(l, n.girl, '它又不吃饭！')
    l.drag(n.plant, {
      grab: () => l.clickMusic(),
      drop({ tapped }) {
        if (tapped) wiggle(n.plant)
        fall()
      },
    })
    l.drag(n.broom, {
      top: true,
      drop() {
        l.wrongOn(n.broom)
        l.after(0.3, () => l.goHome(n.broom, 0.2))
      },
    })
    l.onRight = target => {
      n.suc.frame(1)
      l.sound('uhOh')
      n.left.active = false
      target.run(l.pulse(1.2))
      l.after(0.4, () => {
        l.appear(n.card, 0.5)
      })
      l.after(0.9, () => l.playRightAction(l.root, v(215, -385)))
    }

    /** The plant, let go in the air, falls to the floor; let go too low, it comes up until its pot is seen. */
    function fall() {
      const { x, y } = n.plant
      const floor = l.home(n.plant).y
      if (y <= floor + NUDGE && y >= FRONT.y) return l.comeDown(n.plant, floor)
      n.plant.run(moveTo(Math.min(x, FRONT.x), FRONT.y, 0.2))
    }
  },
)
