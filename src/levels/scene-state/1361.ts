import {
  box,
  bubble,
  drawing,
  group,
  level,
  minds,
  onAnyGesture,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  text,
} from '../kit/index.ts'

export default level(
  1361,
  SceneState,
  {
    title: '年夜饭大家\n最喜欢的节目是？',
    nodes: {
      home: place('new-year'),
      '#cabinet': box(0, -245, 300, 130, { fill: '#c98a4b', round: 12 }),
      '#doors': box(0, -240, 268, 96, { fill: '#e0a866', round: 8 }),
      m4: pic('television-on', 0, -45, 320, { children: { off: pic('television-off', 0, 0, 320) } }),
      m5: group(-19, -53, {
        children: {
          '#stage': box(-2, 0, 222, 148, { fill: '#cc4540', round: 12 }),
          '#name': text('联欢晚会', 0, 52, 30, { colour: '#ffe08a', outlineWidth: 0 }),
          '#host': person('host', { pose: 'wave', hold: 'microphone' }, -50, -18, 108),
          '#singer': person('singer', { pose: 'sing', face: 'sing' }, 48, -18, 108),
        },
      }),
      power: drawing([{ circle: [0, 0, 25], fill: '#f2625a', stroke: '#fffdf5', width: 4 }], 121, -12, [80, 90], {
        children: { '#on': text('开', 0, 1, 27, { colour: '#ffffff', outlineWidth: 0 }) },
      }),
      m9: person('grandpa', { pose: 'hips', face: 'bored' }, -250, -205, 320, {
        frames: [{ pose: 'hips', face: 'laugh' }],
      }),
      m6: group(196, -205, {
        children: {
          mother: person('mother', { pose: 'hug', face: 'happy' }, 20, 0, 320),
          boy: person('xiaoming', { pose: 'dance', face: 'laugh' }, -85, -80, 220),
        },
      }),
      '#table': box(-10, -428, 330, 70, { fill: '#f2625a', line: '#cc4540', lineWidth: 6, round: 18 }),
      m2: pic('dumpling-plate', -75, -380, 150),
      m3: pic('microphone', 80, -375, 90),
      dialogueNode: bubble('新年快乐！', 225, 60, { hidden: true, tail: 1 }),
      dialogueNode2: bubble('过年好！', -240, 16, { hidden: true }),
      rightNode: rightMark(-50, -240),
    },
    hint: '饭桌旁边，有个大家伙还没说话。',
    answer: '点电视机上红色的“开”字按钮。',
    caption: '节目是什么不要紧，一家人一起看最要紧。',
    solve: (f, n) => f.tap(n.power),
    fail: (f, n) => f.drag(n.m3, n.m9),
  },
  (l, n) => {
    minds(l, n.m9, '我先打个盹……')
    n.m5.scale = 0
    n.m6.scale = 0
    l.setTouch([n.m2, n.m3], [], { miss: 'wrong', dropSound: true, top: true })
    for (const node of [n.m4, n.power]) onAnyGesture(l, node, switchOn)

    function switchOn() {
      l.isEnd = true
      l.sound('switch')
      n.m5.run(scaleTo(1, 0.3))
      const bounce = l.shake(5, { distance: 5, axis: 'y' })
      l.at({
        0.3: () => (n.off.active = false),
        0.8: () => n.m6.run(scaleTo(1, 0.1)),
        1() {
          n.mother.run(bounce)
          n.boy.run(bounce)
        },
        1.2() {
          n.m9.frame(1)
          n.m9.run(bounce)
          l.say(n.dialogueNode)
          l.say(n.dialogueNode2)
          l.sound('newYear')
        },
        2.1: () => l.playRightAction(),
      })
    }
  },
)
