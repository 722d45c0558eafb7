import {
  area,
  bubble,
  call,
  denies,
  fadeOut,
  level,
  minds,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  teacher,
  wantsTap,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1232,
  SceneState,
  {
    title: '小明会把手机藏在哪？',
    nodes: {
      room: place('office'),
      man1: teacher('lin', { pose: 'stand', face: 'think' }, -210, -175, 330, {
        frames: [{ pose: 'point', face: 'angry' }],
        children: { man3: pic('phone', 80, -92, 84, { button: ['onPhoneBtn'], angle: 8 }) },
      }),
      man2: person('xiaoming', { pose: 'stand', face: 'smirk', wear: 'scarf' }, 150, -195, 290, {
        frames: [
          { pose: 'fall', face: 'shock', wear: 'scarf' },
          { pose: 'sit', face: 'shock', wear: 'scarf' },
        ],
      }),
      dialogueNode: bubble('他会把手机\n藏在哪？', -150, 80, { tail: -1, size: 32 }),
      bag: pic('backpack', 278, -365, 130, { button: ['onBtn', '1'] }),
      '#case': pic('pencil-case', 5, -385, 125, { button: ['onBtn', '1'] }),
      ringing: pic('phone-call', 150, -195, 92, { hidden: true, angle: 20 }),
      man6: pic('phone-home', -130, -267, 130, { hidden: true }),
      man5: area(0, -55, 702, 790, { hidden: true, blocks: true }),
      man4: pic('phone-call', 0, -90, 470, {
        hidden: true,
        blocks: true,
        children: { callBtn: area(58, -160, 110, 110, { button: ['onCallBtn'] }) },
      }),
      rightNode: rightMark(150, -20),
    },
    hint: '找手机，最好的帮手是另一部手机。',
    answer: '点老师拿出手机，再按绿色的拨号键，让小明的手机响起来。',
    caption: '围巾里传来了彩铃。',
    solve: (f, n) => [n.man3.active && f.tap(n.man1), f.wait(1.2), f.tap(n.callBtn)],
    fail: (f, n) => f.tap(n.bag),
  },
  (l, n) => {
    l.pulsed = [0.1, 0.1, 0.1]
    let hasAsked = false
    denies(l, n.man2, '你问错人啦！')
    minds(l, n.man2, '嘿嘿，没有吧？')
    wantsTap(l, n.man2)
    // A tap or a pull at the phone in the teacher's hand counts like a tap on the teacher.
    for (const node of [n.man1, n.man3]) {
      node.on('up', () => {
        if (hasAsked || l.ignoresTouches) return
        hasAsked = true
        n.man1.run(l.pulse(1.1, { seconds: 0.2 }), call(onPhoneBtn))
      })
    }
    onAnyGesture(l, n.callBtn)
    return { onPhoneBtn, onCallBtn }

    function onPhoneBtn() {
      if (l.isEnd || !hasAsked || !n.man3.active) return
      l.sound('scale')
      l.swap(n.man3, n.man6)
      const { x, y } = n.man4.pos
      n.man6.run(moveTo(x, y, 0.5))
      l.after(0.5, () => {
        l.swap(n.man6, n.man4)
        n.man5.active = true
      })
    }
    function onCallBtn() {
      if (l.isEnd) return
      l.clickMusic()
      l.isEnd = true
      n.man4.run(fadeOut(0.3))
      l.at({
        0.1: () => l.sound('phone'),
        0.3() {
          n.man4.active = false
          n.man5.active = false
        },
        0.6() {
          l.sound('cryBoy')
          const words = wordsOf(n.dialogueNode)
          words.text = '拿来！！！'
          words.scale = 1.25
          l.appear(n.ringing, 0.1)
          n.ringing.run(l.shake(12, { distance: 6, seconds: 0.1 }))
          n.man1.frame(1)
          n.man2.frame(1)
          n.man2.run(l.shake(5, { distance: 5 }))
        },
        1.0() {
          n.man2.frame(2)
          n.ringing.y = -290
        },
        1.8: () => l.playRightAction(),
      })
    }
  },
)
