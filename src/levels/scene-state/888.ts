import { bubble, bubbleShapes } from '../../art/scene.ts'
import {
  box,
  drawing,
  group,
  level,
  minds,
  onAnswerGesture,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  888,
  SceneState,
  {
    title: '谁是世界上最美的人？',
    nodes: {
      palace: place('castle'),
      '#foot': box(0, -232, 150, 26, { fill: '#e0a21c', round: 13 }),
      mirror: pic('magic-mirror', 0, -70, 330, { button: ['onBtn', '1'] }),
      girl1: person('queen', { pose: 'hips', face: 'smirk' }, -235, -190, 300, {
        button: ['onBtn', '1'],
        frames: [{ face: 'surprised' }],
      }),
      girl2: person('princess', { pose: 'pray' }, 235, -190, 290, { button: ['onBtn', '1'], frames: [{ face: 'laugh' }] }),
      phone: pic('phone-photo', 0, -370, 130, {
        button: ['onPlayVideo'],
        children: { videoIcon: pic('video-mark', 40, 45, 46) },
      }),
      line: group(0, 165, {
        children: {
          '#paper': drawing(bubbleShapes(420, 84, v(0, -120)), 0, 0, [420, 84]),
          text: text('你', -150, 0, 46, { button: ['onText'] }),
          '#rest': text('问我，我问谁？', 32, 0, 40),
          redCircleNode: pic('red-ring', -150, 0, 96, { hidden: true }),
        },
      }),
      says: bubble('肯定是我', -215, 48, { size: 28 }),
      rightNode: rightMark(282, 150),
    },
    hint: '把魔镜的话，一个字一个字地听。',
    answer: '点魔镜那句话里的“你”：世界上最美的人就是你。',
    caption: '魔镜：我从不说谎，你看着办。',
    solve: (f, n) => f.tap(n.text),
    fail: (f, n) => f.tap(n.girl1),
  },
  (l, n) => {
    onAnswerGesture(l, n.text)
    minds(l, n.girl2, '开了美颜吧？')
    replies(l, n.girl2, '我没洗头呢！')
    return {
      onPlayVideo: l.video(n.phone),
      onText() {
        if (l.isEnd) return
        l.clickMusic()
        l.isEnd = true
        l.pop(n.redCircleNode, 0.2)
        l.sound('surprise')
        n.girl1.frame(1)
        n.girl2.frame(1)
        wordsOf(n.says).text = '好吧……'
        l.after(0.5, () => l.playRightAction())
      },
    }
  },
)
