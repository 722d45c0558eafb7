import { area, box, bubble, group, level, moveTo, pic, picture, place, rightMark, SceneState, wordsOf } from '../kit/index.ts'

export default level(
  929,
  SceneState,
  {
    title: '拆穿装病的熊！',
    nodes: {
      ward: place('hospital'),
      bearNode1: group(-70, -190, {
        '#head': pic('bear', -150, 60, 190),
        '#towel': box(-150, 118, 120, 40, { fill: '#ffffff', line: '#cfe0ee', round: 14 }),
        '#frame': box(0, -95, 480, 40, { fill: '#b9c5dc', round: 14 }),
        '#blanket': box(60, -30, 350, 130, { fill: '#8fd0f2', round: 44 }),
        bed: area(0, 0, 470, 240),
      }),
      bearNode2: pic('bear-standing', -70, -110, 310, { hidden: true }),
      bottleNode1: pic('medicine-full', 255, 0, 130),
      bottleNode2: pic('medicine-half', 255, 0, 130, { hidden: true }),
      syringeNode1: pic('big-syringe', 240, -250, 190, { z: 2, frames: [picture('big-syringe-full', 190)] }),
      syringeNode2: pic('big-syringe-full', 240, -100, 190, { hidden: true, z: 2 }),
      tweezersNode: pic('tweezers', 60, -390, 100),
      says: bubble('哎哟，头疼，不能上学', -150, 90, { size: 26 }),
      rightNode: rightMark(140, -210),
    },
    hint: '真病人不怕，假病人最怕什么？',
    answer: '把针筒拖到药瓶上吸满，再拖向床上的熊。',
    caption: '熊：我突然好了！真的！',
    solve(f, n) {
      if (n.bottleNode1.active) f.drag(n.syringeNode1, n.bottleNode1)
      f.wait(0.3)
      f.drag(n.syringeNode1, n.bed)
    },
    fail: (f, n) => f.drag(n.tweezersNode, n.bed),
  },
  (l, n) => {
    const { bearNode1, bearNode2, bottleNode1, bottleNode2, syringeNode1: syringe, syringeNode2: flying } = n
    l.solved = 2
    l.setTouch([n.tweezersNode, bottleNode1], [], { miss: 'wrong' })
    l.setTouch(
      syringe,
      [
        {
          on: bottleNode1,
          when: () => l.state === 0,
          run() {
            l.playBtnSound()
            l.state = 1
            l.swap(bottleNode1, bottleNode2)
            syringe.frame(1)
            syringe.at(265, -45)
          },
        },
        {
          on: n.bed,
          when: () => l.state === 1,
          run() {
            l.sound('bullet')
            l.state = 2
            syringe.active = false
            flying.active = true
            flying.run(moveTo(120, -60, 0.2), moveTo(40, -100, 0.1))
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
      { miss: 'wrong' },
    )
  },
)
