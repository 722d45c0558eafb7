import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1438, {
  title: '左右相连组成汉字！',
  rows: ['丿+巾=币', '木+木=林', '辶+力=边'],
  pictures: ['gold-coin', 'two-trees', 'beach-with-umbrella'],
  scene: {
    room: place('forest'),
    friend: person('lele', { pose: 'listen', face: 'surprised' }, -215, -348, 165, {
      frames: [{ pose: 'raise', hold: 'gold-coin', face: 'laugh' }],
    }),
    says: bubble('叮当！什么掉了？', 35, -365, { tail: 'left', wrong: '掉的是牙？' }),
  },
  hint: '一棵树是“木”，两棵树站在一起呢？',
  answer: '丿连巾是“币”，木连木是“林”，辶连力是“边”。',
  caption: '林边捡到一枚币，咬一口，是巧克力。',
})
