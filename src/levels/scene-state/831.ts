import {
  area,
  box,
  bubble,
  drawing,
  flash,
  flyOff,
  group,
  level,
  minds,
  onAnyGesture,
  person,
  pic,
  picture,
  pinch,
  place,
  points,
  pushButton,
  rightMark,
  SceneState,
  v,
  wiggle,
} from '../kit/index.ts'

/** Heights of the two lanes, and where the monster ducks or jumps to when the hero strikes from each. */
const lanes = [-60, -180]
const dodges = [-228, -72]
const arm = { rest: 69, full: 270, from: 26 }

export default level(
  831,
  SceneState,
  {
    title: '一拳打飞怪兽！',
    nodes: {
      ring: place('arena'),
      monsterNode: pic('monster-green', 170, -150, 170, {
        scaleX: -1,
        button: ['onBtn', '1'],
        frames: [picture('monster-green-beaten', 170)],
      }),
      championNode: group(-235, lanes[0]!, {
        children: {
          '#hero': person('champion', { pose: 'hips', face: 'angry' }, 0, 0, 240, {
            frames: [{ face: 'laugh' }],
            // His cape hides the hand of the arm that strikes.
            children: {
              '#cape': drawing([{ outline: points('42,-45 62,-45 60,-68 38,-68 38,-64 42,-61'), fill: '#ff8a3d' }], 0, 0, [0, 0]),
            },
          }),
          armNode: box(arm.from, -30, arm.full, 30, { fill: '#1ba08a', round: 15, anchor: [0, 0.5] }),
          fistNode: pic('right-facing-fist-light', 95, -30, 84),
          fistTouchNode: area(95, -30, 360, 330),
        },
      }),
      bangNode: pic('hit-flash', 170, -150, 230, { hidden: true }),
      tease: bubble('嘿嘿，差一点！', 150, 60, { size: 30, hidden: true }),
      upBtn: pushButton('上', -245, -385, 150),
      downBtn: pushButton('下', -75, -385, 150),
      attackBtn: pushButton('出拳', 180, -385, 260, { face: '#f2625a', foot: '#cc4540' }),
      rightNode: rightMark(200, -60),
    },
    hint: '总是差一点点？要是拳头再大一点……',
    answer: '两根手指按住拳头向外撑开，把它变大，再点“出拳”。',
    caption: '怪兽可以打飞，同学只能击掌。',
    solve(f, n) {
      f.pinch(n.fistTouchNode, 40, 140)
      f.tap(n.attackBtn)
    },
    fail: (f, n) => f.tap(n.monsterNode),
  },
  (l, n) => {
    const { championNode: hero, monsterNode: monster, fistNode: fist, bangNode: bang } = n
    minds(l, monster, '挠痒痒呢？')
    let lane = 0
    let misses = 0
    let punch: 'rest' | 'out' | 'back' = 'rest'
    let reach = arm.rest
    let isGrown = false
    show()

    const choose = (button: typeof fist, to: number) =>
      button.on('end', () => {
        l.clickMusic()
        if (l.ignoresTouches) return
        lane = to
        hero.y = lanes[to]!
      })
    choose(n.upBtn, 0)
    choose(n.downBtn, 1)

    const grow = () => {
      if (isGrown || l.isPlaying) return
      isGrown = true
      l.sound('scale')
      fist.scale = 1.5
    }
    pinch(l, n.fistTouchNode, (_share, apart) => apart > 50 && grow(), { instead: grow, answer: () => wiggle(fist) })

    onAnyGesture(l, n.attackBtn, () => {
      l.after(0.1, () => l.clickMusic())
      monster.y = dodges[lane]!
      l.isPlaying = true
      punch = 'out'
      if (isGrown) l.isEnd = true
    })
    l.each(seconds => {
      if (punch === 'rest') return
      if (punch === 'out') stretch(seconds)
      else pullBack(seconds)
      show()
    })

    function show() {
      n.armNode.scaleX = reach / arm.full
      fist.x = arm.from + reach
    }
    function stretch(seconds: number) {
      reach += 700 * seconds
      if (reach < arm.full) return
      punch = 'back'
      if (fist.meets(monster)) return hit()
      misses++
      l.say(n.tease, 1.5, misses > 1 ? '哈，有风！' : undefined)
    }
    function pullBack(seconds: number) {
      reach -= 900 * seconds
      if (reach >= arm.rest + 1) return
      punch = 'rest'
      reach = arm.rest
      l.isPlaying = false
    }
    function hit() {
      punch = 'rest'
      l.isEnd = true
      l.sound('box')
      monster.frame(1)
      bang.at(monster.x - 40, (monster.y + hero.y + fist.y) / 2)
      flash(bang, 0.9)
      l.after(0.1, () => monster.run(flyOff()))
      l.after(0.6, () => hero.part('#hero').frame(1))
      l.after(1, () => l.playRightAction())
    }
    // Below the monster's face.
    return { onBtn: () => l.ignoresTouches || l.playWrongAction(monster, v(0, -55)) }
  },
)
