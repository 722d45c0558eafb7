import {
  area,
  box,
  call,
  drawing,
  isTap,
  level,
  minds,
  moveBy,
  moveTo,
  type Node,
  onAnyGesture,
  onWord,
  par,
  person,
  pic,
  place,
  points,
  rightMark,
  SceneState,
  type Shape,
  text,
  trembles,
  turnBy,
} from '../kit/index.ts'

const rope = (from: readonly [number, number], to: readonly [number, number], width: number): Shape => ({
  line: [from, to],
  stroke: '#fffdf5',
  width,
})
/** The goal, seen a little from the side: its left post is farther away. */
const net: Shape[] = [
  { line: points('-52,-240 -52,62'), stroke: '#8f5a2c', width: 11 },
  { outline: points('-52,55 52,75 52,-75 -52,-55'), fill: '#1f6cc066' },
  ...[-34, -15, 6, 28].map(x => rope([x, 65], [x, -66], 4)),
  ...[0.25, 0.5, 0.75].map(fraction => rope([-52, 55 - 110 * fraction], [52, 75 - 150 * fraction], 4)),
  rope([-52, 55], [52, 75], 12),
  rope([-52, -55], [52, -75], 7),
  { line: points('52,-320 52,84'), stroke: '#8f5a2c', width: 15 },
]

export default level(
  1105,
  SceneState,
  {
    title: '帮助国家队员打出　　！',
    nodes: {
      beach: place('beach'),
      '#net': drawing(net, 0, 0, [0, 0]),
      manNode: person('player', { pose: 'hold', hold: 'volleyball', face: 'worried' }, -225, -140, 310, {
        frames: [
          { pose: 'raise', hold: 'nothing' },
          { pose: 'jump', face: 'angry', hold: 'nothing' },
          { pose: 'cheer', face: 'laugh', hold: 'nothing' },
        ],
      }),
      girlNode: person('rival', { pose: 'hips', face: 'smirk' }, 201, -140, 310, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'lift' }, { pose: 'fall', face: 'shock', floats: true }, { pose: 'sit', face: 'dizzy' }],
      }),
      posNode: [area(-160, 20, 0, 0), area(0, 70, 0, 0), area(200, 40, 0, 0)],
      posNode2: [area(0, 130, 0, 0), area(-150, 80, 0, 0), area(105, -290, 0, 0)],
      ballNode: pic('volleyball', -160, 20, 84, { hidden: true }),
      attackBtnNode: box(0, -385, 240, 90, {
        fill: '#ff8a3d',
        line: '#fffdf5',
        lineWidth: 6,
        round: 30,
        children: { label: text('击球', 0, 0, 48) },
      }),
      textNode: onWord('　　', text('暴扣', 0, 0, 52, { colour: '#e2452f', outline: '#fffdf5', z: 6 })),
      rightNode: rightMark(-20, -275),
    },
    hint: '普通击球可不够。题目要的是哪一招？',
    answer: '把题目里的“暴扣”拖到“击球”按钮上，再点按钮。',
    caption: '按钮上写什么，球就听什么。',
    solve(f, n) {
      if (n.textNode.active) f.drag(n.textNode, n.attackBtnNode)
      f.tap(n.attackBtnNode)
    },
    fail: (f, n) => f.tap(n.girlNode),
  },
  (l, n) => {
    const { ballNode: ball, manNode: man, girlNode: rival } = n
    const [serve, net, far] = n.posNode
    const [back, high, floor] = n.posNode2
    const fly = (to: Node, seconds = 0.2) => {
      l.sound('ball')
      ball.run(par(moveTo(to.x, to.y, seconds), turnBy(180, seconds)))
    }
    let canSmash = false
    trembles(l, n.textNode)
    minds(l, man, '人家又没犯规！')
    l.setTouch(
      n.textNode,
      [n.attackBtnNode, man].map(on => ({ on, run: learn })),
    )
    onAnyGesture(l, n.attackBtnNode, touch => {
      if (canSmash) smash()
      else if (isTap(touch)) play()
    })

    function play() {
      l.isPlaying = true
      l.at({
        0: stroke,
        0.2() {
          rival.frame(1)
          fly(far)
        },
        0.5() {
          man.frame(0)
          rival.frame(0)
          ball.active = false
          l.isPlaying = false
        },
      })
    }
    function smash() {
      l.isEnd = true
      l.at({
        0: stroke,
        0.2() {
          rival.frame(1)
          fly(back)
        },
        0.4() {
          man.frame(2)
          man.run(moveBy(0, 90, 0.15), moveBy(0, -90, 0.25))
          fly(high)
        },
        0.6() {
          l.sound('box')
          // Over the net, not under it.
          ball.run(moveTo(60, 130, 0.06), moveTo(floor.x, floor.y, 0.12))
          rival.frame(2)
          rival.run(
            par(moveBy(-95, 130, 0.2), turnBy(360, 0.4)),
            moveBy(122, -130, 0.2),
            call(() => {
              rival.frame(3)
              l.sound('boing')
            }),
          )
        },
        1() {
          man.frame(3)
          man.run(moveBy(20, 0, 0.1))
          l.sound('cheer')
        },
        1.2() {
          // The word goes back to its place in the question.
          n.textNode.pos = l.home(n.textNode)
          n.textNode.active = true
          l.playRightAction()
        },
      })
    }

    function stroke() {
      man.frame(1)
      ball.pos = serve.pos
      ball.active = true
      fly(net)
    }

    function learn() {
      n.textNode.active = false
      canSmash = true
      l.clickMusic()
      n.label.text = '暴扣'
      n.attackBtnNode.run(l.pulse(1.15))
    }
  },
)
