import { area, bubble, level, onWord, person, pic, place, rightMark, SceneState, teacher, text } from '../kit/index.ts'

const FIRST = 11
const speech = (question: string | number) => `来！我们看一下\n${question}`

export default level(
  1174,
  SceneState,
  {
    title: '让老师讲完　　　　！',
    nodes: {
      room: place('classroom'),
      teacher: teacher('lin', { pose: 'point', face: 'sing' }, -215, -170, 340, {
        button: ['touchBtn', '5'],
        frames: [{ pose: 'hips', face: 'happy' }],
      }),
      pupils: [
        person('xiaoming', { pose: 'sleep' }, 45, -255, 225, { frames: [{ pose: 'rejoice' }] }),
        person('yuanyuan', { pose: 'desk', face: 'bored' }, 230, -255, 225, { frames: [{ pose: 'rejoice' }] }),
      ],
      numberText: bubble(speech(`第 ${FIRST} 题`), -60, 110, { tail: -1, size: 40, wrong: '上课别插嘴！' }),
      between: area(-170, 20, 260, 120),
      bell: pic('bell', 298, 15, 98, { hidden: true }),
      nevusNode: onWord('　　　　', text('最后一题', 0, 0, 48, { colour: '#e2452f', outline: '#fffdf5', z: 6 })),
      rightNode: rightMark(150, -30),
    },
    hint: '一题接一题，没完没了。哪一题讲完才算完？',
    answer: '把题目里的“最后一题”拖到老师的话里。',
    caption: '老师说的“最后一题”，这次是真的。',
    solve: (f, n) => f.drag(n.nevusNode, n.numberText),
    fail: (f, n) => f.tap(n.teacher),
  },
  (l, n) => {
    const words = n.numberText.children[0]!
    let question = FIRST
    l.root.every(5, () => {
      if (l.isEnd) return
      question = question === 99 ? FIRST : question + 1
      words.text = speech(`第 ${question} 题`)
    })
    l.setTouch(
      n.nevusNode,
      [n.numberText, n.teacher, n.between].map(on => ({ on, run: finish })),
    )
    l.tapCounts(n.teacher)

    function finish() {
      l.isEnd = true
      l.clickMusic()
      n.nevusNode.active = false
      words.text = speech('最后一题')
      l.at({
        0.5() {
          l.sound('schoolBell')
          n.bell.active = true
          n.bell.run(l.shake(4))
          for (const person of [n.teacher, ...n.pupils]) person.frame(1)
        },
        1.2() {
          // The words go back to their place in the question.
          n.nevusNode.pos = l.home(n.nevusNode)
          n.nevusNode.active = true
          l.playRightAction()
        },
      })
    }
  },
)
