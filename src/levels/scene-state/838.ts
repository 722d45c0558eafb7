import {
  area,
  bubble,
  distanceFromHome,
  level,
  liesOn,
  moveTo,
  NUDGE,
  par,
  person,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  sayAside,
  scaleTo,
  text,
  trembles,
  wiggle,
} from '../kit/index.ts'

export default level(
  838,
  SceneState,
  {
    title: '把英雄的武器库装满！',
    nodes: {
      room: place('gym'),
      rackNode: pic('weapon-rack', 165, -85, 320),
      posNode: area(165, -110, 0, 0),
      championNode: person('champion', { pose: 'shrug', face: 'worried' }, -200, -110, 300, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      wordNode: bubble('都回家！', -190, 110, { hidden: true }),
      wish: bubble('要是有块磁铁……', -170, 110, { size: 30, wrong: '我可不是武器！' }),
      gunNode: pic('ray-gun', -270, -375, 110),
      stoneNode: pic('stone', -120, -375, 110, {
        frames: [picture('magnet', 110)],
        children: {
          ore: text('铁', 0, -4, 50, { colour: '#fffdf5', outline: '#5a557f' }),
          electricNode: pic('sparkles', 40, 40, 70, { hidden: true }),
        },
      }),
      swordNode: pic('sword', 270, -375, 120),
      lightNode1: pic('lightning', 92, -358, 175, { angle: 14, offstage: true }),
      shieldNode: pic('shield', 90, -380, 105),
      rightNode: rightMark(165, -310),
    },
    hint: '盾牌后面有道闪电。铁块碰上电，会变成什么？',
    answer: '移开盾牌，把铁块拖到闪电上变成磁铁，再把磁铁拖给英雄。',
    caption: '收拾屋子，原来可以用吸的。',
    solve(f, n) {
      f.drag(n.shieldNode, [0, -60])
      if (!n.electricNode.active) f.drag(n.stoneNode, n.lightNode1)
      f.drag(n.stoneNode, n.championNode)
    },
    fail: (f, n) => f.tap(n.championNode),
  },
  (l, n) => {
    const { championNode: hero, lightNode1: light, shieldNode: shield, stoneNode: stone, posNode: rack } = n
    const weapons = [n.gunNode, shield, light, n.swordNode]
    let step = 0
    for (const weapon of [light, n.gunNode, n.swordNode]) {
      l.setTouch(weapon, [], { after: () => liesOn(weapon, n.rackNode) && sayAside(l, n.wish, '一件一件太慢了！', 2.5) })
    }
    l.drag(shield, {
      drop() {
        l.clickMusic()
        if (!n.rackNode.contains(shield.toWorld())) l.comeDown(shield, -250)
        if (step !== 0 || distanceFromHome(l, shield) <= NUDGE) return
        step = 1
        trembles(l, stone, 2)
      },
    })
    l.setTouch(
      stone,
      [
        {
          on: light,
          // The lightning also counts as uncovered once it was dragged out from behind the shield.
          when: () => step === 1 || (step === 0 && !liesOn(shield, light)),
          run() {
            step = 2
            l.clickMusic()
            l.sound('electric')
            stone.frame(1)
            // A tap on him now means to give him the magnet.
            l.tapFree(hero)
            n.ore.active = false
            n.electricNode.active = true
            l.goHome(stone)
          },
        },
        ...[hero, n.rackNode].map(on => ({ on, when: () => step === 2, run: gather })),
      ],
      {
        after() {
          l.clickMusic()
          if (step === 0 && liesOn(stone, light)) wiggle(shield)
        },
      },
    )
    l.tapCounts(hero)

    function gather() {
      l.isEnd = true
      l.clickMusic()
      hero.frame(1)
      n.wish.active = false
      stone.run(moveTo(rack.x, rack.y, 0.1))
      l.at({
        0.1() {
          l.sound('electric')
          l.say(n.wordNode)
          for (const weapon of weapons) weapon.run(l.shake(9, { distance: 14, seconds: 0.1 }))
        },
        1.1() {
          l.sound('metal')
          weapons.forEach((weapon, i) => {
            weapon.run(par(moveTo(rack.x + (i % 2 ? 90 : -90), rack.y + (i < 2 ? 52 : -40), 0.2), scaleTo(0.7, 0.2)))
          })
        },
        1.5: () => l.playRightAction(),
      })
    }
  },
)
