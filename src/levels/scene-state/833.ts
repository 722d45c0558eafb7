import {
  answerButtons,
  flash,
  flyOff,
  level,
  minds,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  swipe,
  turnBy,
  wantsTap,
} from '../kit/index.ts'

export default level(
  833,
  SceneState,
  {
    title: '英雄的绝招是什么？',
    nodes: {
      ground: place('battlefield'),
      championNode1: person('champion', { pose: 'think' }, -215, -60, 290, {
        frames: [
          { pose: 'cheer', hold: 'boomerang' },
          { pose: 'throw', hold: 'nothing' },
        ],
      }),
      championNode2: person('champion', { pose: 'push', face: 'shout' }, -215, -60, 290, { hidden: true }),
      monsterNode: pic('monster-green', 235, -80, 250, {
        scaleX: -1,
        button: ['onBtn', '1'],
        frames: [picture('monster-green-beaten', 250)],
      }),
      dartsNode: pic('boomerang', -50, -90, 120),
      lightNode1: pic('hit-flash', 225, -80, 250, { hidden: true }),
      lightNode2: pic('energy-beam', 0, -70, 380, { hidden: true }),
      ...answerButtons(['讲道理', '背课文', '睡大觉'], '发光波'),
      rightNode: rightMark(0, 60),
    },
    hint: '真正的绝招，没写在按钮上。',
    answer: '按住英雄身边的回旋镖，向右一甩。',
    caption: '怪兽走了，镖还知道回家。',
    solve: (f, n) => f.swipe(n.dartsNode, 60, 0),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    const { championNode1: hero, monsterNode: monster, dartsNode: dart, lightNode1: hit, lightNode2: beam } = n
    minds(l, monster, '这也叫绝招？')
    /** If the dart is touched but not thrown, it only spins. */
    const spin = () => {
      l.sound('swish')
      dart.run(turnBy(360, 0.4))
    }
    l.tap(dart, spin)
    wantsTap(l, dart, spin)
    swipe(l, dart, 2, direction => {
      if (direction !== 'right') return
      l.isEnd = true
      l.sound('swish')
      hero.frame(2)
      dart.run(par(moveBy(300, 0, 0.5), turnBy(570, 0.5)))
      l.at({
        0.5() {
          l.clickMusic()
          dart.active = false
          strike()
        },
        1.2() {
          dart.active = true
          dart.at(420, 60)
          dart.run(par(moveTo(hero.x + 60, 40, 0.4), turnBy(-570, 0.4)))
        },
        1.6() {
          dart.active = false
          hero.frame(1)
        },
      })
    })
    l.tap(
      n.videoBtnNode,
      l.video(n.videoBtnNode, () => {
        l.isEnd = true
        l.swap(hero, n.championNode2)
        l.sound('beam')
        flash(beam)
        strike()
      }),
    )

    function strike() {
      l.sound('box')
      flash(hit)
      monster.frame(1)
      l.after(0.5, () => monster.run(flyOff()))
      l.after(1.2, () => l.playRightAction())
    }
  },
)
