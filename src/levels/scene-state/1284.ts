import { bubble, jumpTo, level, pic, place, rightMark, SceneState, teacher } from '../kit/index.ts'
import { strokes, tintRub } from '../kit/puzzles/tintRub.ts'

export default level(
  1284,
  SceneState,
  {
    title: '揭穿冒充家长的人！',
    nodes: {
      gate: place('school-gate'),
      m2: teacher('lin', { pose: 'hips', face: 'think' }, -255, -160, 300, { frames: [{ face: 'angry' }] }),
      m1: pic('sheep', -35, -265, 190, {
        scaleX: -1,
        button: ['onBtn', '1'],
        children: { '#sweat': pic('sweat-droplets', -100, 62, 56, { hidden: true }) },
      }),
      m4: pic('wolf-in-wool', 212, -180, 330),
      chalk: pic('chalk-eraser', -265, -395, 110, { button: ['onBtn', '1'] }),
      m6: pic('washcloth', 130, -380, 110, {
        children: { '#drops': [pic('droplet', -28, -50, 30), pic('droplet', 26, -52, 30)] },
      }),
      dialogueNode1: bubble('他是我爸爸！', -25, -125, { by: 'm1', size: 28, wrong: '我俩多像呀！' }),
      dialogueNode2: bubble('我是他爸', 205, 40, { by: 'm4', width: 275 }),
      dialogueNode3: bubble('他是谁？', -240, 62),
      rightNode: rightMark(210, -230),
    },
    hint: '一身白灰，洗洗看？',
    answer: '按住湿毛巾，在“羊爸爸”身上来回擦，擦到露出灰毛再松手。',
    caption: '毛巾一擦，家长会少了一位。',
    solve: (f, n) => f.drag(n.m6, ...strokes(n.m4)),
    fail: (f, n) => f.tap(n.m1),
  },
  (l, n) => {
    const { m1: lamb, m2: teacher, m4: wolf, dialogueNode2: boast } = n
    tintRub(l, n.m6, wolf, {
      from: [255, 255, 255],
      to: [124, 99, 107],
      done() {
        for (const words of [n.dialogueNode1, boast, n.dialogueNode3]) words.active = false
        teacher.scaleX = -1
        l.say(boast, 2.4, '被发现，溜了！')
        l.say(n.dialogueNode1, undefined, '完蛋，被发现')
        l.sound('sheep')
        lamb.part('#sweat').active = true
        lamb.run(l.shake(4, { distance: 5 }))
        l.at({
          1() {
            teacher.frame(1)
            l.say(n.dialogueNode3, undefined, '别跑！')
          },
          1.4() {
            wolf.run(jumpTo(500, wolf.y, 1.2, { height: 100, count: 4 }))
            for (const hop of [0.3, 0.6, 0.9]) l.after(hop, () => l.sound('jump'))
          },
          2.6: () => l.playRightAction(),
        })
      },
    })
    boast.active = false
    l.after(1.5, () => {
      if (!l.isEnd) l.say(boast)
    })
  },
)
