import {
  area,
  bubble,
  isGivenTo,
  level,
  liesOn,
  moveTo,
  pic,
  picture,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
  standing,
  table,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  929,
  SceneState,
  {
    title: '拆穿装病的熊！',
    nodes: {
      ward: place('hospital'),
      '#bed': pic('bed-unmade', -115, -175, 440),
      bearNode1: pic('bear-in-bed', -115, -175, 440, { children: { bed: area(0, 0, 430, 290), face: area(-78, 34, 10, 10) } }),
      bearNode2: pic('bear-standing', -90, -80, 270, { hidden: true }),
      '#table': table(240, -70, 190, 130),
      bottleNode1: standing('medicine-full', 275, -70, 130),
      bottleNode2: standing('medicine-half', 275, -70, 130, { hidden: true }),
      syringeNode1: pic('big-syringe', 225, -320, 190, { z: 2, frames: [picture('big-syringe-full', 190)] }),
      syringeNode2: pic('big-syringe-full', 240, -100, 190, { hidden: true, z: 2 }),
      tweezersNode: pic('tweezers', -20, -390, 100),
      says: bubble('哎哟，头疼，不能上学', -150, 105, { size: 28, by: 'face', wrong: '我睡着了，呼……' }),
      rightNode: rightMark(140, -210),
    },
    hint: '装病的最怕打针。针筒还是空的呢。',
    answer: '把针筒拖到药瓶上吸满，再拖向床上的熊。',
    caption: '针还没打，病先好了。',
    solve(f, n) {
      if (n.bottleNode1.active) f.drag(n.syringeNode1, n.bottleNode1)
      f.wait(0.3)
      f.drag(n.syringeNode1, n.bed)
    },
    fail: (f, n) => f.drag(n.syringeNode1, n.bed),
  },
  (l, n) => {
    const { bearNode1, bearNode2, bottleNode1, bottleNode2, syringeNode1: syringe, syringeNode2: flying } = n
    let isFilled = false
    const fill = () => {
      l.clickMusic()
      isFilled = true
      l.swap(bottleNode1, bottleNode2)
      syringe.frame(1)
    }
    const rest = () => syringe.at(225, 95)
    // Many players first try to pull the bear's blanket away: he asks them not to, as he is cold.
    for (const [thing, words] of [
      [bearNode1, '别掀被子，我冷……'],
      [bottleNode1, '药太苦，我不喝！'],
      [n.tweezersNode, '夹我？我毛厚！'],
    ] as const) {
      quipsAtTouch(l, thing, n.face, words, { point: v(-150, 105) })
    }
    l.setTouch([n.tweezersNode, bottleNode1], [], { miss: 'wrong' })
    l.setTouch(
      syringe,
      [
        {
          on: bottleNode1,
          when: () => !isFilled,
          run() {
            fill()
            rest()
          },
        },
        { on: bottleNode2, when: () => isFilled, run: rest },
        {
          on: n.bed,
          when: () => isFilled,
          run() {
            l.sound('bullet')
            l.isEnd = true
            syringe.active = false
            flying.active = true
            flying.pos = syringe.pos
            flying.run(moveTo(flying.x + 60, flying.y + 30, 0.2), moveTo(-130, -125, 0.1))
            l.at({
              0.3() {
                flying.active = false
                l.swap(bearNode1, bearNode2)
                bearNode2.run(l.hop(2))
                wordsOf(n.says).text = '我好了！我去上学！'
              },
              1.1: () => l.playRightAction(),
            })
          },
        },
      ],
      // An empty syringe is of no use: the bottle wiggles.
      {
        miss: 'wrong',
        // A single stroke can fill the syringe at the bottle and go on to the bear.
        move: () => !isFilled && liesOn(syringe, bottleNode1) && fill(),
        after() {
          if (isFilled) return
          wiggle(bottleNode1)
          if (isGivenTo(l, syringe, n.bed)) l.miss(syringe)
        },
      },
    )
    l.tapWrong(bottleNode1)
    l.tapCounts(bottleNode1)
  },
)
