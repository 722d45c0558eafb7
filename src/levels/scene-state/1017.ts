import {
  bubble,
  group,
  level,
  minds,
  moveBy,
  type PersonLook,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  type Vec,
  wiggle,
} from '../kit/index.ts'

const bandit = (x: number, y: number, hold: PersonLook['hold'], children = {}) =>
  person('baldman', { pose: 'fight', hold, wear: 'headCloth', flip: x > 0 }, x, y, 205, {
    frames: [{ pose: 'shrug', face: 'cry', hold: 'nothing' }],
    children,
  })
const far = (a: Vec, b: Vec) => Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y))

export default level(
  1017,
  SceneState,
  {
    title: '大将军被包围了，\n帮他冲出去！',
    nodes: {
      ground: place('meadow', { ground: -40 }),
      troopNode: [
        bandit(-125, 50, 'broom'),
        bandit(125, 50, 'fry'),
        bandit(-260, -35, 'frying-pan'),
        bandit(260, -35, 'broom', { videoIcon: pic('video-mark', 40, 75, 46) }),
      ],
      manNode: group(-10, -160, {
        children: {
          hero: person('general', { face: 'worried' }, 0, 0, 250, { frames: [{ pose: 'throw', face: 'shout', hold: 'sword' }] }),
          horseNode3: pic('horse', 20, -95, 290, {
            hidden: true,
            scaleX: -1,
            children: { '#saddle': pic('saddle', 20, 15, 100) },
          }),
        },
      }),
      horseNode1: pic('horse', 225, -290, 200),
      horseNode2: pic('horse', 225, -290, 200, { hidden: true, children: { '#saddle': pic('saddle', 14, 12, 72) } }),
      sadddleNode: pic('saddle', 15, -385, 120),
      swordNode1: pic('sword', -205, -380, 185, { angle: 78 }),
      grassNode: pic('bush', -238, -372, 190),
      shout: bubble('那是我们的马！', 10, -130, { hidden: true, tail: 'right' }),
      rightNode: rightMark(0, -280),
    },
    hint: '大将军缺一把剑、一匹马。草丛里好像有东西在闪。',
    answer: '拨开草丛，把剑给大将军；把马鞍放到马背上，再把马牵给他。',
    caption: '骑走的，是敌人的马。',
    solve(f, n) {
      if (n.grassNode.active) f.swipe(n.grassNode, 80, 0)
      if (n.swordNode1.active) f.drag(n.swordNode1, n.hero)
      if (n.sadddleNode.active) f.drag(n.sadddleNode, n.horseNode1)
      f.drag(n.horseNode2, n.hero)
    },
    fail: (f, n) => f.tap(n.troopNode[2]),
  },
  (l, n) => {
    const { grassNode: grass, swordNode1: sword, sadddleNode: saddle, horseNode1: bare, horseNode2: saddled, hero } = n
    for (const man of n.troopNode) l.tap(man, l.video(man))
    minds(l, n.troopNode[2], '别想跑！')
    l.setTouch(grass, [], {
      move() {
        if (far(grass, l.home(grass)) <= 20) return
        grass.active = false
        l.clickMusic()
      },
    })
    l.tap(grass, () => {
      grass.active = false
      l.clickMusic()
    })
    l.setTouch(sword, [
      {
        on: hero,
        run() {
          l.sound('sword')
          sword.active = false
          hero.frame(1)
          breakOut()
        },
      },
    ])
    l.setTouch(saddle, [
      {
        on: bare,
        run() {
          l.clickMusic()
          saddle.active = false
          l.swap(bare, saddled)
        },
      },
    ])
    l.setTouch(bare, [{ on: hero, run: () => [l.goHome(bare), wiggle(saddle)] }])
    l.setTouch(saddled, [
      {
        on: hero,
        run() {
          l.sound('horse')
          l.swap(saddled, n.horseNode3)
          hero.y += 55
          breakOut()
        },
      },
    ])

    function breakOut() {
      if (sword.active || !n.horseNode3.active) return
      l.isEnd = true
      l.after(0.1, () => l.sound('run'))
      n.manNode.run(l.pulse(1.2, { times: 2, seconds: 0.5 }))
      n.manNode.run(moveBy(790, 0, 1))
      l.after(0.9, () => {
        for (const man of n.troopNode) {
          man.frame(1)
          man.run(l.hop(3, { seconds: 0.24, height: 20, silent: true }))
        }
        l.say(n.shout)
      })
      l.after(1.8, () => l.playRightAction())
    }
  },
)
