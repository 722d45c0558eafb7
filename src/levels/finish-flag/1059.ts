import { bubble, person, pic, place, text } from '../kit/index.ts'
import { surgery } from '../kit/puzzles/surgery.ts'

const bitter = (x: number, y: number) =>
  pic('droplet', x, y, 62, { tint: '#cfe86a', children: { '#word': text('苦', 0, -8, 28, { outlineWidth: 0 }) } })

export default surgery(1059, {
  title: '苦瓜一肚子苦水，\n给他动个手术！',
  patient: 'bitter-melon-patient',
  flesh: '#f4f7c9',
  things: [bitter(0, 78), bitter(-36, 32), bitter(34, 22), bitter(-32, -36), bitter(34, -44), bitter(0, -88)],
  tool: 'drinking-straw',
  thanks: '心里甜甜的！',
  scene: {
    room: place('hospital'),
    friend: person('doctor', { pose: 'hips', face: 'think' }, -222, -215, 270, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('心里苦哇……', 215, 130, { by: 'face', tail: -1, size: 30 }),
  },
  hint: '先剪开，再吸干，最后别忘了拉上拉链。',
  answer: '剪刀沿虚线往下剪，用吸管碰六滴苦水，再把拉链往上拉到头。',
  caption: '苦水倒完，改名甜瓜。',
})
