import {
  bubble,
  drawing,
  fadeIn,
  fadeOut,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  swipe,
  wait,
  wordsOf,
} from '../kit/index.ts'

const ropes = [30, 0, -30].map(y => ({ box: [-62, y - 8, 124, 16], round: 8, fill: '#d9a45f' }) as const)

export default level(
  994,
  SceneState,
  {
    title: '救救师傅！',
    nodes: {
      cave: place('cave'),
      manNode1: person('monk', { pose: 'stand', face: 'pain' }, -215, -130, 290, {
        frames: [{ face: 'surprised' }, { pose: 'pray', face: 'happy' }],
      }),
      ropes: drawing(ropes, -215, -185, [124, 90]),
      girlNode: person('witch', { pose: 'hips', face: 'smirk' }, 215, -120, 300, { frames: [{ pose: 'hug', face: 'love' }] }),
      heartNode2: pic('heart-suit', 105, 90, 110, { hidden: true, z: 3 }),
      hearts: [0, 1, 2].map(i => pic('heart-suit', i * 50 - 20, -240, 60, { opacity: 0, z: 3 })),
      pigNode1: pic('pig', 30, -340, 190),
      hat: pic('top-hat', -30, -262, 90, { hidden: true }),
      rose: pic('rose', 125, -340, 90, { hidden: true }),
      monkeyNode: pic('monkey', -235, -385, 110),
      spiderNode: pic('spider', -110, -20, 100, { hidden: true, z: 2 }),
      wordNode: bubble('师傅留下来吃饭！', 120, 125, { tail: 'right', size: 28 }),
      rightNode: rightMark(-60, -60),
    },
    hint: '师傅袖子里好像有东西在动，往旁边划划看。',
    answer: '在师傅身上横着划一下，把掉出来的蜘蛛拖给小猪：它一变帅，女妖就跟它走了。',
    caption: '小猪：师傅，我这是为了救你。',
    solve(f, n) {
      if (!n.spiderNode.active) f.swipe(n.manNode1, 90, 0)
      f.drag(n.spiderNode, n.pigNode1)
      f.wait(4)
    },
    fail: 'none',
  },
  (l, n) => {
    const { manNode1: master, girlNode: girl, pigNode1: pig, spiderNode: spider, hat, rose } = n
    l.solved = 3
    swipe(l, master, 20, way => {
      if (l.state > 0 || way === 'up' || way === 'down') return
      l.playBtnSound()
      l.state = 1
      master.frame(1)
      spider.active = true
      l.pop(spider)
    })
    l.setTouch(n.monkeyNode)
    l.setTouch(spider, [
      {
        on: pig,
        run() {
          spider.active = false
          l.state = 2
          l.isPlaying = true
          l.sound('surprise')
          hat.active = true
          rose.active = true
          pig.run(l.hop(1, 0.15, 40, false))
          n.hearts.forEach((heart, i) => {
            heart.run(wait(i * 0.3), par(fadeIn(0.3), moveBy(60, 230, 0.5)), fadeOut(0.3))
            l.after(i * 0.3, () => l.sound('kiss'))
          })
          l.at({
            1.5() {
              girl.frame(1)
              wordsOf(n.wordNode).text = '帅哥，等等我！'
              n.heartNode2.active = true
              n.heartNode2.run(l.pulse(1.2, 2, 0.2))
            },
            2.3() {
              l.sound('run')
              for (const one of [pig, hat, rose]) one.run(moveBy(450, 0, 0.8))
            },
            2.9() {
              n.heartNode2.active = false
              n.wordNode.active = false
              girl.run(moveBy(400, 0, 0.8))
            },
            3.5() {
              n.ropes.active = false
              master.frame(2)
              l.isPlaying = false
              l.playRightAction()
            },
          })
        },
      },
    ])
  },
)
