import {
  area,
  bubble,
  call,
  drawing,
  level,
  moveTo,
  NUDGE,
  onKnock,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  type Shape,
  sayAside,
  scaleTo,
  swipe,
  trembles,
  turnBy,
} from '../kit/index.ts'

const road: Shape[] = [
  { box: [-351, -26, 702, 52], fill: '#b3b0c4' },
  ...[-300, -150, 0, 150, 300].map((x): Shape => ({ box: [x - 30, -3, 60, 6], round: 3, fill: '#ffffff' })),
]

export default level(
  968,
  SceneState,
  {
    title: '赶不上校车了，怎么办？',
    nodes: {
      hills: place('meadow', { ground: 70 }),
      '#road': drawing(road, 0, 15, [0, 0]),
      bus: pic('bus', 45, 78, 170, { scaleX: -1, button: ['onBtn', '1'] }),
      bambooNode: pic('bamboo', -255, -110, 400),
      branchNode1: pic('bamboo-branch', -160, -20, 130),
      cat: pic('kangaroo-pouch', 0, -220, 270),
      catPocketNode: area(-28, -275, 130, 110),
      // The kangaroo's idea of what could be made of a twig.
      dream: pic('thought-bubble', 12, -42, 130, { blocks: false, children: { '#copter': pic('bamboo-copter', 4, 14, 74) } }),
      boyNode1: person('xiaoming', { pose: 'run', face: 'shout' }, 235, -225, 280),
      boyNode2: person('xiaoming', { pose: 'fly' }, 235, -120, 280, {
        hidden: true,
        children: { '#fan': pic('bamboo-copter', 72, 160, 130) },
      }),
      branchNode2: pic('bamboo-branch', -130, -350, 130, { hidden: true, z: 2 }),
      flyNode: pic('bamboo-copter', -28, -260, 140, { hidden: true, scale: 0, z: 2 }),
      posNode: area(-20, -35, 0, 0),
      says: bubble('等等我——', 225, -48, { size: 30, wrong: '我才两条腿！' }),
      first: bubble('我先到！', 45, 160, { size: 30, by: 'boyNode2', hidden: true }),
      rightNode: rightMark(235, -250),
    },
    hint: '敲敲松了的竹枝。袋鼠的口袋什么都会做！',
    answer: '点三下竹子，把掉下来的竹枝拖进袋鼠的口袋，再把竹蜻蜓拖给小明。',
    caption: '校车司机：后面那位，请系好安全带。',
    solve(f, n) {
      for (let i = 0; i < 3 && n.branchNode1.active; i++) f.tap(n.bambooNode)
      f.wait(1.2)
      if (n.branchNode2.active) f.drag(n.branchNode2, n.catPocketNode)
      f.wait(0.5)
      f.drag(n.flyNode, n.boyNode1)
    },
    fail: (f, n) => f.tap(n.bus),
  },
  (l, n) => {
    const {
      bambooNode: bamboo,
      branchNode1: grown,
      branchNode2: branch,
      flyNode: copter,
      catPocketNode: pouch,
      posNode: dreamSpot,
    } = n
    let knocks = 0
    /** What is to be done next: break off the branch, bring it to the kangaroo, give the copter to the boy. */
    let task: 'break' | 'bring' | 'give' = 'break'
    trembles(l, grown)
    for (const node of [bamboo, grown]) {
      onKnock(l, node, knock)
      // A long pull breaks the branch off at once, instead of after several taps.
      swipe(l, node, NUDGE, () => {
        knocks = 2
        knock()
      })
    }
    l.setTouch(branch, [
      {
        on: n.cat,
        when: () => task === 'bring',
        run() {
          task = 'give'
          l.clickMusic()
          branch.run(par(moveTo(pouch.x, pouch.y, 0.1), scaleTo(0, 0.1)))
          l.after(0.1, () => {
            branch.active = false
            copter.active = true
            n.dream.active = false
            l.setHome(copter, dreamSpot.pos)
            copter.run(par(moveTo(dreamSpot.x, dreamSpot.y, 0.1), scaleTo(1, 0.1)))
          })
        },
      },
    ])
    n.boyNode1.on('up', touch => {
      if (!l.ignoresTouches && n.cat.contains(touch)) sayAside(l, n.says, '装不下我！', 2.5)
    })
    // The copter can be dropped on the boy, or on the words just above his head.
    l.setTouch(
      copter,
      [n.boyNode1, n.says].map(on => ({
        on,
        when: () => task === 'give',
        run: takeOff,
      })),
    )
    function takeOff() {
      l.isEnd = true
      l.clickMusic()
      l.sound('fly')
      copter.active = false
      l.swap(n.boyNode1, n.boyNode2)
      n.says.active = false
      // The boy flies round behind the bus and then past it.
      n.boyNode2.scaleX = -1
      const turnRound = call(boy => {
        boy.scaleX = 1
      })
      n.boyNode2.run(moveTo(-190, -20, 0.5), turnRound, par(moveTo(208, 20, 0.6), scaleTo(0.75, 0.6)))
      l.after(1.1, () => l.pop(n.first))
      l.after(1.6, () => l.playRightAction())
    }

    function knock() {
      l.clickMusic()
      if (task !== 'break') return
      grown.run(l.shake(1, { distance: 8, seconds: 0.1 }))
      if (++knocks < 3) return
      task = 'bring'
      bamboo.run(l.pulse(1.08, { times: 3, seconds: 0.2 }))
      l.after(0.6, () => {
        grown.run(par(moveTo(branch.x, branch.y, 0.2), turnBy(60, 0.1)))
        l.after(0.2, () => l.swap(grown, branch))
      })
    }
  },
)
