import {
  fadeOut,
  fadeTo,
  forever,
  group,
  level,
  minds,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  picture,
  place,
  pulledIn,
  quips,
  rightMark,
  SceneState,
  scrollScene,
  wait,
} from '../kit/index.ts'

/** How far the scene reaches beyond the card. */
const BEYOND = 250
const drifting = (x: number, y: number, size: number) => pic('red-heart', x, y, size, { opacity: 190 })

export default level(
  830,
  SceneState,
  {
    title: '英雄没电了，\n怎样让他满血复活？',
    nodes: {
      content: group(0, 0, {
        children: {
          '#ground': place('park'),
          '#beyond': group(702, 0, { children: { '#more': place('park', { scaleX: -1 }) } }),
          championNode1: person('champion', { pose: 'sit', face: 'dizzy' }, -140, -120, 290),
          championNode2: person('champion', { pose: 'cheer' }, -140, -105, 320, { hidden: true }),
          battery: pic('battery-empty', 35, 30, 90, { frames: [picture('battery-full', 90)] }),
          love: [drifting(255, 0, 40), drifting(300, 55, 50), drifting(345, 10, 62)],
          heroineNode: person('heroine', { pose: 'stand', face: 'worried' }, 470, -110, 300, {
            offstage: true,
            frames: [{ pose: 'wave', face: 'love' }],
          }),
          heartNode: pic('red-heart', 470, -165, 110, { hidden: true }),
        },
      }),
      capsuleNode: pic('pill', -230, -375, 105),
      foodNode: pic('hamburger', 0, -375, 115),
      energyDrinkNode: pic('energy-drink', 230, -375, 120, { children: { videoIcon: pic('video-mark', 36, 40, 46) } }),
      rightNode: rightMark(-15, 135),
    },
    hint: '右边飘来了爱心，谁在那里？',
    answer: '按住画面向左划，找到女英雄，点她一下。',
    caption: '最快的快充，是有人惦记。',
    solve(f, n) {
      if (n.content.x > -200) f.swipe(n.content, -260, 0)
      f.tap(n.heroineNode)
    },
    fail: (f, n) => f.drag(n.energyDrinkNode, n.championNode1),
  },
  (l, n) => {
    const { content, championNode1: drained, championNode2: hero, heroineNode: friend, heartNode: heart } = n
    minds(l, drained, '充不进去……')
    quips(l, n.capsuleNode, drained, '我没生病……')
    quips(l, n.foodNode, drained, '吃饱了更困……')
    n.love.forEach((node, i) => {
      const away = par(moveBy(-190, 20, 2), fadeTo(60, 2))
      node.run(forever(wait(i * 0.4), away, fadeTo(0, 0.2), moveBy(190, -20, 0), fadeTo(190, 0.2), wait(0.8 - i * 0.4)))
    })
    scrollScene(l, content, BEYOND)
    l.setTouch([n.capsuleNode, n.foodNode])
    l.setTouch(n.energyDrinkNode, [], {
      after: l.video(n.energyDrinkNode, () => {
        l.isEnd = true
        n.energyDrinkNode.run(moveTo(drained.x + content.x, drained.y, 0.4), fadeOut(0.1))
        l.after(0.5, revive)
      }),
    })
    l.tap(friend, care)
    // Dragging the heroine to the hero counts like a tap.
    pulledIn(l, content, friend, care)

    function care() {
      l.isEnd = true
      l.clickMusic()
      l.sound('kiss')
      friend.frame(1)
      heart.active = true
      // The scene scrolls with the heart to the exhausted hero.
      heart.run(moveTo(drained.x, heart.y, 1))
      content.run(wait(0.2), moveTo(0, 0, 0.8))
      friend.run(wait(0.4), moveTo(150, friend.y, 0.8))
      l.after(1, () => {
        heart.active = false
      })
      l.after(1.3, revive)
    }

    function revive() {
      l.clickMusic()
      n.battery.frame(1)
      l.swap(drained, hero)
      hero.run(l.hop(2, { seconds: 0.4 }))
      l.after(0.8, () => l.playRightAction())
    }
  },
)
