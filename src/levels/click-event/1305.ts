import {
  bubble,
  ClickEvent,
  explains,
  level,
  onWord,
  person,
  pic,
  place,
  quips,
  replies,
  starBurst,
  teacher,
  text,
  v,
} from '../kit/index.ts'

export default level(
  1305,
  ClickEvent,
  {
    title: '送给老师\n　　%满意的礼物！',
    nodes: {
      room: place('classroom'),
      hundred: onWord('　　', text('100', 0, 0, 46, { z: 2, area: [130, 100] })),
      human: teacher('lin', { face: 'bored' }, -200, -165, 330),
      glad: teacher('lin', { pose: 'lift', face: 'love' }, -200, -165, 330, { hidden: true }),
      paper3: pic('test-sheet-full', -200, 86, 226, { hidden: true }),
      pupil: person('xiaohong', { pose: 'think' }, 215, -160, 260, { frames: [{ pose: 'cheer' }] }),
      dialog: bubble('你们的好成绩\n就是最好的礼物！', 70, 90, { by: 'glad', tail: -1, hidden: true }),
      objects: bubble('还要我批改？', -50, 85, { by: 'human', hidden: true }),
      lipstick: pic('lipstick', -90, -380, 105),
      bag: pic('handbag', 60, -380, 120),
      paper1: pic('test-sheet-unmarked', 235, -368, 128),
      paper2: pic('test-sheet-full', 235, -368, 128, { hidden: true }),
      shiningParticle: starBurst(235, -350),
    },
    finale: true,
    hint: '卷子上还缺个分数，哪儿有现成的？',
    answer: '把题目里的“100”拖到空白试卷上，再把满分试卷送给老师。',
    caption: '口红会用完，满分可以笑一年。',
    solve: (f, n) => {
      if (n.hundred.active) f.drag(n.hundred, n.paper1)
      f.drag(n.paper2, n.human)
    },
    fail: (f, n) => f.drag(n.lipstick, n.human),
  },
  (l, n) => {
    for (const gift of [n.lipstick, n.bag, n.paper1]) l.prop(gift)
    l.tapWrong(n.human)
    replies(l, n.human, '我不是礼物！')
    l.staysCalm(n.glad)
    // Her words take a while to read.
    l.rightPause = 2.8
    explains(l, n.objects, [
      [n.lipstick, '我不爱化妆'],
      [n.bag, '我的包更能装'],
      [n.paper1, '还要我批改？'],
    ])
    quips(l, n.hundred, n.human, '我头上不打分！')
    quips(l, n.hundred, n.pupil, '别贴我脸上！')
    quips(l, n.paper2, n.pupil, '这就是我考的呀！')
    l.prop(n.hundred, {
      onto: n.paper1,
      grabSound: true,
      done() {
        l.clickMusic()
        n.hundred.active = false
        l.swap(n.paper1, n.paper2)
        n.shiningParticle.active = true
        l.sound('flyin')
      },
    })
    l.prop(n.paper2, {
      onto: n.human,
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        l.swap(n.paper2, n.paper3)
        l.swap(n.human, n.glad)
        n.pupil.frame(1)
        l.sound('thanks')
        n.glad.run(l.hop(2))
        n.paper3.run(l.hop(2, { silent: true }))
        l.at({
          0.5() {
            l.pop(n.dialog)
          },
          1: () => l.playRightAction(l.root, v(26, -182)),
        })
      },
    })
    l.tapCounts(n.paper1, n.human)
  },
)
