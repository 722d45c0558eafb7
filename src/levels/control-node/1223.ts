import { area, bubble, ControlNode, group, level, liesOn, minds, person, pic, place, teacher, v } from '../kit/index.ts'

export default level(
  1223,
  ControlNode,
  {
    title: '为了体育测试努力！',
    nodes: {
      hall: place('gym'),
      puddle: pic('puddle', 80, -305, 230, { hidden: true }),
      treadmill: pic('treadmill', 115, -179, 300),
      runner: person('xiaoming', { pose: 'run', face: 'bored' }, 88, -111, 270, {
        frames: [
          { pose: 'stride', face: 'bored' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      overHead: area(88, 75, 180, 200),
      shower: group(90, 95, {
        hidden: true,
        children: { '#stream': pic('water-stream', 0, -52, 90), '#poured': pic('water-bottle', 32, 8, 110, { angle: -115 }) },
      }),
      sweat: pic('sweat-droplets', 15, -35, 80, { hidden: true, scaleX: -1 }),
      fresh: bubble('精神了！', 215, 100, { tail: -2, hidden: true }),
      teacher: teacher('coach', { pose: 'point', face: 'shout' }, -240, -165, 290, { frames: [{ pose: 'hips', face: 'happy' }] }),
      order: bubble('汗不流下来，\n不准停下来', -195, 70, { tail: -1 }),
      water: pic('water-bottle', -170, -375, 110),
      others: [pic('banana', 0, -375, 110), pic('towel', 170, -375, 110)],
    },
    hint: '脸上有水珠就行，谁说一定得是汗？',
    answer: '把矿泉水拖到跑步的小明头上，哗啦一浇，满头“大汗”！',
    caption: '头一次见到冰镇的汗。',
    solve: (f, n) => f.drag(n.water, n.runner),
    fail: (f, n) => f.drag(n.others[0], n.runner),
  },
  (l, n) => {
    let isStriding = false
    const step = () => {
      isStriding = !isStriding
      n.runner.frame(isStriding ? 1 : 0)
      l.clickMusic()
    }
    const rest = l.root.every(1, step)
    l.decoys([n.teacher], { pulse: 0, click: true })
    minds(l, n.teacher, '汗呢？接着跑！')
    for (const item of [n.water, ...n.others]) {
      l.dragger(item, {
        tapFree: item === n.water,
        toward: item === n.water ? n.runner : undefined,
        drop() {
          if (item !== n.water || !(liesOn(item, n.runner) || liesOn(item, n.overHead))) return false
          l.isEnd = true
          rest()
          l.swap(n.water, n.shower)
          l.sound('pour')
          l.appear(n.sweat, 1)
          l.appear(n.puddle, 1.5)
          l.root.every(0.4, step, 5)
          l.at({
            2.4() {
              // The raised hand would lie over the drops.
              n.sweat.at(45, 35)
              n.runner.frame(2)
              n.teacher.frame(1)
              l.sound('yeah')
              l.swap(n.shower, n.fresh)
              n.order.active = false
            },
            3: () => l.playRightAction(l.root, v(265, -150)),
          })
          return true
        },
      })
    }
  },
)
