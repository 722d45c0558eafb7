import {
  box,
  bubble,
  fadeOut,
  group,
  level,
  liesOn,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  pushButton,
  quipsAtTouch,
  repeat,
  replies,
  rightMark,
  SceneState,
  scaleTo,
  scrollScene,
  TAP_SLOP,
  wordsOf,
} from '../kit/index.ts'

/** How far the street can be pulled to the right. */
const HIDDEN = 240
/** x at which the courier stands at the door. */
const AT_DOOR = -60

export default level(
  915,
  SceneState,
  {
    title: '让妹妹主动来开门！',
    nodes: {
      '#sky': place('plain-orange'),
      strip: group(0, 0, {
        children: {
          '#floor': box(-120, -550, 1000, 720, { fill: '#e9c496', offstage: true }),
          '#edge': box(-120, -192, 1000, 14, { fill: '#c8935a', offstage: true }),
          sign: pushButton('   快递站', -215, 152, 240, { face: '#fffdf4', foot: '#e6c48a', ink: '#4a3426', letter: 38 }),
          arrow: pic('left-arrow', -290, 156, 58),
          doorNode1: pic('door', 188, 0, 400),
          doorNode2: pic('door-open', 148, 0, 400, { scaleX: -1, hidden: true }),
          girlNode: person('sister', { pose: 'pray', face: 'stars' }, 192, -85, 225, { hidden: true }),
          refusal: bubble('不开！', 188, 105, { by: 'girlNode', size: 32, width: 242, wrong: '我不在家！' }),
          boyNode1: person('youngman', { pose: 'shrug', face: 'worried' }, -170, -138, 300, { button: ['onBtn', '1'] }),
          boyNode2: person(
            'youngman',
            { pose: 'hold', hold: 'package', clothes: 'courier', wear: 'yellowCap' },
            -170,
            -138,
            300,
            {
              hidden: true,
              frames: [{ face: 'smirk' }],
            },
          ),
          wordNode: bubble('快递到了！', 0, 0, { hidden: true }),
          clothNode: pic('courier-outfit', -480, -370, 140, { offstage: true }),
          pinNode: pic('safety-pin', -240, -385, 105),
          magnetNode: pic('magnet', 0, -385, 110),
          axeNode: pic('axe', 235, -385, 115, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
        },
      }),
      rightNode: rightMark(190, -265),
    },
    hint: '她不给哥哥开门，可是会给谁开？左边好像还有东西。',
    answer: '把画面往右拉，找到快递员的衣服给他穿上，再点门。',
    caption: '先看猫眼，再看快递，最后看是不是哥。',
    solve(f, n) {
      if (n.boyNode1.active) {
        f.swipe(n.strip, 300, 0)
        f.drag(n.clothNode, n.boyNode1)
        f.wait(1)
      }
      f.tap(n.doorNode1)
    },
    fail: (f, n) => f.tap(n.doorNode1),
  },
  (l, n) => {
    replies(l, n.boyNode1, '我不是门铃！')
    quipsAtTouch(l, n.pinNode, n.boyNode1, '我又不是小偷！')
    quipsAtTouch(l, n.magnetNode, n.boyNode1, '门是木头的！')
    quipsAtTouch(l, n.axeNode, n.boyNode1, '门坏了要赔！')
    const { strip, clothNode: cloth, boyNode1: boy, boyNode2: courier, doorNode1: door, wordNode: words } = n
    let isDressed = false
    const gate = () => !isDressed
    scrollScene(l, strip, -HIDDEN)
    l.setTouch([n.pinNode, n.magnetNode], [], { gate })
    l.setTouch(n.axeNode, [], { gate, after: l.video(n.axeNode) })
    l.setTouch(cloth, [{ on: boy, run: dress }], { gate })
    l.tapCounts(boy)
    for (const node of [n.sign, n.arrow]) l.tap(node, () => strip.run(moveTo(HIDDEN, 0, 0.3)))
    onAnyGesture(l, door, ({ maxDistance }) => {
      if (!isDressed) {
        if (maxDistance > TAP_SLOP) return
        return l.wrongOn(door)
      }
      opens()
    })
    // The courier can also be dragged to the door.
    l.drag(courier, {
      gate: () => isDressed,
      drop({ nudged }) {
        courier.run(moveTo(AT_DOOR, l.home(courier).y, 0.2))
        if (!nudged && liesOn(courier, door)) opens()
      },
    })

    function opens() {
      l.isEnd = true
      strip.run(moveTo(0, 0, 0.2))
      l.sound('doorOpen')
      l.swap(door, n.doorNode2)
      n.girlNode.active = true
      wordsOf(n.refusal).text = '我的快递！'
      n.refusal.active = true
      words.active = false
      courier.frame(1)
      l.after(0.1, () => l.sound('yeah'))
      l.after(0.5, () => l.playRightAction())
    }

    function dress() {
      isDressed = true
      l.clickMusic()
      cloth.active = false
      l.swap(boy, courier)
      courier.run(moveTo(AT_DOOR, courier.y, 0.1))
      strip.run(moveTo(0, 0, 0.1))
      l.after(0.2, () => {
        l.sound('doorbell')
        n.refusal.active = false
        words.at(courier.x + 110, 90)
        words.active = true
        words.run(repeat(2, scaleTo(1.2, 0.2), scaleTo(1, 0.2)), fadeOut(0.2))
      })
    }
  },
)
