import { bubble, person, place, points } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-266, {
  colours: ['#60D5FF', '#61DC91', '#FFC15D'],
  order: [1, 2, 0],
  guided: true,
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: points('-290,-180 -290,-20 -210,15 -120,25 -30,0 60,-45 160,-60 290,-25 290,-180') }],
    [{ circle: [165, 75, 62] }],
  ],
  details: [
    { oval: [-150, 105, 62, 20], fill: '#ffffff' },
    { oval: [-165, 122, 34, 24], fill: '#ffffff' },
    { circle: [145, 85, 7], fill: '#4a3426' },
    { circle: [187, 85, 7], fill: '#4a3426' },
    { line: points('143,58 155,48 168,45 180,48 190,58'), stroke: '#4a3426', width: 6 },
  ],
  scene: {
    room: place('plain-purple'),
    friend: person('xiaoming', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我没睡醒……', 9, -300, { tail: 'right' }),
  },
  hint: '天空、草地、太阳，平时是什么颜色？',
  answer: '用滴管把颜色吸出来，再滴进空的地方：天空蓝、草地绿、太阳黄。',
  caption: '昨晚熬夜画的画，连太阳都蓝了。',
})
