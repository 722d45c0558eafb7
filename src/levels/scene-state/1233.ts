import {
  area,
  bubble,
  call,
  group,
  hide,
  level,
  liesOn,
  moveTo,
  type Node,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  teacher,
  wiggle,
} from '../kit/index.ts'

export default level(
  1233,
  SceneState,
  {
    title: '小明的饭盒怎么这么高？',
    nodes: {
      canteen: place('canteen'),
      spriteTeacher: teacher('lin', { pose: 'hips', face: 'grumpy' }, -235, -185, 350),
      startled: teacher('lin', { pose: 'listen', face: 'shock' }, -235, -185, 350, { hidden: true }),
      boy: person('xiaoming', { pose: 'shrug', face: 'smirk' }, 235, -225, 280, {
        frames: [{ pose: 'pray', face: 'shy' }],
      }),
      '#table': pic('school-desk', 0, -320, 270),
      actionNode: area(0, -100, 190, 260),
      man2: group(0, -165, {
        children: {
          cat: pic('cat-face', 0, 138, 135, { hidden: true }),
          box: pic('lunch-box-tall', 0, 0, 190),
        },
      }),
      man3: pic('lunch-box-open', 0, -50, 174),
      man4: pic('lunch-box-lid', 0, -12, 184),
      dialogueNode: bubble('这个饭盒里面\n肯定有猫腻！', -175, 95, { tail: -1, size: 30, wrong: '筷子放下！' }),
      meow: bubble('喵？', 130, 90, { by: 'cat', hidden: true, tail: -1 }),
      chopsticks: pic('chopsticks', 290, -392, 90, { button: ['onBtn', '1'] }),
      rightNode: rightMark(0, -170),
    },
    hint: '老师说有“猫腻”，一层一层查。',
    answer: '先把饭盒盖拖到一边，再把装菜的那一层也拖走。',
    caption: '老师说得对，真的有“猫”腻。',
    solve(f, n) {
      if (n.man4.visible) f.drag(n.man4, [0, 180])
      f.wait(0.5)
      f.drag(n.man3, [0, 170])
    },
    fail: (f, n) => f.tap(n.chopsticks),
  },
  (l, n) => {
    l.pulsed = [0.1, 0.1, 0.1]
    const off = new Set<Node>()
    const lift = (layer: Node, height: number, then: () => void) =>
      l.drag(layer, {
        top: true,
        gate: () => !off.has(layer),
        drop({ nudged }) {
          if (nudged && liesOn(layer, n.actionNode)) return l.goHome(layer)
          off.add(layer)
          l.clickMusic()
          layer.run(moveTo(l.home(layer).x, height, 0.3), hide, call(then))
        },
      })
    // Touching the box itself makes the layer wiggle that has to come off next.
    n.box.on('up', () => {
      if (!l.ignoresTouches) wiggle(n.man4.visible ? n.man4 : n.man3)
    })
    lift(n.man4, 350, () => lift(n.man3, 270, reveal))

    function reveal() {
      l.isEnd = true
      l.sound('surprise')
      l.sound('cat')
      n.dialogueNode.active = false
      l.swap(n.spriteTeacher, n.startled)
      n.boy.frame(1)
      n.cat.active = true
      n.cat.run(l.shake(3, { seconds: 0.1 }))
      l.say(n.meow)
      l.after(1, () => l.playRightAction())
    }
  },
)
