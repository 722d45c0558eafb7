import { type Body, physics } from '../../engine/physics/index.ts'
import {
  anywhere,
  area,
  bubble,
  group,
  level,
  moveBy,
  type Node,
  person,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  sayAside,
  text,
  wordsOf,
} from '../kit/index.ts'

const BASIN = 2
const WANTED = 5

export default level(
  1281,
  SceneState,
  {
    title: '帮助小明把水球\n丢到水盆里！',
    nodes: {
      dunes: place('desert'),
      mother: person('mother', { pose: 'point', hold: 'umbrella' }, -228, -262, 250, {
        frames: [
          { pose: 'cheer', face: 'laugh', hold: 'nothing' },
          { pose: 'point', face: 'shock', hold: 'umbrella' },
        ],
      }),
      ground: area(0, -415, 1000, 30),
      closestoolNode: pic('basin', 95, -330, 250, {
        frames: [picture('basin-full', 250)],
        children: {
          duck: pic('duck', 0, 75, 110, { hidden: true }),
          splash: pic('sweat-droplets', 0, 85, 120, { hidden: true }),
          amountLabel: text('0/5', 0, -14, 50),
        },
      }),
      drops: group(0, 0, { children: { shitPrefab: pic('water-balloon', 0, 0, 62, { hidden: true }) } }),
      dogNode: group(0, 60, {
        children: {
          '#boy': person('xiaoming', { pose: 'hold', hold: 'water-balloon' }, 0, 42, 180),
          '#cloud': pic('white-cloud', 0, -72, 190, { tint: '#d9e4ff' }),
        },
      }),
      words: bubble('打盆水来！', -215, -75),
      touchNode: anywhere(),
      rightNode: rightMark(262, -205),
    },
    hint: '小明停不下来，但你可以挑时候。',
    answer: '小明飘到水盆上方时点一下，水球就会掉进盆里，要投中五个。',
    caption: '妈妈让他打水，没说从天上打。',
    solve(f, n) {
      for (let i = 0; i < 60 && n.amountLabel.text !== '5/5'; i++) {
        if (Math.abs(n.dogNode.x - n.closestoolNode.x) < 50) f.tap(n.touchNode)
        f.wait(0.1)
      }
    },
    fail: 'none',
  },
  (l, n) => {
    const { dogNode: carrier, closestoolNode: basin, splash, shitPrefab: template } = n
    const world = physics(l.root)
    const speed = 500
    const turnsAt = 255
    let moveDir = 1
    let amount = 0
    let stopDrying = () => {}
    world.enabled = false
    l.after(0.2, () => {
      world.enabled = true
    })
    world.body(n.ground, { type: 'static' })
    // She and her umbrella.
    const figure = world.body(n.mother, { type: 'static', area: { box: [-75, -125, 198, 230] } })
    world.body(basin, { type: 'static', tag: BASIN, area: { box: [-105, -60, 210, 80] } })

    l.each(seconds => {
      carrier.x += seconds * speed * moveDir
      if (Math.abs(carrier.x) >= turnsAt) moveDir = -Math.sign(carrier.x)
    })
    n.touchNode.on('end', () => {
      if (l.isEnd) return
      l.clickMusic()
      const drop = template.copy()
      n.drops.add(drop)
      drop.at(carrier.x, carrier.y - 110)
      drop.active = true
      world.body(drop, { touched: other => burst(drop, other) })
    })

    function burst(drop: Node, other: Body) {
      if (!drop.active) return
      drop.active = false
      l.after(0, () => drop.remove())
      if (other.tag === BASIN) return addAmount()
      l.sound('balloonBurst')
      const spill = splash.copy()
      n.drops.add(spill)
      spill.set({ pos: drop.pos, active: true })
      l.after(0.4, () => spill.remove())
      if (other === figure && !l.isEnd) soak()
    }
    function soak() {
      n.mother.frame(2)
      sayAside(l, n.words, '我不是盆！', 1.8)
      stopDrying()
      stopDrying = l.after(1.8, () => l.isEnd || n.mother.frame(0))
    }
    function addAmount() {
      if (amount === WANTED) return
      amount++
      n.amountLabel.text = `${amount}/${WANTED}`
      l.sound('water')
      splash.active = true
      l.after(0.4, () => {
        splash.active = false
      })
      if (amount < WANTED) return
      basin.frame(1)
      n.duck.active = true
      n.duck.run(moveBy(0, 20, 0.2), moveBy(0, -20, 0.2))
      n.mother.frame(1)
      wordsOf(n.words).text = '水够啦！'
      l.playRightAction()
      l.after(0.6, () => l.sound('duck'))
    }
  },
)
