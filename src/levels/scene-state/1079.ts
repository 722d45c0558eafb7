import {
  bubble,
  fadeOut,
  jumpTo,
  leadsTo,
  level,
  liesOn,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  thingsUnder,
  v,
  wiggle,
} from '../kit/index.ts'

const boxes = [-215, 0, 215].map(x => [x, -385] as const)

export default level(
  1079,
  SceneState,
  {
    title: '有人来抢仙丹，\n帮帮月亮姐姐！',
    nodes: {
      sky: place('night'),
      moonNode: pic('full-moon-face', 214, 115, 165, { button: ['onBtn', '1'] }),
      man: person('thief', { pose: 'hug', face: 'evil' }, 130, -170, 270, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      wordNode: bubble('把仙丹交出来！', 5, 25, { tail: 1, wrong: '求月亮没用！' }),
      boxNode: boxes.map(([x, y]) => pic('ring-box-closed', x, y, 110, { hidden: true })),
      pillNode: boxes.map(([x, y]) => pic('elixir', x, y + 15, 84, { hidden: true })),
      goldPillNode: pic('elixir-gold', 0, -365, 130, { hidden: true }),
      girlNode1: person('moongoddess', { face: 'worried' }, -190, -170, 280),
      girlNode2: person('moongoddess', { pose: 'fly', face: 'laugh' }, -190, -170, 250, { hidden: true }),
      corner: pic('elixir', -128, -205, 46),
      rightNode: rightMark(-190, -120),
    },
    hint: '她的袖子里藏了好几盒。三颗小的，不如一颗大的。',
    answer: '点她三下，拿出三颗仙丹；把它们叠到一起变成金丹，再拖给她吃。',
    caption: '仙丹不能乱吃，会飞走的。',
    solve(f, n) {
      while (!n.boxNode[2]!.active) {
        f.tap(n.girlNode1)
        f.wait(0.4)
      }
      for (const pill of n.pillNode) {
        const other = n.pillNode.find(node => node !== pill && node.active)
        if (pill.active && other) f.drag(pill, other)
      }
      f.wait(0.4)
      f.drag(n.goldPillNode, n.girlNode1)
    },
    fail: (f, n) => f.tap(n.moonNode),
  },
  (l, n) => {
    const {
      girlNode1: girl,
      girlNode2: flying,
      moonNode: moon,
      goldPillNode: gold,
      boxNode: boxes,
      pillNode: pills,
      man: thief,
    } = n
    l.staysCalm(flying)
    leadsTo(l, thief, n.wordNode)
    let opened = 0
    let merges = 0

    // Any touch on the moon goddess opens her next pocket, also a stroke to her mouth.
    girl.on('up', () => {
      if (l.ignoresTouches || opened > boxes.length) return
      l.clickMusic()
      const box = boxes[opened]
      const pill = pills[opened]
      opened++
      if (!box || !pill) return
      const { x, y } = l.home(box)
      n.corner.active = opened < boxes.length
      box.active = true
      box.pos = girl.pos
      box.run(moveTo(x, y, 0.3))
      l.after(0.3, () => {
        pill.active = true
      })
    })

    for (const pill of pills) {
      l.drag(pill, {
        top: true,
        drop() {
          const [partner] = thingsUnder(pill, pills)
          if (partner) return merge(pill, partner)
          // A single pill does not help the goddess: the others wiggle, since they have to be merged.
          if (liesOn(pill, girl)) for (const other of [...pills, n.corner]) if (other !== pill) wiggle(other)
          l.goHome(pill)
        },
      })
    }
    function merge(pill: Node, partner: Node) {
      pill.active = false
      if (++merges > 1) return shine(partner)
      l.clickMusic()
      partner.scale = 1.2
    }
    function shine(pill: Node) {
      l.sound('scale')
      pill.active = false
      gold.pos = l.home(pill)
      l.setHome(gold)
      gold.active = true
      gold.run(l.pulse(1.2))
    }

    l.setTouch(gold, [
      {
        on: girl,
        run() {
          l.isEnd = true
          l.sound('gulp')
          gold.active = false
          l.swap(girl, flying)
          thief.frame(1)
          n.wordNode.active = false
          flying.run(l.pulse(1.2, { times: 2 }))
          l.after(0.8, () => {
            l.sound('flyin')
            flying.run(par(jumpTo(moon.x, moon.y - 20, 0.5, { height: 120 }), scaleTo(0.2, 0.5)), fadeOut(0.2))
          })
          l.after(1.4, () => {
            moon.run(l.pulse(1.15, { times: 2, seconds: 0.3 }))
            l.say(n.wordNode, undefined, '等等，带上我呀！')
          })
          l.after(2, () => l.playRightAction())
        },
      },
    ])
    // Beside the moon's face.
    return { onBtn: () => l.ignoresTouches || l.playWrongAction(moon, v(-100, 0)) }
  },
)
