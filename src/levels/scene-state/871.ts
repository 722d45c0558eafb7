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

interface Escape {
  distance: number
  /** Seconds until the child is out of the picture. */
  seconds: number
}
const escapes: Record<'left' | 'right', Escape> = {
  left: { distance: -300, seconds: 0.6 },
  right: { distance: 700, seconds: 1 },
}

const looks = { calm: 0, running: 1, fighting: 2, cheering: 3 } as const
const CHILD_SCALE = 0.8

function hurl(node: Node, offset: number) {
  node.run(par(moveBy(offset, 0, 0.6), turnBy(Math.sign(offset) * 720, 0.6)))
}

/** A number rises and fades, and is then ready to rise again. */
function rise(label: Node) {
  const { x, y } = label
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
        scale: CHILD_SCALE,
        frames: [
          { pose: 'run', face: 'shock' },
          { pose: 'fight', face: 'angry' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      gunNode: pic('ray-gun', -200, -385, 115),
      axeNode: pic('axe', 0, -385, 115, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
      shieldNode: pic('shield', 200, -385, 115),
      textNode1: text('HP-1', 220, 90, 46, { hidden: true, colour: '#e2452f' }),
      textNode2: text('HP-999', -170, 95, 46, { hidden: true, colour: '#e2452f' }),
      fear: bubble('打不过呀！', -170, 20, { size: 32, wrong: '早说了嘛！' }),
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
    l.setTouch([n.gunNode, n.shieldNode])
    l.setTouch(n.axeNode, [], { after: l.video(n.axeNode, throwAxe) })
    swipe(l, child, 2, direction => {
      if (direction === 'left' || direction === 'right') flee(escapes[direction])
    })
    // The child runs away only at a stroke to the left or right: at any other touch it has to fight.
    child.on('end', touch => {
      if (!l.ignoresTouches && child.isUnder(touch)) fight()
    })

    function throwAxe() {
      const { axeNode: axe } = n
      l.isEnd = true
      axe.run(
        par(moveTo(monster.x, monster.y, 0.3), turnBy(720, 0.3)),
        call(() => {
          axe.active = false
          hurl(monster, 500)
          n.fear.active = false
          look('cheering')
        }),
      )
      l.after(0.9, () => l.playRightAction())
    }

    /** The child runs out of the picture and comes back together with the hero. */
    function flee({ distance, seconds }: Escape) {
      const side = Math.sign(distance)
      l.isPlaying = true
      n.fear.active = false
      shout.active = true
      shout.run(fadeTo(0, 0.8))
      l.at({
        0.3() {
          look('running')
          child.scaleX *= side
        },
        0.8() {
          runAndReturn(distance, seconds)
          fetchHero(side, seconds)
        },
      })
    }
    function runAndReturn(distance: number, seconds: number) {
      const { x, y } = l.home(child)
      l.sound('run')
      child.run(
        moveBy(distance, 0, seconds),
        call(() => {
          child.scaleX *= -1
        }),
        moveTo(x, y, seconds),
        call(() => look('calm')),
      )
    }
    function fetchHero(side: number, seconds: number) {
      const { x, y } = l.home(hero)
      hero.active = true
      hero.x = x + side * 560
      hero.run(wait(seconds), moveTo(x, y, seconds), call(rescue))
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
          look('cheering')
          hero.run(l.hop(2, { silent: true }))
          child.run(l.hop(2))
        },
        1.9: () => l.playRightAction(),
      })
    }

    /** The child hardly hurts the monster, which knocks it down. */
    function fight() {
      const home = l.home(child)
      l.clickMusic()
      l.isPlaying = true
      look('fighting')
      l.at({
        0.1: shoot,
        0.2: () => rise(n.textNode1),
        0.4() {
          wave.active = false
          look('calm')
          monster.run(l.pulse(1.2))
        },
        0.8: strikeBack,
        0.9: () => rise(n.textNode2),
        1.4: () => l.playWrongAction(l.root, home),
        2() {
          child.pos = home
          child.angle = 0
          look('calm')
          l.isPlaying = false
        },
      })
    }
    function strikeBack() {
      const [from, to] = [l.home(monster), l.home(child)]
      monster.run(
        moveTo(to.x, to.y, 0.1),
        call(() => {
          l.sound('box')
          hurl(child, -500)
        }),
        wait(0.1),
        moveTo(from.x, from.y, 0.1),
      )
    }

    function shoot() {
      l.sound('bullet')
      wave.active = true
      wave.opacity = 255
      wave.run(fadeTo(0, 0.3))
    }
    function look(name: keyof typeof looks) {
      child.frame(looks[name])
      child.scale = CHILD_SCALE
    }
  },
)
