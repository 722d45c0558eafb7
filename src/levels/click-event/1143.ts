import {
  area,
  bubble,
  ClickPlaces,
  chalk,
  denies,
  fadeOut,
  forever,
  hide,
  level,
  liesOn,
  minds,
  person,
  pic,
  place,
  quipsAtTouch,
  scaleTo,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1143,
  ClickPlaces,
  {
    title: '找到上课睡觉的学生！',
    nodes: {
      room: place('classroom'),
      '#board': chalk('认真听讲', -10, 125, 58),
      '#stools': [pic('stool', -165, -285, 120), pic('stool', 165, -285, 120)],
      human1: area(-165, -110, 190, 320, {
        children: {
          eye1: person('xiaohong', { pose: 'read', face: 'think' }, 0, 0, 320, { hidden: true }),
          eye2: person('xiaohong', { pose: 'read' }, 0, 0, 320),
        },
      }),
      human2: person('qiang', { pose: 'read', face: 'asleep' }, 165, -110, 320),
      desk1: pic('school-desk', -165, -265, 295),
      desk2: pic('school-desk', 165, -265, 295),
      teacher: person('lin', { pose: 'back' }, 0, -470, 340),
      wakes: bubble('阿强，醒醒！', 222, -400, { by: 'teacher', tail: 'left', size: 28, hidden: true }),
      sleepingeye: area(165, -80, 110, 40),
      eyeNode: pic('painted-eyes', 165, -76, 136),
      sleepingMarkNode: pic('zzz', 285, 60, 100, { scale: 0 }),
    },
    hint: '有一双眼睛，从来都不眨。',
    answer: '把阿强眼睛上画的假眼睛拖走，他正睡着呢。',
    caption: '眼睛画得真好，美术课给满分！',
    solve: (f, n) => f.drag(n.eyeNode, [165, 150]),
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    l.tapWrong(n.desk1, n.desk2, n.human1)
    minds(l, n.human1, '我听着呢！')
    quipsAtTouch(l, n.desk2, n.human2, '我醒着呢！')
    denies(l, n.human2, '我醒着呢！', n.eyeNode)
    l.staysCalm(n.eye1, n.eye2)
    l.root.every(2, () => (n.eye1.active ? l.swap(n.eye1, n.eye2) : l.swap(n.eye2, n.eye1)))
    l.drag(n.eyeNode, {
      drop({ nudged, travelled }) {
        // The painted eyes come off once they were dragged away, or rubbed to and fro for long enough.
        if (travelled < 200 && (nudged || liesOn(n.eyeNode, n.sleepingeye))) return l.goHome(n.eyeNode, 0.3)
        l.isEnd = true
        l.clickMusic()
        l.sound('snore')
        n.eyeNode.run(fadeOut(0.3), hide)
        n.human2.run(forever(l.pulse(1.05, { seconds: 1.2 })))
        n.sleepingMarkNode.run(forever(scaleTo(1, 1.5), wait(0.8), scaleTo(0, 0)))
        l.after(1.2, () => l.say(n.wakes))
        l.after(2.5, () => l.playRightAction(l.root, v(165, -215)))
      },
    })
  },
)
