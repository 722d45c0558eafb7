import {
  bubble,
  drawing,
  fadeIn,
  fadeOut,
  level,
  minds,
  moveBy,
  par,
  person,
  pic,
  place,
  quips,
  rightMark,
  SceneState,
  swipe,
  TAP_SLOP,
  wait,
  wiggle,
} from '../kit/index.ts'

const ropes = [30, 0, -30].map(y => ({ box: [-62, y - 8, 124, 16], round: 8, fill: '#d9a45f' }) as const)

export default level(
  994,
  SceneState,
  {
    title: '救救师父！',
    nodes: {
      cave: place('cave'),
      manNode1: person('monk', { pose: 'stand', face: 'pain' }, -215, -130, 290, {
        frames: [{ face: 'surprised' }, { pose: 'pray', face: 'happy' }],
      }),
      // The spider that has crept up the monk's sleeve.
      peeping: pic('spider', -292, -150, 62, { angle: -60 }),
      ropes: drawing(ropes, -215, -185, [124, 90]),
      girlNode: person('witch', { pose: 'hips', face: 'smirk' }, 215, -120, 300, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'hug', face: 'love' }],
      }),
      heartNode2: pic('heart-suit', 295, -10, 90, { hidden: true, z: 3 }),
      hearts: [0, 1, 2].map(i => pic('heart-suit', i * 50 - 20, -240, 60, { opacity: 0, z: 3 })),
      pigNode1: pic('pig', 20, -340, 175),
      pigNode2: pic('pig-hero', 30, -335, 215, { hidden: true }),
      // The pig dreams of being bitten by a spider and becoming a hero.
      dream: pic('thought-bubble', 5, -190, 165, {
        blocks: false,
        children: { '#bite': pic('spider', -36, 18, 52), '#suit': pic('hero-suit', 32, 18, 66) },
      }),
      monkeyNode: pic('monkey', -235, -385, 110),
      spiderNode: pic('spider', -110, -20, 100, { hidden: true, z: 2 }),
      says: bubble('师父留下来吃饭！', 150, 125, { size: 28, by: 'girlNode' }),
      wordNode: bubble('帅哥', 215, 130, { size: 36, by: 'girlNode', hidden: true }),
      thanks: bubble('善哉，善哉！', -185, 85, { by: 'manNode1', hidden: true }),
      rightNode: rightMark(-60, -60),
    },
    hint: '师父袖子里爬着什么？小猪被它咬一口就……',
    answer: '在师父身上横着划一下，把掉出来的蜘蛛拖给小猪：它变成超级英雄，女妖就跟它走了。',
    caption: '小猪：师父，我这是为了救你。',
    solve(f, n) {
      if (!n.spiderNode.active) f.swipe(n.manNode1, 90, 0)
      f.drag(n.spiderNode, n.pigNode1)
      f.wait(4)
    },
    fail: (f, n) => f.tap(n.girlNode),
  },
  (l, n) => {
    const { manNode1: master, girlNode: girl, pigNode1: pig1, pigNode2: pig, spiderNode: spider } = n
    let isShaken = false
    minds(l, girl, '别想抢走他！')
    quips(l, n.monkeyNode, girl, '它毛太多了！')
    swipe(l, master, 20, shakeOut)
    l.setTouch(n.monkeyNode)
    const bites = [pig1, n.dream].map(on => ({ on, run: bite }))
    l.setTouch(spider, bites)
    // Pulling at the spider in the monk's sleeve shakes it out, too.
    l.setTouch(n.peeping, bites, { after: ({ maxDistance }) => (maxDistance > TAP_SLOP ? shakeOut() : wiggle(n.peeping)) })

    function shakeOut() {
      if (isShaken || l.ignoresTouches) return
      l.clickMusic()
      isShaken = true
      master.frame(1)
      n.peeping.active = false
      spider.active = true
      l.pop(spider)
    }

    function bite() {
      spider.active = false
      n.peeping.active = false
      l.isPlaying = true
      l.sound('surprise')
      n.dream.active = false
      l.swap(pig1, pig)
      pig.run(l.hop(1, { seconds: 0.3, height: 40, silent: true }))
      n.hearts.forEach((heart, i) => {
        heart.run(wait(i * 0.3), par(fadeIn(0.3), moveBy(60, 230, 0.5)), fadeOut(0.3))
        l.after(i * 0.3, () => l.sound('kiss'))
      })
      l.at({
        1.5() {
          girl.frame(1)
          n.says.active = false
          l.pop(n.wordNode, 0.2)
          n.heartNode2.active = true
          n.heartNode2.run(l.pulse(1.2, { times: 2 }))
        },
        2.3() {
          l.sound('run')
          pig.scaleX = -1
          pig.run(moveBy(450, 0, 0.8))
        },
        2.9() {
          n.heartNode2.active = false
          n.wordNode.active = false
          girl.run(moveBy(400, 0, 0.8))
        },
        3.5() {
          n.ropes.active = false
          master.frame(2)
          l.say(n.thanks)
          l.isPlaying = false
          l.playRightAction()
        },
      })
    }
  },
)
