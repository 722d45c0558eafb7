import {
  area,
  bubble,
  drawing,
  fadeIn,
  level,
  minds,
  moveTo,
  onAnswerGesture,
  par,
  person,
  pic,
  place,
  points,
  rightMark,
  SceneState,
  type Shape,
  scaleTo,
  teacher,
  turnTo,
  wordsOf,
} from '../kit/index.ts'

const nineOClock: Shape[] = [
  { circle: [0, 0, 59], fill: '#5235a6' },
  { line: points('0,44 0,0 -30,0'), stroke: '#ffffff', width: 13 },
  { circle: [0, 0, 12], fill: '#fcd53f' },
]

export default level(
  1149,
  SceneState,
  {
    title: '找到小明迟到的证据！',
    nodes: {
      gate: place('classroom'),
      teacher: teacher('lin', { pose: 'hips', face: 'angry' }, -215, -190, 340, { button: ['onClick'] }),
      ming: person('xiaoming', { pose: 'shrug', face: 'worried' }, 185, -215, 300, { frames: [{ pose: 'cry', face: 'shy' }] }),
      dialogueNode1: bubble('小明你迟到了！', -190, 70, { tail: -1, size: 32 }),
      dialogueNode2: bubble('我不知道时间呀', 180, -15, { size: 32 }),
      bag: pic('backpack', 20, -370, 120, { button: ['onBtn', '3'] }),
      ball: pic('soccer-ball', 300, -385, 84, { button: ['onBtn', '1'] }),
      watch: pic('watch', 262, -225, 210, { scale: 0.2, angle: 60, children: { '#nine': drawing(nineOClock, 0, 0, [0, 0]) } }),
      watchNode: area(262, -225, 90, 90),
      redCirle: pic('red-ring', 15, -10, 262, { hidden: true }),
      rightNode: rightMark(20, -225),
    },
    hint: '不知道时间？看看他手上。',
    answer: '点小明手腕上的手表。',
    caption: '手表：别看我，我很准时。',
    solve: (f, n) => f.tap(n.watchNode),
    fail: (f, n) => f.tap(n.bag),
  },
  (l, n) => {
    minds(l, n.teacher, '这算什么证据？')
    onAnswerGesture(l, n.watchNode, () => {
      l.isEnd = true
      wordsOf(n.dialogueNode1).text = '都九点了！'
      n.dialogueNode2.active = false
      l.sound('caught')
      n.ming.frame(1)
      n.watch.run(par(fadeIn(0.2), turnTo(0, 0.2), moveTo(15, -10, 0.5), scaleTo(0.75, 0.5)))
      l.after(0.5, () => l.appear(n.redCirle, 0.2))
      l.after(1.5, () => l.playRightAction())
    })
    return { onClick: () => l.isEnd || l.clickMusic() }
  },
)
