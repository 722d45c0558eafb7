import {
  ClickPlaces,
  chalk,
  denies,
  forever,
  group,
  leadsTo,
  level,
  onAnswerGesture,
  person,
  pic,
  place,
  quipsAtTouch,
  turnBy,
  v,
} from '../kit/index.ts'

export default level(
  1154,
  ClickPlaces,
  {
    title: '找到班级中的音乐担当！',
    nodes: {
      room: place('classroom'),
      '#board': chalk('音乐课', -15, 112, 64),
      microphone: pic('microphone', -150, -38, 110, { angle: 43 }),
      human1: person('qiang', { pose: 'hips', face: 'smirk', wear: 'headphones' }, -262, -275, 215),
      human3: person('moli', { pose: 'hold', hold: 'guitar', face: 'happy' }, 68, -275, 215),
      human2: person('doudou', { pose: 'read' }, -98, -275, 215, {
        frames: [{ pose: 'dance', hold: 'nothing', face: 'happy', wear: 'sunglasses', flip: true }],
      }),
      dancing: person('doudou', { pose: 'dance', wear: 'sunglasses' }, -98, -275, 215, { hidden: true }),
      sound: pic('speaker-box', 250, -325, 160),
      soundOn: group(0, 0, { hidden: true, children: { '#notes': pic('music-notes', 95, 22, 250) } }),
      btnTurnOn: pic('light-switch-off', 303, -12, 112),
      btnTurnOff: pic('light-switch-on', 303, -12, 112, { hidden: true }),
      label: pic('musical-note', 302, 113, 46),
    },
    hint: '是不是音乐担当，放首歌就知道了。',
    answer: '点墙上的音乐开关，音乐一响，豆豆就跳起来了。',
    caption: '平时看书，有歌就变身。',
    solve: (f, n) => f.tap(n.btnTurnOn),
    fail: (f, n) => f.tap(n.human3),
  },
  (l, n) => {
    l.tapWrong(n.human1, n.human3)
    denies(l, n.human2, '我只想看书。')
    quipsAtTouch(l, n.human1, n.human1, '我只听歌。')
    quipsAtTouch(l, n.human3, n.human3, '我五音不全！')
    quipsAtTouch(l, n.microphone, n.human3, '话筒感冒了！')
    leadsTo(l, [n.sound, n.label], n.btnTurnOn)
    l.prop(n.microphone, { tapNow: true })
    onAnswerGesture(l, n.btnTurnOn, () => {
      l.isEnd = true
      l.clickMusic()
      l.swap(n.btnTurnOn, n.btnTurnOff)
      n.soundOn.active = true
      l.sound('disco')
      n.sound.run(turnBy(-30, 0.1), forever(turnBy(60, 0.1), turnBy(-60, 0.1)))
      l.root.every(0.4, () => {
        n.human2.frame(1)
        if (n.dancing.active) l.swap(n.dancing, n.human2)
        else l.swap(n.human2, n.dancing)
      })
      l.after(2, () => l.playRightAction(l.root, v(-98, -118)))
    })
  },
)
