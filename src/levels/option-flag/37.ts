import {
  area,
  bubble,
  level,
  OptionFlag,
  onWord,
  person,
  pic,
  place,
  shelf,
  standing,
  text,
  tile,
  v,
  wiggle,
} from '../kit/index.ts'

export default level(
  37,
  OptionFlag,
  {
    title: '用以下物品敲打　　\n谁最疼？',
    nodes: {
      room: place('toy-room'),
      btn7: onWord('　　', area(0, 0, 110, 60, { z: 6, button: ['onBtn', '7'], exactTouch: true })),
      '#asked': onWord('　　', text('别人', 0, 0, 50, { z: 6, colour: '#e2452f', outline: '#ffffff' })),
      redCircleNode: onWord('　　', pic('red-ring', 0, 0, 116, { hidden: true, scaleY: 0.7, z: 7 })),
      '#shelf': shelf(-110, 0, 420),
      btn1: standing('pillow', -220, 0, 160, { button: ['onBtn', '1'] }),
      btn2: standing('baguette-bread', 0, 0, 150, { button: ['onBtn', '2'] }),
      btn3: pic('balloon', 220, 75, 150, { button: ['onBtn', '3'] }),
      btn4: pic('teddy-bear', -220, -130, 150, { button: ['onBtn', '4'] }),
      btn5: pic('leafy-green', 0, -130, 150, { button: ['onBtn', '5'] }),
      btn6: tile('脑袋', 220, -130, [160, 110], { button: ['onBtn', '6'] }),
      boy: person('tiedan', { pose: 'think' }, -90, -325, 210, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      friend: person('lele', { pose: 'hips', face: 'smirk' }, 110, -325, 210, {
        button: ['onBtn', '7'],
        frames: [{ pose: 'cry' }],
      }),
      aside: bubble('疼的是\n别人！', -268, -300, { by: 'boy', tail: 'right', size: 28, hidden: true }),
      says: bubble('你先\n试试？', 262, -290, { by: 'friend', tail: 'left', size: 28, hidden: true }),
    },
    hint: '物品不会疼。再把题目读一遍：敲打谁？',
    answer: '被敲的人最疼：点题目里的“别人”。',
    caption: '拿什么敲都疼，所以别敲。',
    solve: (f, n) => f.tap(n.btn7),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    l.rightCode = 7
    l.onWrong(() => l.say(n.says, 1.5))
    // The question taken literally: dropping a thing on its word 别人 is right, too.
    for (const thing of [n.btn1, n.btn2, n.btn3, n.btn4, n.btn5, n.btn6]) {
      l.drag(thing, {
        top: true,
        drop({ tapped, touch }) {
          if (n.btn7.contains(touch)) l.solve()
          else if (!tapped && n.friend.contains(touch)) wiggle(n.friend)
          if (!tapped) l.goHome(thing, 0.2)
        },
      })
    }
    l.onRight = () => {
      n.boy.frame(1)
      n.friend.frame(1)
      l.say(n.aside)
      l.sound('cryBoy')
      l.showRedCircle(n.redCircleNode, v(265, -330))
    }
  },
)
