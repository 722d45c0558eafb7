import { area, bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1513, {
  title: '看图拼出它的名字！',
  word: '水手',
  spare: '火毛足冰掌头船永',
  picture: {
    'raised-hand': pic('raised-hand', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    droplet: pic('droplet', 170, 0, 150),
  },
  reveal: {
    sailor: person('youngman', { pose: 'salute', face: 'happy', clothes: 'seaman', wear: 'pilotCap' }, 10, -14, 190),
    anchor: pic('anchor', 135, -40, 130),
    // The card is high enough for his cap.
    '#cap': area(10, 90, 0, 20),
  },
  scene: {
    back: place('beach'),
    friend: person('xueer', { pose: 'hips', face: 'think' }, -240, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('手水？', -238, 178, { tail: 0, size: 28, width: 188, wrong: '字典懵了！' }),
  },
  hint: '合起来是一种工作，先后可要想一想。',
  answer: '“手水”可不是工作，换个先后：依次点“水”“手”。',
  caption: '水手不怕水，就怕手滑。',
})
