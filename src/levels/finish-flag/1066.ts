import {
  type Art,
  area,
  box,
  busyFingers,
  debounced,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  level,
  liesOn,
  minds,
  moveBy,
  type Node,
  par,
  person,
  pic,
  picture,
  place,
  quips,
  quipsAtTouch,
  text,
  v,
  withTwoFingers,
} from '../kit/index.ts'

const KEPT = 29
const sign = (badge: Art, x: number, y: number) =>
  box(x, y, 60, 60, { fill: '#fffdf5', round: 30, children: { '#sign': pic(badge, 0, 0, 44) } })
const chest = (x: number, y: number, badge: Art, inside: Art) =>
  pic('chest-closed', x, y, 190, {
    frames: [picture('chest-empty', 190)],
    children: {
      '#content': pic(inside, 0, KEPT, 84, { opacity: 0 }),
      '#badge': sign(badge, 0, -30),
    },
  })
const key = (x: number, badge: Art) => pic('old-key', x, -390, 105, { children: { '#badge': sign(badge, 34, -22) } })
const leaf = (x: number, guest: Art) =>
  box(x, 0, 96, 186, {
    fill: '#d99a5b',
    line: '#8f5a2c',
    round: 8,
    children: {
      '#knob': box(x < 0 ? 32 : -32, 0, 12, 26, { fill: '#ffe07a', round: 6 }),
      '#marker': pic(guest, 0, 50, 60, { hidden: true }),
    },
  })

export default level(
  1066,
  FinishFlag,
  {
    title: '楼上有个宝箱，\n怎么才能打开它？',
    nodes: {
      house: place('plain-orange'),
      '#floor': box(0, -118, 702, 26, { fill: '#c98a4b' }),
      '#ground': box(0, -642, 702, 616, { fill: '#e3b47e' }),
      '#ladder': pic('ladder', 0, -228, 220),
      box: area(-190, -12, 190, 190, {
        hidden: true,
        children: {
          '#fourth': pic('chest-empty', 0, -15, 160, { children: { '#nothing': text('空的', 0, -38, 34) } }),
          lid: box(0, 28, 160, 64, { fill: '#c98a4b', line: '#8f5a2c', round: 14 }),
          lidBtn: area(0, -15, 160, 150),
        },
      }),
      boy: person('doudou', { pose: 'think' }, -5, 0, 210, { frames: [{ pose: 'cheer', face: 'stars' }] }),
      cupboard: area(-225, -12, 200, 190, { children: { leaves: [leaf(-49, 'spider'), leaf(49, 'mouse-face')] } }),
      chests: [
        chest(-215, -262, 'strawberry', 'socks'),
        chest(215, -262, 'snowflake', 'banana'),
        chest(220, -28, 'four-leaf-clover', 'gem-stone'),
      ],
      keys: [key(-230, 'strawberry'), key(0, 'four-leaf-clover'), key(230, 'snowflake')],
    },
    hint: '题目里说的宝箱，在哪一层？',
    answer: '把带四叶草的钥匙拖到楼上的宝箱上。',
    caption: '楼下的袜子，已经陈年了。',
    solve: (f, n) => f.drag(n.keys[1], n.chests[2]),
    fail: (f, n) => f.drag(n.keys[0], n.chests[0]),
  },
  (l, n) => {
    const { chests, keys, cupboard, leaves } = n
    let isPulledApart = false
    minds(l, n.boy, '我的宝贝呢？')
    l.init = () => {
      for (const node of chests) {
        node.frame(0)
        node.children[0]!.set({ y: KEPT, opacity: 0 })
      }
    }
    for (const chest of chests) quipsAtTouch(l, chest, n.boy, '敲了，没人应！')
    const chestOf = [chests[0], chests[2], chests[1]]
    keys.forEach((key, i) => {
      const chest = chestOf[i]!
      for (const other of chests) if (other !== chest) quips(l, key, n.boy, '钥匙不认识它！', { onto: other })
      l.drag(key, {
        drop({ tapped }) {
          l.clickMusic()
          if (tapped) return l.wrongOn(key)
          const hits = chests.filter(node => liesOn(key, node))
          if (hits.includes(chest)) return unlock(chest, key)
          if (hits.length > 0) l.wrongOn(key)
          l.after(hits.length > 0 ? 0.5 : 0, () => l.goHome(key, 0.2))
        },
      })
    })
    const [, right] = keys
    l.tapFree(right)
    l.bothWays(right, chests[2], () => unlock(chests[2], right))
    // Tapping a chest is a guess that costs a heart, even for the right one.
    l.tapCounts(chests[2])
    function unlock(chest: Node, key: Node) {
      l.sound('unlock')
      l.isPlaying = true
      if (key === right) key.active = false
      else l.goHome(key, 0.2)
      chest.frame(1)
      chest.children[0]!.run(par(moveBy(0, 20, 0.3), fadeIn(0.3)))
      l.after(0.5, () => {
        l.isPlaying = false
        if (chest === chests[2]) l.solve()
        else l.wrongOn(chest)
      })
    }
    l.drag([...chests], {
      moves: false,
      drop: ({ tapped, touch }) => tapped && l.playWrongAction(l.root, l.root.fromWorld(touch), l.init),
    })

    const peeps = leaves.map(leaf => {
      const marker = leaf.children[1]!
      return debounced(l, () => {
        marker.active = !marker.active
      })
    })
    const pullApart = () => {
      isPulledApart = true
    }
    withTwoFingers(l, cupboard, pullApart, { aside: true })
    cupboard.on('up', touch => {
      if (l.ignoresTouches || busyFingers(touch).length > 1 || !cupboard.activeInTree) return
      l.clickMusic()
      const { x } = cupboard.fromWorld({ x: touch.startX, y: touch.startY })
      if (isPulledApart) takeAway()
      else peeps[x < 0 ? 0 : 1]!()
    })
    function takeAway() {
      leaves.forEach((node, i) => {
        node.run(par(moveBy(i ? 90 : -90, 0, 0.4), fadeOut(0.4)))
      })
      l.pop(n.box, 0.3, 0.2)
      l.after(0.7, () => {
        cupboard.active = false
      })
    }
    const openLid = debounced(l, () => {
      n.lid.active = !n.lid.active
    })
    l.tap(n.lidBtn, () => {
      l.clickMusic()
      openLid()
    })

    l.onRight = () => {
      l.sound('sparkle')
      right.active = false
      n.boy.frame(1)
      chests[2].children[0]!.run(forever(l.pulse(1.15)))
      l.playRightAction(l.root, v(170, 135))
    }
  },
)
