import { box, bubble, drawing, level, minds, person, pic, place, rightMark, SceneState, shelf, wordsOf } from '../kit/index.ts'

const stick = { fill: '#ffc93c', line: '#d9941c', lineWidth: 6, round: 17 }

export default level(
  927,
  SceneState,
  {
    title: '找到国王的权杖！',
    nodes: {
      palace: place('palace'),
      king: person('king', { pose: 'shrug', face: 'worried' }, -207, -165, 310, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      crownNode2: pic('crown', 75, 50, 110, { hidden: true }),
      '#pedestal': drawing(
        [
          { box: [-48, -14, 96, 18], round: 6, fill: '#dcc3a6' },
          { box: [-32, -200, 64, 186], fill: '#f4e6d2' },
          { box: [-52, -216, 104, 20], round: 6, fill: '#dcc3a6' },
        ],
        75,
        -92,
        [0, 0],
      ),
      handleNode2: box(75, -160, 36, 230, { ...stick, hidden: true }),
      ballNode: pic('crystal-ball', 75, -30, 130),
      truncheonNode: pic('crowned-sceptre', 75, -112, 360, { hidden: true }),
      handleNode1: box(265, -245, 36, 230, stick),
      '#shelf': shelf(245, 52, 150),
      crownNode1: pic('crown', 245, 95, 110),
      boxNode: pic('box-closed', -20, -375, 120),
      umbrellaBtn: pic('closed-umbrella', 115, -380, 120, { button: ['onBtn', '1'] }),
      says: bubble('谁把它拆散了？', -190, 125, { size: 28 }),
      rightNode: rightMark(185, -150),
    },
    hint: '权杖没丢，只是散成了三块。',
    answer: '把右边的金棍子和皇冠都拖到水晶球上，拼起来就是权杖。',
    caption: '国王：下次买不用组装的。',
    solve(f, n) {
      if (n.handleNode1.active) f.drag(n.handleNode1, n.ballNode)
      if (n.crownNode1.active) f.drag(n.crownNode1, n.ballNode)
    },
    fail: (f, n) => f.tap(n.umbrellaBtn),
  },
  (l, n) => {
    const { ballNode: crystalBall, handleNode2: handle2, crownNode2: crown, truncheonNode: crownedSceptre } = n
    const parts = [
      [n.handleNode1, handle2],
      [n.crownNode1, crown],
    ] as const
    for (const [loose, fixed] of parts) {
      const join = () => {
        l.clickMusic()
        l.swap(loose, fixed)
        if (!handle2.active || !crown.active) return
        l.isEnd = true
        for (const node of [crystalBall, handle2, crown]) node.active = false
        crownedSceptre.active = true
        l.sound('lineUp')
        crownedSceptre.run(l.pulse(1.2, { times: 2 }))
        n.king.frame(1)
        wordsOf(n.says).text = '合体！'
        l.after(0.8, () => l.playRightAction())
      }
      // The parts can be joined in any order.
      const others = [crystalBall, ...parts.map(([other]) => other).filter(other => other !== loose)]
      l.setTouch(
        loose,
        // This part joins any other part that lies loose, or snaps into the hidden place where it belongs.
        [...others.map(on => ({ on, when: () => on.active, run: join })), { on: fixed, run: join }],
      )
    }
    l.setTouch([n.boxNode, crystalBall])
    // What is joined to the ball goes along with it.
    l.each(() => {
      handle2.at(crystalBall.x, crystalBall.y - 130)
      crown.at(crystalBall.x, crystalBall.y + 80)
    })
    minds(l, n.king, '屋里又没下雨！')
  },
)
