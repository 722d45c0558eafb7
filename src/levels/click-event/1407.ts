import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1407, {
  title: '美术题：看图猜部位',
  riddle: true,
  word: '胳肢窝',
  spare: '膝盖下巴后脑勺手腕',
  picture: {
    feather: pic('feather', -100, 0, 140),
    plus: text('+', -10, 0, 56),
    'flexed-biceps': pic('flexed-biceps', 80, 0, 140),
    plus2: text('+', 165, 0, 56),
    'rolling-on-the-floor-laughing': pic('rolling-on-the-floor-laughing', 250, 0, 140),
  },
  scene: {
    wall: place('plain-green'),
    friend: person('lele', { pose: 'think' }, -255, 70, 205, { frames: [{ pose: 'raise', face: 'laugh' }] }),
    '#begs': bubble('别挠我呀！', -80, -28, { tail: 'left', size: 28, wrong: '挠个寂寞！' }),
  },
  hint: '羽毛一挠，就笑得打滚的地方。',
  answer: '羽毛挠了会大笑，又在胳膊底下：胳肢窝。',
  caption: '全身最不严肃的部位。',
})
