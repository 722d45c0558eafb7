import { bubble, drawing, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1462, {
  title: '看图拼出英文单词！',
  word: 'bus',
  without: 'v',
  picture: { bus: pic('bus', 140, -10, 220, { scaleX: -1 }) },
  scene: {
    back: place('bus-stop'),
    // The roof lies below the question.
    '#roof': drawing(
      [
        { box: [-215, 12, 430, 40], fill: '#dcf2fc' },
        { box: [-207, -12, 414, 24], round: 12, fill: '#f08a62' },
      ],
      0,
      228,
      [0, 0],
    ),
    friend: person('tiedan', { pose: 'run' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('等等我！', -65, 165, { tail: -1, wrong: '它没停！' }),
  },
  hint: '三个字母，跑快点还赶得上。',
  answer: '依次点字母 b、u、s。',
  caption: '它从不迟到，迟到的都是你。',
})
