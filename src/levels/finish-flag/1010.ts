import {
  area,
  bubble,
  FinishFlag,
  fadeOut,
  forever,
  group,
  level,
  minds,
  moveBy,
  pic,
  picture,
  place,
  text,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1010,
  FinishFlag,
  {
    title: '狼太太想吃烤羊肉，\n炉子却点不着火！',
    nodes: {
      room: place('dining-room'),
      mural: pic('picture-frame', 15, 60, 235, {
        children: { '#tomato': pic('tomato', 48, -18, 66), '#potato': pic('potato', -52, -24, 60) },
      }),
      fireplace: area(15, -200, 300, 255, {
        children: {
          '#hearth': pic('fireplace', 0, 0, 300),
          '#wood': pic('firewood', 0, -85, 130),
          fire: pic('campfire', 0, -50, 140, { hidden: true }),
        },
      }),
      wife: pic('she-wolf', -245, -215, 290, { frames: [picture('she-wolf-spicy', 290), picture('she-wolf-fiery', 290)] }),
      breath: pic('flame-jet', -125, -208, 190, { hidden: true }),
      wolf: pic('wolf-tired', 255, -215, 290, { frames: [picture('wolf-standing', 290)] }),
      meat: pic('meat-on-bone', 195, -235, 95),
      pepper: pic('hot-pepper', 12, 82, 90),
      words: bubble('想吃辣的！', -205, -20, { by: 'wife', size: 30 }),
      bird: group(-400, 150, {
        hidden: true,
        children: { '#crow': pic('bird', 0, 0, 70, { scaleX: -1, tint: '#5a557f' }), '#dots': text('……', -90, -5, 50) },
      }),
    },
    hint: '没有打火机？墙上那幅画，有一样东西很“火辣”。',
    answer: '把壁画里的辣椒拖给狼太太吃，她一张嘴就喷火。',
    caption: '老婆一发火，晚饭就熟了。',
    solve: (f, n) => f.drag(n.pepper, n.wife),
    fail: (f, n) => f.drag(n.pepper, n.fireplace),
  },
  (l, n) => {
    const { wife, wolf, pepper, bird, breath, fire } = n
    minds(l, wolf, '又喝西北风？')
    l.items({ moves: [pepper], fixed: [n.mural, n.fireplace, wife, wolf], right: pepper, goal: wife })
    l.tapCounts(wife)
    l.onRight = () => {
      pepper.run(fadeOut(0.2))
      wife.frame(1)
      wife.run(l.pulse(1.1, { times: 3 }))
      wordsOf(n.words).text = '……'
      bird.active = true
      bird.run(moveBy(900, 0, 2.2))
      l.sound('crow')
      l.at({
        1.2: () => {
          l.sound('fire')
          wife.frame(2)
          n.words.active = false
          breath.active = true
          fire.active = true
          fire.run(forever(turnTo(2, 0.2), turnTo(-2, 0.2)))
        },
        2.2: () => {
          breath.active = false
          bird.active = false
          wife.frame(0)
          l.say(n.words, undefined, '开饭啦！')
          wolf.frame(1)
          for (const node of [wolf, n.meat]) node.run(l.hop(3, { seconds: 0.16, silent: node !== wolf }))
        },
        2.7: () => l.playRightAction(l.root, v(15, -365)),
      })
    }
  },
)
