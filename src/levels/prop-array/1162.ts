import {
  bubble,
  denies,
  isAway,
  level,
  minds,
  moveBy,
  PropArray,
  person,
  pic,
  place,
  replies,
  teacher,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1162,
  PropArray,
  {
    title: '抓住上课偷偷\n玩手机的同学！',
    cropped: true,
    nodes: {
      room: place('classroom'),
      student1: person('qiang', { pose: 'desk' }, 40, -130, 250, {
        button: ['onBtn', '1'],
        frames: [{ hold: 'phone-back', face: 'laugh' }],
      }),
      propArray: [
        person('moli', { pose: 'desk' }, 240, -130, 250),
        pic('potted-plant', 270, -370, 130),
        teacher('lin', { pose: 'hips', face: 'grumpy' }, -205, -200, 350),
      ],
      spy: teacher('lin', { pose: 'stand', face: 'smirk', floats: true }, -550, -130, 350, { hidden: true, angle: 25 }),
      says: bubble('老师怎么还不走……', 40, 60, { size: 30 }),
    },
    hint: '老师站在这儿，谁敢拿出来？',
    answer: '把老师往左或往右拖出画面，再看看谁露了馅。',
    caption: '老师走了，但没完全走。',
    solve: (f, n) => f.drag(n.propArray[2], [-300, -200]),
    fail: (f, n) => f.tap(n.propArray[0]),
  },
  (l, n) => {
    minds(l, n.propArray[0], '花盆没有手机！')
    const [pupil, plant, teacher] = n.propArray
    replies(l, n.propArray[0], '我在记笔记！')
    denies(l, n.student1, '我在写作业！')
    for (const node of [pupil, plant]) {
      l.drag(node, {
        moves: false,
        drop({ tapped }) {
          l.clickMusic()
          if (tapped) l.wrongOn(node)
        },
      })
    }
    l.drag(teacher, {
      bounds: null,
      drop(drop) {
        l.clickMusic()
        if (!isAway(l, teacher, drop)) return l.goHome(teacher, 0.2)
        l.isEnd = true
        teacher.active = false
        n.student1.frame(1)
        wordsOf(n.says).text = '嘿嘿，再来一局！'
        l.after(0.3, () => {
          l.sound('caught')
          n.spy.active = true
          n.spy.run(moveBy(225, 0, 0.3))
          l.playRightAction(l.root, v(60, -350))
        })
      },
    })
  },
)
