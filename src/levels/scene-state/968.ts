import {
  area,
  bubble,
  level,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  turnBy,
  wordsOf,
} from '../kit/index.ts'

export default level(
  968,
  SceneState,
  {
    title: '赶不上校车了，怎么办！',
    nodes: {
      stop: place('meadow'),
      bus: pic('bus', 225, 95, 150),
      branchNode1: pic('bamboo-branch', -160, -20, 130),
      bambooNode: pic('bamboo', -255, -110, 400),
      cat: pic('kangaroo', 10, -215, 260),
      catPocketNode: area(15, -235, 130, 110),
      boyNode1: person('xiaoming', { pose: 'run', face: 'shout' }, 235, -225, 280),
      boyNode2: person(
        'xiaoming',
        { pose: 'fly' },
        235,
        -120,
        280,
        { hidden: true },
        { '#fan': pic('bamboo-copter', 0, 130, 130) },
      ),
      branchNode2: pic('bamboo-branch', -130, -350, 130, { hidden: true, z: 2 }),
      flyNode: pic('bamboo-copter', 15, -235, 140, { hidden: true, scale: 0, z: 2 }),
      posNode: area(20, 20, 0, 0),
      says: bubble('等等我——', 110, -40, { tail: 'right', size: 30 }),
      rightNode: rightMark(120, -330),
    },
    hint: '敲敲竹子，再问问谁有口袋、会做手工。',
    answer: '点三下竹子，把掉下来的竹枝拖进袋鼠的口袋，再把竹蜻蜓拖给小明。',
    caption: '校车司机：后面那位，请系好安全带。',
    solve(f, n) {
      for (let i = 0; i < 3 && n.branchNode1.active; i++) f.tap(n.bambooNode)
      f.wait(1.2)
      if (n.branchNode2.active) f.drag(n.branchNode2, n.catPocketNode)
      f.wait(0.5)
      f.drag(n.flyNode, n.boyNode1)
    },
    fail: 'none',
  },
  (l, n) => {
    const { bambooNode, branchNode1: grown, branchNode2: branch, flyNode: copter, catPocketNode, posNode } = n
    let count = 0
    l.solved = 3
    l.tap(bambooNode, () => {
      l.playBtnSound()
      if (l.state > 0) return
      grown.run(l.shake(1, 8, 0.05))
      if (++count < 3) return
      l.state = 1
      bambooNode.run(l.pulse(1.08, 3, 0.1))
      l.after(0.6, () => {
        grown.run(par(moveTo(branch.x, branch.y, 0.2), turnBy(60, 0.1)))
        l.after(0.2, () => l.swap(grown, branch))
      })
    })
    l.setTouch(branch, [
      {
        on: catPocketNode,
        when: () => l.state === 1,
        run() {
          l.state = 2
          l.playBtnSound()
          branch.run(par(moveTo(catPocketNode.x, catPocketNode.y, 0.1), scaleTo(0, 0.1)))
          l.after(0.1, () => {
            branch.active = false
            copter.active = true
            l.setHome(copter, posNode.pos)
            copter.run(par(moveTo(posNode.x, posNode.y, 0.1), scaleTo(1, 0.1)))
          })
        },
      },
    ])
    l.setTouch(copter, [
      {
        on: n.boyNode1,
        when: () => l.state === 2,
        run() {
          l.state = 3
          l.playBtnSound()
          l.sound('fly')
          copter.active = false
          l.swap(n.boyNode1, n.boyNode2)
          n.boyNode2.run(moveBy(-80, 200, 0.5), moveBy(600, 0, 0.8))
          wordsOf(n.says).text = '我先到！'
          l.after(1.2, () => l.playRightAction())
        },
      },
    ])
  },
)
