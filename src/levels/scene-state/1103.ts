import {
  anywhere,
  bubble,
  call,
  fadeTo,
  level,
  moveTo,
  type Node,
  person,
  pic,
  place,
  points,
  pushButton,
  rightMark,
  SceneState,
  swipe,
  wait,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

const lanes = [0, -215, 215]
/** x of the three planes side by side, clear of the pilot's speech bubble. */
const formation = [82, -40, 204]

export default level(
  1103,
  SceneState,
  {
    title: '有敌机来袭怎么办？',
    nodes: {
      sky: place('sky'),
      touchNode: anywhere(),
      enemyNode: lanes.map((x, i) => pic('flying-saucer', x, i ? 130 : 60, 140, { button: ['onBtn', '1'] })),
      planeNode: [
        pic('rocket-upright', 0, -190, 170),
        pic('rocket-upright', -95, -478, 170, { offstage: true }),
        pic('rocket-upright', 45, -478, 170, { offstage: true }),
      ],
      bullets: Array.from({ length: 24 }, () => pic('paper-ball', 0, 0, 44, { hidden: true, z: 2 })),
      bombNode: lanes.map(() => pic('burst', 0, 0, 150, { hidden: true, z: 3 })),
      boy: person('pilot', { pose: 'call', face: 'worried' }, -245, -323, 220, { frames: [{ pose: 'salute', face: 'happy' }] }),
      says: bubble('三个打一个？', -212, -150, { size: 26, wrong: '它又不怕戳！' }),
      helpers: bubble('拉我们上去！', -25, -330, { by: '', tail: 0, size: 28 }),
      attackBtn: pushButton('攻击', 225, -385, 190, { button: ['onAttackBtn'] }),
      rightNode: rightMark(-20, -330),
    },
    hint: '一个人打不过，往上招招手，叫帮手。',
    answer: '在天上往上划一下，叫来两架飞机，三对三。',
    caption: '外星人：说好不带纸团的！',
    solve: (f, n) => f.draw(n.touchNode, points('100,-60 100,60')),
    fail: (f, n) => f.tap(n.enemyNode[0]!),
  },
  (l, n) => {
    const { enemyNode: enemies, planeNode: planes, bullets, bombNode: bombs } = n
    let next = 0
    let isFighting = false
    // The stroke upwards that calls for help may begin anywhere, also on a plane or an enemy.
    for (const one of [n.touchNode, n.helpers, ...enemies, ...planes])
      swipe(l, one, 2, direction => direction === 'up' && callHelp())
    wantsPull(l, ...planes)
    function callHelp() {
      l.isEnd = true
      l.clickMusic()
      l.sound('rocket')
      n.helpers.active = false
      for (const [i, plane] of planes.entries()) plane.run(moveTo(formation[i]!, planes[0].y, 0.5))
      l.after(0.5, () => {
        // Shows the planes again that were hit in the duel before.
        for (const node of [...planes, ...enemies]) node.opacity = 255
        n.boy.frame(1)
        wordsOf(n.says).text = '人多力量大！'
        shoot(planes, enemies)
      })
      l.after(1.7, () => l.playRightAction())
    }
    return {
      onAttackBtn() {
        if (l.isEnd || isFighting) return
        const [plane, enemy] = [planes[0], enemies[0]!]
        isFighting = true
        l.clickMusic()
        shoot([plane], [enemy])
        const ifAlone = (action: () => void) => () => l.isEnd || action()
        l.after(
          1,
          ifAlone(() => shoot(enemies.slice(1), [plane], 1)),
        )
        l.after(
          2.2,
          ifAlone(() => {
            for (const node of [plane, enemy]) node.run(fadeTo(255, 0.1))
            isFighting = false
          }),
        )
      },
    }

    function throwBall(from: Node, to: Node) {
      const bullet = bullets[next++ % bullets.length]!
      bullet.stop()
      bullet.active = true
      bullet.pos = from.pos
      bullet.run(
        moveTo(to.x, to.y, 0.4),
        call(() => (bullet.active = false)),
      )
    }

    /** Ten salvos, then the planes that were hit go up in smoke. */
    function shoot(from: readonly Node[], to: readonly Node[], bomb = 0) {
      for (let salvo = 0; salvo < 10; salvo++) {
        l.after(salvo * 0.1, () => {
          l.sound('swish')
          for (const [i, one] of from.entries()) throwBall(one, to[i] ?? to[0]!)
        })
      }
      for (const [i, one] of to.entries()) {
        one.run(wait(0.3), l.pulse(1.2, { times: 2, seconds: 0.3 }))
        // Once help was called, the player's plane cannot be hit any more.
        l.after(0.9, () => {
          if (to === enemies || !l.isEnd) hit(one, bombs[bomb + i]!)
        })
      }
    }

    function hit(node: Node, bomb: Node) {
      bomb.pos = node.pos
      bomb.active = true
      l.sound('pop')
      node.run(fadeTo(0, 0.1))
      l.after(0.4, () => {
        bomb.active = false
      })
    }
  },
)
