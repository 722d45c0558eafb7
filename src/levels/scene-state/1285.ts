import { area, bubble, fadeOut, level, person, pic, place, rightMark, SceneState } from '../kit/index.ts'

export default level(
  1285,
  SceneState,
  {
    title: '小明为啥这么高了？',
    nodes: {
      room: place('classroom'),
      '#friend': person('doudou', { pose: 'point', face: 'surprised', flip: true }, 225, -240, 270),
      m4: area(-60, -360, 150, 40),
      m3: person('xiaoming', { pose: 'hips', face: 'smirk' }, -60, -85, 300, { frames: [{ pose: 'fall', face: 'shock' }] }),
      '#soles': area(
        -60,
        -290,
        0,
        0,
        {},
        { tower: pic('insole', 0, 25, 130), tower2: pic('insole', 0, -5, 130), tower3: pic('insole', 0, -35, 130) },
      ),
      m2: pic('sneakers', -60, -325, 190),
      dialogueNode: bubble('我身高一米八！', -60, 110, { size: 34 }),
      dialogueNode2: bubble('算上增高鞋垫的！', 60, 110, { hidden: true, tail: -1, size: 34 }),
      cup: pic('water-bottle', -270, -370, 110, { button: ['onBtn', '1'] }),
      rightNode: rightMark(-60, -310),
    },
    hint: '长高，是从脚下开始的。',
    answer: '把小明脚上的大鞋子拖开，看看鞋里垫了什么。',
    caption: '净身高一米六，鞋垫二十厘米。',
    solve: (f, n) => f.drag(n.m2, [200, -395]),
    fail: (f, n) => f.tap(n.cup),
  },
  (l, n) => {
    const soles = [n.tower, n.tower2, n.tower3]
    for (const sole of soles) sole.active = false
    l.drag(n.m2, {
      drop() {
        if (n.m2.meets(n.m4)) {
          l.goHome(n.m2)
          l.after(0.2, () => l.wrongOn(n.m2))
          return
        }
        l.state = 1
        n.m2.run(fadeOut(0.3))
        l.at({
          0.3() {
            for (const sole of soles) sole.active = true
            n.m3.frame(1)
            n.dialogueNode.active = false
            l.say(n.dialogueNode2, 1.5)
            l.sound('laughBoys')
            n.m3.run(l.shake(3, 5))
          },
          '2.0': () => l.playRightAction(),
        })
      },
    })
  },
)
