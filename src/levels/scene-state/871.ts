import {
  bubble,
  call,
  fadeTo,
  level,
  moveBy,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  swipe,
  text,
  turnBy,
  wait,
} from '../kit/index.ts'

export default level(
  871,
  SceneState,
  {
    title: '怪兽来了，\n小朋友该怎么办？',
    nodes: {
      ground: place('meadow'),
      championNode: person('champion', { pose: 'fly', face: 'happy' }, -55, 80, 250, { hidden: true }),
      monsterNode: pic('monster-purple', 215, -90, 270, { button: ['onBtn', '1'] }),
      waveNode: pic('energy-beam', 70, -110, 170, { hidden: true }),
      childrenNode: person('xiaoming', { pose: 'stand', face: 'worried' }, -170, -190, 330, {
        scale: 0.8,
        frames: [
          { pose: 'run', face: 'shock' },
          { pose: 'fight', face: 'angry' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      gunNode: pic('ray-gun', -200, -385, 115),
      axeNode: pic('axe', 0, -385, 115, {}, { videoIcon: pic('video-mark', 40, 40, 46) }),
      shieldNode: pic('shield', 200, -385, 115),
      textNode1: text('HP-1', 220, 90, 46, { hidden: true, colour: '#e2452f' }),
      textNode2: text('HP-999', -170, 0, 46, { hidden: true, colour: '#e2452f' }),
      fear: bubble('打不过呀！', -170, 20, { size: 32 }),
      wordNode: bubble('跑！', -170, 20, { hidden: true }),
      rightNode: rightMark(220, -190),
    },
    hint: '打不过，还可以……',
    answer: '按住小朋友向左或向右一划，让他快跑，英雄就来了。',
    caption: '跑得快，也是一种本事。',
    solve: (f, n) => f.swipe(n.childrenNode, 60, 0),
    fail: (f, n) => f.swipe(n.childrenNode, 0, 60),
  },
  (l, n) => {
    const { championNode: hero, monsterNode: monster, waveNode: wave, childrenNode: child, wordNode: shout } = n
    const size = { calm: 0.8, busy: 1 }
    l.setTouch([n.gunNode, n.shieldNode])
    l.setTouch(n.axeNode, [], {
      after: l.video(n.axeNode, () => {
        l.isEnd = true
        const { x, y } = monster
        n.axeNode.run(
          par(moveTo(x, y, 0.3), turnBy(720, 0.3)),
          call(() => {
            n.axeNode.active = false
            hurl(monster, 500)
          }),
        )
        l.after(0.9, () => l.playRightAction())
      }),
    })

    swipe(l, child, 2, direction => {
      if (direction === 'left' || direction === 'right') run(direction)
    })
    // The child runs away only at a stroke to the left or right: at any other touch it has to fight.
    child.on('end', touch => {
      if (!l.ignoresTouches && child.isUnder(touch)) fight()
    })

    /** The child runs out of the picture and comes back together with the hero. */
    function run(direction: 'left' | 'right') {
      const isLeft = direction === 'left'
      const distance = isLeft ? -300 : 700
      const seconds = isLeft ? 0.6 : 1
      l.isPlaying = true
      n.fear.active = false
      shout.active = true
      shout.run(fadeTo(0, 0.8))
      l.at({
        0.3() {
          look(1, size.busy)
          child.scaleX = isLeft ? -size.busy : size.busy
        },
        0.8() {
          const home = l.home(child)
          l.sound('run')
          child.run(
            moveBy(distance, 0, seconds),
            call(() => {
              child.scaleX *= -1
            }),
            moveTo(home.x, home.y, seconds),
            call(() => look(0, size.calm)),
          )
          hero.active = true
          hero.x = l.home(hero).x + Math.sign(distance) * 560
          hero.run(wait(seconds), moveTo(l.home(hero).x, hero.y, seconds), call(rescue))
        },
      })
    }
    function rescue() {
      l.isEnd = true
      wave.at(125, 25)
      wave.angle = 30
      l.at({
        0.1: shoot,
        0.4: () => monster.run(l.pulse(1.2)),
        0.8: shoot,
        1.1: () => hurl(monster, 500),
        1.5() {
          look(3, size.calm)
          hero.run(l.hop(2, { silent: true }))
          child.run(l.hop(2))
        },
        1.9: () => l.playRightAction(),
      })
    }
    function fight() {
      const home = { child: l.home(child), monster: l.home(monster) }
      l.clickMusic()
      l.isPlaying = true
      look(2, size.busy)
      l.at({
        0.1: shoot,
        0.2: () => rise(n.textNode1),
        0.4() {
          wave.active = false
          look(0, size.calm)
          monster.run(l.pulse(1.2))
        },
        0.8() {
          monster.run(
            moveTo(home.child.x, home.child.y, 0.1),
            call(() => {
              l.sound('box')
              hurl(child, -500)
            }),
            wait(0.1),
            moveTo(home.monster.x, home.monster.y, 0.1),
          )
        },
        0.9: () => rise(n.textNode2),
        1.4: () => l.playWrongAction(l.root, home.child),
        2() {
          child.pos = home.child
          child.angle = 0
          look(0, size.calm)
          l.isPlaying = false
        },
      })
    }

    function look(frame: number, scale: number) {
      child.frame(frame)
      child.scale = scale
    }
    function hurl(node: Node, offset: number) {
      node.run(par(moveBy(offset, 0, 0.6), turnBy(Math.sign(offset) * 720, 0.6)))
    }
    function shoot() {
      l.sound('bullet')
      wave.active = true
      wave.opacity = 255
      wave.run(fadeTo(0, 0.3))
    }
    function rise(label: Node) {
      const { x, y } = l.home(label)
      label.active = true
      label.run(
        moveBy(0, 20, 0.2),
        par(moveBy(0, 10, 0.1), fadeTo(0, 0.1)),
        call(() => {
          label.at(x, y)
          label.opacity = 255
          label.active = false
        }),
      )
    }
  },
)
