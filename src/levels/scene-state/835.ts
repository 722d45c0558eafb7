import {
  bubble,
  fadeIn,
  flyOff,
  hide,
  level,
  moveBy,
  moveTo,
  par,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  scaleTo,
  swipe,
  wait,
  wiggle,
} from '../kit/index.ts'

export default level(
  835,
  SceneState,
  {
    title: '怪兽想家了，送他回家！',
    nodes: {
      shore: place('beach'),
      boatNode: pic('rowing-boat', -215, -85, 170),
      treeNode1: pic('springy-palm', 90, -130, 400, { frames: [picture('springy-palm-bent', 400)] }),
      monsterNode2: pic('monster-purple', 140, 15, 120, { hidden: true }),
      monsterNode: pic('monster-purple', -240, -320, 160),
      wish: bubble('我家在星星上……', -195, -190, { by: 'monsterNode', size: 30 }),
      starNode: pic('glowing-star', 290, 160, 70, { hidden: true }),
      thanks: bubble('到家啦！', 130, 165, { tail: 'right', size: 30, hidden: true }),
      rightNode: rightMark(-60, 90),
    },
    hint: '船到不了天上，这棵椰子树倒是很有弹性。',
    answer: '把怪兽拖到椰子树上，再按住树，往左下方一拉。',
    caption: '弹射回家，不用买票。',
    solve(f, n) {
      if (n.monsterNode.active) f.drag(n.monsterNode, n.treeNode1)
      f.swipe(n.treeNode1, -40, -120)
    },
    fail: 'none',
  },
  (l, n) => {
    const { monsterNode2: guest, treeNode1: tree, starNode: star } = n
    let isSeated = false
    l.setTouch(n.boatNode)
    l.setTouch(n.monsterNode, [
      {
        on: tree,
        when: () => !isSeated,
        run() {
          isSeated = true
          l.clickMusic()
          n.wish.active = false
          l.swap(n.monsterNode, guest)
          // The palm tree gives way under the monster.
          for (const node of [tree, guest]) node.run(moveBy(0, -24, 0.12), moveBy(0, 34, 0.15), moveBy(0, -10, 0.12))
        },
      },
    ])
    tree.on('start', () => {
      if (!l.isEnd) wiggle(tree, 5)
    })
    // Any stroke down or to the left counts, not only one that points exactly away from the star to which the monster flies.
    swipe(l, tree, 2, direction => {
      if (!isSeated || (direction !== 'down' && direction !== 'left')) return
      l.isEnd = true
      tree.frame(1)
      guest.at(0, -190)
      l.after(0.2, launch)
    })

    function launch() {
      l.sound('boing')
      tree.frame(0)
      guest.run(par(moveTo(star.x, star.y, 0.6), scaleTo(0, 0.6), flyOff(0, 0)), hide)
      star.active = true
      star.opacity = 0
      star.run(wait(1), fadeIn(0.1), l.pulse(1.3, { times: 2, seconds: 0.3 }))
      l.at({
        1: () => l.sound('sparkle'),
        1.3: () => l.say(n.thanks),
      })
      l.after(1.7, () => l.playRightAction())
    }
  },
)
