import { bubble, pic, picture, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1491, {
  title: '使两球相撞！',
  balls: [
    ['fireball', -210, 60, 80],
    ['droplet', 210, 60, 80],
  ],
  becomes: 'smoke-puff',
  banned: [[0, -90, 640, 90]],
  platforms: [[0, -164, 32, 32, 45]],
  line: points('-330,-200 -250,-330 0,-400 250,-330 330,-200'),
  scene: {
    ground: place('volcano'),
    friend: pic('phoenix-bird', -90, 138, 110, { frames: [picture('phoenix-bird', 110)] }),
    says: bubble('别吵架呀！', 80, 155, { by: 'friend', tail: 'left', size: 30, wrong: '各回各家！' }),
  },
  hint: '火和水谁也不让谁，在下面接住它们。',
  answer: '在红框和石头下面，从最左边画到最右边，画成一个大碗。',
  caption: '水火不容，容一下就熟了。',
})
