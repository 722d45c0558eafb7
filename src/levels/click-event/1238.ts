import {
  area,
  bubble,
  ClickEvent,
  drawing,
  headArt,
  isTap,
  level,
  onAnyGesture,
  person,
  pic,
  place,
  replies,
  scaleTo,
  teacher,
  text,
  trembles,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const news = [{ circle: [0, 0, 21], fill: '#f4454f', stroke: '#ffffff', width: 4 }] as const

export default level(
  1238,
  ClickEvent,
  {
    title: '找到和小明上网的人！',
    nodes: {
      room: place('computer-room'),
      teacher: teacher('wang', { pose: 'hips', face: 'angry' }, -225, -90, 300, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      human1: person('xiaoming', { pose: 'shrug', face: 'worried' }, 40, -120, 250),
      human2: person('lele', { pose: 'hips' }, 245, -120, 250),
      phone1: pic('phone-chat', 40, -345, 130, {
        children: {
          '#news': drawing(news, 34, 58, [0, 0], {
            children: { '#count': text('1', 0, 1, 28, { colour: '#ffffff', outlineWidth: 0 }) },
          }),
        },
      }),
      phone2: pic('phone-chat', 30, -60, 520, {
        hidden: true,
        scale: 0,
        z: 3,
        children: {
          '#mate': [108, -62].map(y => pic(headArt('wang', 'laugh'), -70, y, 66)),
          touchNode: area(-60, 25, 170, 280),
          redCirle: pic('red-ring', -70, 108, 100, { hidden: true }),
        },
      }),
      says: bubble('说，是谁？', -208, 110, { size: 28 }),
    },
    hint: '聊天记录最诚实。看看小明的手机。',
    answer: '点小明的手机放大，再点聊天里的头像：是王老师自己。',
    caption: '王老师：咳，这事先不查了。',
    solve(f, n) {
      if (!n.phone2.active) f.tap(n.phone1)
      f.wait(0.4)
      f.tap(n.touchNode)
    },
    fail: (f, n) => f.tap(n.human2),
  },
  (l, n) => {
    const { phone1, phone2 } = n
    l.tapWrong(n.human1, n.human2)
    replies(l, n.human1, '我嘴可严了！')
    replies(l, n.human2, '我没上网！')
    trembles(l, phone1)
    onAnyGesture(l, phone1, () => {
      l.clickMusic()
      l.swap(phone1, phone2)
      phone2.scale = 0
      phone2.run(scaleTo(1, 0.3))
    })
    // Once the chat is open, a tap on the man whom its picture shows is right, too.
    l.tap(n.teacher, () => (phone2.active ? caught() : wiggle(phone1)))
    // The picture in the chat may be tapped, or dragged to the man.
    onAnyGesture(l, n.touchNode, touch => (isTap(touch) || n.teacher.contains(touch)) && caught())
    function caught() {
      l.isEnd = true
      l.sound('uhOh')
      l.pop(n.redCirle, 0.2)
      n.teacher.frame(1)
      wordsOf(n.says).text = '呃……散会！'
      l.after(0.6, () => l.playRightAction(l.root, v(-200, -330)))
    }
  },
)
