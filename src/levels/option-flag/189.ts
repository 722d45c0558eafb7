import { box, denies, fadeOut, level, OptionFlag, person, pic, place, replies, v, wiggle } from '../kit/index.ts'

const singer = { pose: 'sing', hold: 'nothing' } as const
const amused = { frames: [{ pose: 'wave', face: 'laugh' }] } as const

export default level(
  189,
  OptionFlag,
  {
    title: '谁是男扮女装？',
    nodes: {
      stage: place('stage', { ground: -55 }),
      '#front': box(0, -150, 600, 150, { fill: '#b5773f' }),
      '#step': box(0, -80, 640, 40, { fill: '#e0a766', line: '#b5773f', round: 10 }),
      img1: person('coach', { ...singer, clothes: 'dressPink', wear: ['nothing', 'stubble'] }, -180, 67, 265, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'hug', face: 'shy', wear: 'stubble' }],
      }),
      img2: person('lady', singer, 180, 67, 265, { button: ['onBtn', '2'], ...amused }),
      img3: person('granny', singer, -180, -252, 265, { button: ['onBtn', '3'], ...amused }),
      img4: person('mother', singer, 180, -252, 265, { button: ['onBtn', '4'], ...amused }),
      hairNode: pic('wig-curls', -178, 128, 180, { angle: -7 }),
    },
    hint: '真头发可不会歪。',
    answer: '把左上角那位的头发拖开，原来是教练！',
    caption: '合唱团缺人，教练来凑数。',
    solve: (f, n) => f.drag(n.hairNode, [0, -20]),
    fail: (f, n) => f.tap(n.img2),
  },
  (l, n) => {
    const { hairNode: hair } = n
    l.rightCode = -1
    denies(l, n.img1, '我是女生！')
    replies(l, n.img2, '女高音！')
    replies(l, n.img3, '我都当奶奶了！')
    replies(l, n.img4, '我是小明妈妈！')
    l.drag(hair, {
      drop({ nudged }) {
        if (nudged) return wiggle(hair)
        l.isEnd = true
        l.sound('surprise')
        hair.run(fadeOut(1))
        n.img1.frame(1)
        for (const guest of [n.img2, n.img3, n.img4]) guest.frame(1)
        l.after(0.5, () => l.sound('laughGirls'))
        l.after(1, () => l.playRightAction(l.root, v(5, 45)))
      },
    })
  },
)
