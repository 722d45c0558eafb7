import {
  type Art,
  box,
  bubble,
  call,
  debounced,
  FinishFlag,
  group,
  level,
  minds,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  type SceneOptions,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const app = (name: string, icon: Art, x: number, y: number, fill: string, options?: SceneOptions) =>
  box(x, y, 116, 116, {
    fill,
    round: 28,
    ...options,
    children: { '#icon': pic(icon, 0, 0, 82), '#name': text(name, 0, -80, 30, { blocks: true }) },
  })

const inLine = (who: Parameters<typeof person>[0], x: number, y: number, size: number) =>
  person(who, { pose: 'back' }, x, y, size, { frames: [{ pose: 'stand', face: 'shock' }] })

export default level(
  853,
  FinishFlag,
  {
    title: '排队的人太多了！',
    nodes: {
      shop: place('shop'),
      '#sign': box(0, 175, 300, 70, { fill: '#f58fa6', round: 20, children: { '#name': text('人气奶茶', 0, 0, 42) } }),
      bagArray: [
        pic('crowd-barrier', -235, -385, 170),
        inLine('lele', -255, -130, 220),
        inLine('xueer', -150, -150, 240),
        inLine('qiang', -35, -172, 262),
        pic('megaphone', -80, -390, 110, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
      ],
      mermaid: person('mermaid', { pose: 'stand', face: 'pain' }, 215, -240, 320, {
        frames: [{ pose: 'hold', hold: 'bubble-tea', face: 'love' }],
      }),
      words: bubble('尾巴都站麻了……', 178, 25),
      courier: person('courier', { pose: 'run', hold: 'bubble-tea' }, -480, -300, 225, {
        hidden: true,
        frames: [{ pose: 'salute', face: 'happy', hold: 'nothing' }],
      }),
      phone: pic('phone-home', 45, -380, 120),
      phoneNode: group(0, -55, {
        hidden: true,
        z: 10,
        children: {
          around: box(0, -250, 750, 1290, { fill: '#33304f', opacity: 150 }),
          '#phone': pic('phone-home', 0, 0, 700, { blocks: true }),
          '#screen': box(0, 30, 300, 460, { fill: '#8fd0f5' }),
          '#apps': [
            app('游戏', 'video-game', -75, 165, '#f4736f'),
            app('照相', 'camera', 75, 165, '#ffd75e'),
            app('音乐', 'musical-notes', -75, -20, '#c9b2ee'),
          ],
          takeaway: app('外卖', 'motor-scooter', 75, -20, '#fffdf5', { button: ['onBtn', '99'] }),
        },
      }),
    },
    hint: '不想排队？低头看看有什么。',
    answer: '点开地上的手机，再点“外卖”。',
    caption: '尾巴不用动，奶茶自己来。',
    solve(f, n) {
      if (!n.phoneNode.active) f.tap(n.phone)
      f.tap(n.takeaway)
    },
    fail: (f, n) => f.tap(n.bagArray[2]),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightCode = 99
    l.rightPause = 1.5
    l.items({ moves: [n.bagArray[0]], fixed: n.bagArray.slice(1), onto: [], stays: true, video: { item: n.bagArray[4] } })
    minds(l, n.mermaid, '尾巴要打结了！')
    const toggle = debounced(l, () => {
      l.clickMusic()
      n.phoneNode.active = !n.phoneNode.active
    })
    onAnyGesture(l, n.phone, toggle)
    l.tap(n.around, toggle)
    l.onRight = () => {
      n.phoneNode.active = false
      n.phone.active = false
      l.sound('bikeBell')
      n.courier.active = true
      n.courier.run(
        moveTo(45, n.courier.y, 0.6),
        call(() => {
          n.courier.frame(1)
          n.mermaid.frame(1)
          wordsOf(n.words).text = '谢谢小哥！'
          for (const node of n.bagArray.slice(1, 4)) node.frame(1)
        }),
      )
      l.playRightAction(l.root, v(-100, 85))
    }
  },
)
