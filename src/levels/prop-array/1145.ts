import { bubble, fadeOut, jumpTo, level, minds, PropArray, person, pic, picture, place, text, v, wordsOf } from '../kit/index.ts'

export default level(
  1145,
  PropArray,
  {
    title: '戳破他的谎言！',
    nodes: {
      room: place('classroom'),
      teacher: person('lin', { pose: 'hips', face: 'think' }, -225, -180, 330, { frames: [{ face: 'surprised' }] }),
      peopleNode1: person('doudou', { pose: 'shrug', face: 'smirk' }, 130, -215, 290),
      peopleNode2: person('doudou', { pose: 'pray', face: 'shy' }, 130, -215, 290, { hidden: true }),
      truth: pic('game-console', 150, 85, 120, { hidden: true }),
      says: bubble('忙着打游戏呀！', -210, 75, { by: 'teacher', size: 30, hidden: true }),
      propArray: [
        pic('pushpin', -60, -345, 105, { z: 1 }),
        pic('eraser', 20, -395, 90, { z: 1 }),
        pic('backpack', 265, -325, 130),
        pic('lie-balloon', 150, 85, 280, {
          frames: [picture('burst', 250)],
          children: { words: text('作业忘在\n家里啦！', 0, 18, 40, { colour: '#fffdf5', align: 'center' }) },
        }),
      ],
    },
    hint: '谎话越吹越大，像个什么？',
    answer: '把图钉拖到红色的大话气球上，一戳就破。',
    caption: '吹牛有风险，小心带刺的。',
    solve: (f, n) => f.drag(n.propArray[0], n.propArray[3]),
    fail: (f, n) => f.tap(n.propArray[2]),
  },
  (l, n) => {
    const [pin, eraser, satchel, balloon] = n.propArray
    l.items({
      moves: [pin, eraser],
      fixed: [satchel, balloon],
      unjudged: [pin],
      top: false,
      right: pin,
      goal: balloon,
      pierces: true,
    })
    l.tapCounts(balloon)
    minds(l, n.teacher, '你家就在隔壁！')
    l.rightPause = 1.5
    l.onRight = () => {
      wordsOf(balloon).active = false
      balloon.frame(1)
      l.sound('balloonBurst')
      pin.run(fadeOut(0.2))
      balloon.run(fadeOut(0.2))
      l.after(0.2, () => {
        l.swap(n.peopleNode1, n.peopleNode2)
        n.teacher.frame(1)
        n.truth.active = true
        l.say(n.says)
        n.truth.run(jumpTo(-60, -325, 0.5, { height: 60 }))
        l.playRightAction(l.root, v(balloon.x + 50, balloon.y - 90))
      })
    }
  },
)
