import {
  area,
  bubble,
  drawing,
  level,
  minds,
  moveBy,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  swipe,
  wait,
  wordsOf,
} from '../kit/index.ts'

const HEIGHT = 200
const dwarf = (x: number, y: number) => person('dwarf', { pose: 'stand' }, x, y, HEIGHT, { button: ['onBtn', '1'] })

export default level(
  889,
  SceneState,
  {
    title: '小矮人里混进了间谍，\n找出他！',
    nodes: {
      wood: place('forest'),
      others: [dwarf(-235, -60), dwarf(0, -60), dwarf(235, -60), dwarf(-160, -270), dwarf(235, -270)],
      legNode: drawing(
        [
          { box: [-32, -75, 31, 150], round: 10, fill: '#3f4a6b' },
          { box: [1, -75, 31, 150], round: 10, fill: '#3f4a6b' },
          { box: [-44, -86, 42, 22], round: 10, fill: '#2b2f45' },
          { box: [2, -86, 42, 22], round: 10, fill: '#2b2f45' },
        ],
        40,
        -300,
        [90, 170],
        { hidden: true },
      ),
      dwarfNode: person('dwarf', { pose: 'hips', wear: 'sunglasses' }, 40, -270, HEIGHT, {
        frames: [{ pose: 'shrug', face: 'shock', floats: true }],
      }),
      // The tip of the spy's hat, which overlaps the feet of another dwarf.
      hatNode: area(56, -142, 50, 60),
      magnifierNode: pic('magnifier', -290, -395, 95),
      cameraNode: pic('camera', 165, -400, 95, { children: { videoIcon: pic('video-mark', 34, 30, 42) } }),
      says: bubble('大家都一样高嘛', 20, 100, { size: 28 }),
      rightNode: rightMark(-70, -385),
    },
    hint: '有一个人好像一直蹲着。把他的裤腿往下拉拉看。',
    answer: '在戴墨镜的那个身上往下划，他的长腿就露出来了。',
    caption: '间谍：蹲了三天，腿都麻了。',
    solve: (f, n) => f.swipe(n.dwarfNode, 0, -90),
    fail: (f, n) => f.tap(n.others[0]),
  },
  (l, n) => {
    const { dwarfNode: spy, legNode: legs } = n
    for (const dwarf of n.others) replies(l, dwarf, '胡子是真的！')
    minds(l, n.others[1], '别拍，没化妆！')
    l.setTouch(n.magnifierNode)
    l.setTouch(n.cameraNode, [], { after: l.video(n.cameraNode) })
    // The spy stands up for a moment when he is touched.
    const budges = () => {
      if (l.ignoresTouches || legs.active) return
      legs.active = true
      l.clickMusic()
      spy.run(moveBy(0, 45, 0.1), wait(0.2), moveBy(0, -45, 0.1))
      l.after(0.4, () => {
        legs.active = l.isEnd
      })
    }
    for (const part of [spy, n.hatNode]) {
      part.on('up', budges)
      swipe(l, part, 2, direction => {
        if (direction !== 'down' && direction !== 'up') return
        l.isEnd = true
        legs.active = true
        spy.frame(1)
        spy.run(moveBy(0, 110, 0.1))
        l.after(0.1, () => {
          // Over his short ones.
          legs.z = 1
        })
        n.others[1].run(moveBy(-105, 0, 0.15))
        l.sound('boing')
        wordsOf(n.says).text = '你怎么长高了！'
        l.after(0.5, () => l.playRightAction())
      })
    }
  },
)
