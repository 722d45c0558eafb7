import {
  bubble,
  level,
  onAnswerGesture,
  onWord,
  person,
  pic,
  place,
  pushButton,
  replies,
  rightMark,
  SceneState,
  text,
  wordsOf,
} from '../kit/index.ts'

const answers = ['嘉峪关', '山海关', '秦朝', '明朝']

export default level(
  1085,
  SceneState,
  {
    title: '　里长城从哪里说起？',
    nodes: {
      ground: place('mountain'),
      wall: pic('great-wall', 0, -20, 690),
      first: onWord('　', text('万', 0, 0, 50, { z: 6 })),
      redCircleNode: onWord('　', pic('red-ring', 0, 2, 76, { hidden: true, z: 7 })),
      guide: person('scholar', { pose: 'point' }, -222, -205, 250, { frames: [{ pose: 'cheer' }] }),
      talk: bubble('从头说起！', -30, -110, { tail: 'left', wrong: '又跑题啦！' }),
      answers: answers.map((words, i) =>
        pushButton(words, i % 2 ? 225 : 5, i < 2 ? -250 : -370, 205, { button: ['onBtn', '1'], letter: 42 }),
      ),
      rightNode: rightMark(-60, 60),
    },
    hint: '话要从头说起，那这句话的头在哪儿？',
    answer: '点题目里的第一个字：“万”。',
    caption: '万里长城，当然从“万”说起。',
    solve: (f, n) => f.tap(n.first),
    fail: (f, n) => f.tap(n.answers[0]!),
  },
  (l, n) => {
    replies(l, n.guide, '听书先买票！')
    onAnswerGesture(l, n.first, () => {
      l.isEnd = true
      l.clickMusic()
      n.redCircleNode.active = true
      n.redCircleNode.run(l.pulse(1.2))
      n.guide.frame(1)
      // His raised hand needs room.
      n.talk.x += 30
      wordsOf(n.talk).text = '从头说起！'
      l.sound('write')
      l.after(0.5, () => l.playRightAction())
    })
  },
)
