import { bubble, ControlNode, chalk, level, liesOn, person, pic, place, teacher, v } from '../kit/index.ts'

export default level(
  1222,
  ControlNode,
  {
    title: '听清学生们在说什么！',
    nodes: {
      room: place('classroom'),
      '#board': chalk('自习课', 125, 118, 56),
      touchErrorNode: [
        person('qiang', { pose: 'stand', face: 'worried' }, -262, -180, 225, { frames: [{ pose: 'hips', face: 'pain' }] }),
        person('xiaohong', { pose: 'hold', hold: 'exercise-book-pile', face: 'shock' }, -90, -180, 225, {
          frames: [{ face: 'cry' }],
        }),
      ],
      whisper: bubble('嘘，老师在！', -165, 5, { tail: -1, size: 32, width: 304, wrong: '老师好！没说啥！' }),
      talk: bubble('最近老师留的作业\n越来越多了！', -150, 92, { tail: -3, hidden: true }),
      reply: bubble('写到半夜！', 15, -15, { tail: -3, hidden: true }),
      carton: pic('box-open', 252, -330, 170, { blocks: true }),
      spy: teacher('lin', { pose: 'peek', face: 'shock' }, 252, -190, 240, { hidden: true }),
      laoshi: teacher('lin', { pose: 'hips', face: 'think' }, 95, -245, 285),
    },
    hint: '老师站在旁边，谁敢说真话？找个地方躲一躲吧。',
    answer: '把老师拖进右边的大纸箱里躲好，学生们就敢大声说话了。',
    caption: '今晚的作业：写一篇《老师在纸箱里》。',
    solve: (f, n) => f.drag(n.laoshi, n.carton),
    fail: (f, n) => f.tap(n.touchErrorNode[0]),
  },
  (l, n) => {
    l.decoys([n.laoshi], { mark: false })
    l.decoys(n.touchErrorNode, { click: true })
    l.dragger(n.laoshi, {
      back: 0.2,
      toward: n.carton,
      tapFree: true,
      drop() {
        if (!liesOn(n.laoshi, n.carton)) return false
        l.isEnd = true
        l.clickMusic()
        l.swap(n.laoshi, n.spy)
        n.whisper.active = false
        for (const student of n.touchErrorNode) student.frame(1)
        l.say(n.talk)
        l.at({
          0.5() {
            l.say(n.reply)
            l.sound('ku')
          },
          1.5: () => l.playRightAction(l.root, v(218, -42)),
        })
        return true
      },
    })
  },
)
