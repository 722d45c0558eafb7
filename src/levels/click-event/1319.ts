import { gameEvents } from '../../framework/events.ts'
import {
  anyOf,
  backInOut,
  ClickEvent,
  fadeIn,
  fadeOut,
  forever,
  group,
  level,
  liesOn,
  minds,
  moveBy,
  type Node,
  overCard,
  par,
  person,
  pic,
  place,
  scaleBy,
  scaleTo,
  text,
  turnBy,
  v,
  wiggle,
} from '../kit/index.ts'

const firework = (x: number, y: number, size: number, tint: string) => pic('firework', x, y, size, { tint, hidden: true })

export default level(
  1319,
  ClickEvent,
  {
    title: '放烟花！',
    nodes: {
      yard: place('winter'),
      matchBox: pic('matchbox', 255, -375, 170),
      firecracker: pic('firecracker', 25, -215, 230, { angle: -42 }),
      fire: pic('fire', 29, -85, 95, { hidden: true }),
      match1: pic('match', -200, -370, 150, { angle: 140, children: { fire1: pic('fire', 0, 78, 60, { hidden: true }) } }),
      match2: pic('match', 0, 0, 150, {
        hidden: true,
        area: [170, 210],
        children: { fire2: pic('fire', 0, 78, 60, { blocks: true }) },
      }),
      bg: place('night', { scale: 0 }),
      fireworksRoot: group(0, 0, {
        hidden: true,
        children: {
          '#all': [
            firework(-235, 150, 190, '#ffc93c'),
            firework(0, 175, 200, '#f58fa6'),
            firework(240, 140, 190, '#7fe0d0'),
            firework(-170, -80, 170, '#ff8a3d'),
            firework(70, -90, 180, '#b99af0'),
            firework(260, -60, 150, '#8fe07a'),
          ],
        },
      }),
      NewYear: text('新年快乐', -75, 35, 98, { colour: '#ffe38a', outline: '#cc4540', outlineWidth: 16, hidden: true }),
      girl: person('xiaohong', { pose: 'listen', face: 'closed', clothes: 'downJacket' }, -205, -185, 250, {
        frames: [{ pose: 'cheer' }],
      }),
      frame: overCard('#ffffff', { hidden: true }),
    },
    hint: '没有火，烟花就是一根红柱子。',
    answer: '把火柴拖到火柴盒上擦燃，再用它点着烟花。',
    caption: '烟花归天上，火柴归大人。',
    solve(f, n) {
      if (n.match1.active) {
        f.drag(n.match1, n.matchBox)
        f.wait(0.5)
      }
      f.drag(n.match2, n.firecracker)
    },
    fail: (f, n) => f.drag(n.matchBox, n.firecracker),
  },
  (l, n) => {
    const fireworks = n.fireworksRoot.children
    minds(l, n.girl, '响过了吗？')
    // Once the match burns, the box beneath it cannot be dragged: a finger that lands beside the match means the match.
    l.prop(n.matchBox, { gate: () => !n.match2.active })
    l.prop(n.match1, {
      onto: [n.matchBox, n.firecracker],
      grabSound: true,
      // A match that is dragged across the box catches fire while still held.
      move() {
        if (n.fire1.active || !liesOn(n.match1, n.matchBox)) return
        l.sound('match')
        n.match1.angle = 0
        n.fire1.active = true
        // Back where it lay, the girl would hide its flame.
        l.setHome(n.match1, v(-110, -365))
      },
      done(target) {
        if (target === n.matchBox) {
          l.clickMusic()
          strike()
        } else if (n.fire1.active) light(n.match1)
        else {
          // The right target, but the match does not burn yet.
          l.goHome(n.match1)
          wiggle(n.matchBox)
          // That invites a tap.
          l.tapFree(n.matchBox)
        }
      },
    })
    l.prop(n.match2, {
      onto: n.firecracker,
      grabSound: true,
      done: () => light(n.match2),
    })
    // Once a match burns, a tap on the firecracker means to light it.
    l.tap(n.firecracker, () => n.fire1.active || n.match2.active || l.wrongOn(n.firecracker))
    l.tapCounts(n.matchBox, n.firecracker)
    function light(match: Node) {
      l.isEnd = true
      l.clickMusic()
      l.sound('dianran')
      l.swap(match, n.fire)
      n.fire.run(l.pulse(1.15, { times: 3, seconds: 0.3 }))
      l.at({
        1() {
          for (const used of [n.matchBox, n.firecracker, n.fire]) used.active = false
          n.frame.active = true
          n.frame.run(fadeOut(0.8))
          n.girl.frame(1)
        },
        // With a scale below 0 the night would stand on its head.
        1.8: () => n.bg.run(scaleTo(1, 0.3, t => Math.max(0, backInOut(t)))),
        '2.0'() {
          l.sound('yanhua')
          n.NewYear.active = true
          n.NewYear.scale = 0
          n.NewYear.y += 200
          const fall = par(moveBy(0, -100, 0.2), turnBy(180, 0.2))
          n.NewYear.run(par(fall, scaleTo({ x: 0.5, y: 0.75 }, 0.2)), par(fall, scaleTo(1, 0.2)))
          n.fireworksRoot.active = true
          gameEvents.once('game_success2', l.root.every(0.3, launch), l)
        },
        4: () => l.playRightAction(l.root, v(0, -182)),
      })
    }
    l.root.attach({ onDestroy: () => gameEvents.offAll(l) })

    function launch() {
      const node = anyOf(fireworks)
      const { x, y } = l.home(node)
      node.stop()
      node.active = true
      node.opacity = node.scale = 0
      node.at(x, y - 100)
      node.run(par(scaleTo(1, 0.1), fadeIn(0.1), moveBy(0, 100, 0.1)), fadeOut(0.3))
    }

    function strike() {
      const { x, y } = n.matchBox
      l.flights.add(n.match1)
      l.sound('match')
      n.match1.at(x - 108, y + 33)
      n.match1.run(moveBy(100, 20, 0.2))
      l.after(0.2, () => {
        l.flights.delete(n.match1)
        n.match2.pos = n.match1.pos
        l.setHome(n.match2)
        l.swap(n.match1, n.match2)
        n.fire2.run(forever(scaleBy(1.15, 0.1), scaleBy(1 / 1.15, 0.1)))
      })
    }
  },
)
