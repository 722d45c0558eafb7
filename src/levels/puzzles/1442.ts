import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1442, {
  title: '左右相连组成汉字！',
  rows: ['占+灬=点', '女+子=好', '日+取=最'],
  pictures: ['cupcake', 'thumbs-up', '1st-place-medal'],
  scene: {
    room: place('blackboard'),
    friend: person('mother', { pose: 'hug' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('有儿有女！', 20, -318, { tail: -1, wrong: '尿布又湿了！' }),
  },
  hint: '一儿一女凑成什么？四点底是火。',
  answer: '占连灬是“点”，女连子是“好”，日连取是“最”。',
  caption: '点心最好，这三个字不许分开念。',
})
