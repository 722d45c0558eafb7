import {
  bubble,
  group,
  jumpTo,
  level,
  moveTo,
  person,
  pic,
  place,
  pulledIn,
  rightMark,
  SceneState,
  sayAside,
  scaleTo,
  scrollScene,
  wordsOf,
} from '../kit/index.ts'

const SCROLL_WIDTH = 200

export default level(
  885,
  SceneState,
  {
    title: '帮王子追上公主！',
    nodes: {
      content: group(0, 0, {
        children: {
          '#here': place('castle'),
          '#left': group(-702, 0, { children: { '#mirrored': place('castle', { scaleX: -1 }) } }),
          childNode1: person('tiedan', { pose: 'point', hold: 'nothing', face: 'evil' }, -460, -210, 230, {
            button: ['onBoy'],
            offstage: true,
          }),
          childNode2: person('tiedan', { pose: 'cheer', face: 'laugh' }, -440, -210, 230, { hidden: true }),
          balloon: pic('balloon', -372, -85, 130, { button: ['onBoy'], offstage: true }),
          bang: pic('burst', -372, -70, 170, { hidden: true, z: 1 }),
          boyNode: person('prince', { pose: 'run', face: 'worried' }, -130, -170, 290, {
            button: ['onBtn', '1'],
            frames: [{ pose: 'hug', face: 'tongue' }],
          }),
          girlNode1: person('princess', { pose: 'walk', face: 'bored' }, 190, -170, 280, { button: ['onBtn', '1'] }),
          girlNode2: person('princess', { pose: 'run', face: 'surprised', flip: true }, 190, -170, 280, {
            hidden: true,
            frames: [{ pose: 'stand', face: 'blush' }],
          }),
          heart: pic('heart-suit', 58, 50, 76, { hidden: true, scale: 0, z: 2 }),
        },
      }),
      flowerNode: pic('rose', -200, -390, 105),
      conchNode: pic('spiral-shell', 0, -390, 105, { children: { videoIcon: pic('video-mark', 36, 32, 44) } }),
      cakeNode: pic('shortcake', 200, -390, 105),
      says: bubble('公主，等等我！', -120, 60, { size: 30, wrong: '跑还没她走快！' }),
      rightNode: rightMark(-95, -40),
    },
    checks: { alsoSolves: n => [n.balloon] },
    hint: '左边好像有人在玩什么，过去看看。',
    answer: '把画面往右拖，点左边拿气球的小孩。“砰”的一声，公主就跑回来了。',
    caption: '小孩：不客气，气球钱付一下。',
    solve(f, n) {
      if (n.content.x < 150) f.swipe(n.content, SCROLL_WIDTH, 0)
      f.tap(n.childNode1)
    },
    fail: (f, n) => f.tap(n.girlNode1),
  },
  (l, n) => {
    const { content, boyNode: prince, girlNode1: calm, girlNode2: startled } = n
    scrollScene(l, content, -SCROLL_WIDTH)
    const call = l.video(n.conchNode)
    const runsOn = (words: string) => sayAside(l, n.says, words, 2.5)
    l.setTouch([n.flowerNode, n.cakeNode], [], { after: () => runsOn('她头也不回！') })
    l.setTouch(n.conchNode, [], {
      after() {
        call()
        runsOn('海螺也叫不住她！')
      },
    })
    for (const node of [n.childNode1, n.balloon]) pulledIn(l, content, node, onBoy)
    return { onBoy }

    function onBoy() {
      if (l.isEnd) return
      // While only the balloon's rim is in sight, a tap on it first scrolls to the boy who holds it.
      if (content.x < SCROLL_WIDTH / 2) return void content.run(moveTo(SCROLL_WIDTH, 0, 0.3))
      l.clickMusic()
      l.isEnd = true
      content.run(moveTo(SCROLL_WIDTH, 0, 0.2))
      l.swap(n.childNode1, n.childNode2)
      l.swap(n.balloon, n.bang)
      l.sound('balloonBurst')
      l.at({
        0.5() {
          n.bang.active = false
          content.run(moveTo(50, 0, 0.2))
          l.swap(calm, startled)
          l.sound('scream')
          startled.run(l.hop(2, { seconds: 0.4, silent: true }))
        },
        1.4() {
          content.run(moveTo(SCROLL_WIDTH, 0, 0.4))
          startled.run(jumpTo(prince.x + 175, prince.y, 0.4, { height: 100 }))
        },
        1.9() {
          prince.frame(1)
          startled.frame(1)
          n.heart.active = true
          n.heart.run(scaleTo(1, 0.3))
          wordsOf(n.says).text = '追……追上了'
        },
        2.6: () => l.playRightAction(),
      })
    }
  },
)
