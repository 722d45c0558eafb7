import type { Node } from '../kit/index.ts'
import {
  area,
  bubble,
  fadeTo,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  pushButton,
  rightMark,
  SceneState,
  swipe,
  wait,
  wordsOf,
} from '../kit/index.ts'

const lanes = [0, -215, 215]

export default level(
  1103,
  SceneState,
  {
    title: '有敌机来袭怎么办！',
    nodes: {
      sky: place('sky'),
      touchNode: area(0, -55, 702, 790),
      enemyNode: lanes.map((x, i) => pic('flying-saucer', x, i ? 130 : 60, 140, { button: ['onBtn', '1'] })),
      planeNode: lanes.map((x, i) => pic('rocket-upright', x, i ? -620 : -190, 170, { offstage: i > 0 })),
      bullets: Array.from({ length: 12 }, () => pic('paper-ball', 0, 0, 44, { hidden: true, z: 2 })),
      bombNode: lanes.map(() => pic('burst', 0, 0, 150, { hidden: true, z: 3 })),
      boy: person('pilot', { pose: 'call', face: 'worried' }, -245, -335, 220, { frames: [{ pose: 'salute', face: 'happy' }] }),
      says: bubble('三个打一个？', -190, -150, { size: 26 }),
      attackBtn: pushButton('攻击', 180, -385, 200, { button: ['onAttackBtn'] }),
      rightNode: rightMark(-20, -330),
    },
    hint: '一个人打不过，往上招招手，叫帮手。',
    answer: '在天上往上划一下，叫来两架飞机，三对三。',
    caption: '外星人：说好不带纸团的！',
    solve: (f, n) =>
      f.draw(n.touchNode, [
        [100, -60],
        [100, 60],
      ]),
    fail: (f, n) => f.tap(n.enemyNode[0]!),
  },
  (l, n) => {
    const { enemyNode: enemies, planeNode: planes, bullets, bombNode: bombs } = n
    let next = 0
    let isPlaying = false
    const throws = (from: Node, to: Node) => {
      const bullet = bullets[next++ % bullets.length]!
      bullet.stop()
      bullet.active = true
      bullet.pos = from.pos
      bullet.run(moveTo(to.x, to.y, 0.3))
      l.after(0.32, () => {
        bullet.active = false
      })
    }
    const volley = (from: readonly Node[], to: readonly Node[]) => {
      for (const [i, one] of from.entries()) throws(one, to[i]!)
    }
    const hit = (node: Node, i: number) => {
      const bomb = bombs[i]!
      bomb.pos = node.pos
      bomb.active = true
      l.sound('pop')
      node.run(fadeTo(0, 0.2))
      l.after(0.4, () => {
        bomb.active = false
      })
    }
    swipe(l, n.touchNode, 2, way => {
      if (way !== 'up' || isPlaying) return
      l.state = 1
      l.clickMusic()
      l.sound('rocket')
      for (const plane of planes.slice(1)) plane.run(moveBy(0, 430, 0.5))
      for (let k = 0; k < 4; k++) l.after(0.6 + k * 0.25, () => volley(planes, enemies))
      l.after(1.6, () => enemies.forEach(hit))
      l.after(2.1, () => {
        n.boy.frame(1)
        wordsOf(n.says).text = '人多力量大！'
        l.playRightAction()
      })
    })
    return {
      onAttackBtn() {
        if (l.closed || isPlaying) return
        const [plane, enemy] = [planes[0]!, enemies[0]!]
        isPlaying = true
        l.clickMusic()
        for (let k = 0; k < 3; k++) l.after(k * 0.2, () => throws(plane, enemy))
        l.after(0.8, () => hit(enemy, 0))
        for (let k = 0; k < 3; k++) l.after(1 + k * 0.2, () => volley(enemies.slice(1), [plane, plane]))
        l.after(1.8, () => hit(plane, 1))
        l.after(2.3, () => {
          for (const one of [plane, enemy]) one.run(wait(0.1), fadeTo(255, 0.1))
          isPlaying = false
        })
      },
    }
  },
)
