import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-278, {
  colours: ['#DC3C73', '#551919', '#0541CD', '#2DF5F5', '#3C3737'],
  order: [3, 2, 0, 4, 1],
  alike: [1, 4],
  layers: [2, 1, 0, 3, 4],
  areas: [
    [{ outline: rounded('-205,-90 -215,-20 -150,0 -95,78 60,84 125,6 205,-8 215,-90') }],
    [{ box: [-290, -180, 580, 92] }],
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: rounded('-118,4 -74,58 -12,62 -12,4') }, { outline: rounded('12,62 50,62 94,6 12,4') }],
    [{ circle: [-115, -92, 46] }, { circle: [120, -92, 46] }],
  ],
  details: [
    { circle: [-115, -92, 18], fill: '#ffffff' },
    { circle: [120, -92, 18], fill: '#ffffff' },
    { oval: [200, -38, 12, 16], fill: '#ffe27a' },
    { line: points('-12,-30 8,-30'), stroke: '#4a3426', width: 7 },
    { circle: [-220, 120, 5], fill: '#ffffff' },
    { circle: [-120, 140, 4], fill: '#ffffff' },
    { circle: [180, 130, 6], fill: '#ffffff' },
    { circle: [90, 150, 4], fill: '#ffffff' },
    { line: points('-280,-150 -200,-150'), stroke: '#ffffff', width: 7, alpha: 0.6 },
    { line: points('-40,-150 40,-150'), stroke: '#ffffff', width: 7, alpha: 0.6 },
    { line: points('200,-150 280,-150'), stroke: '#ffffff', width: 7, alpha: 0.6 },
  ],
  scene: {
    back: place('street'),
    friend: person('driver', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我只开红车！', -8, -300, { tail: 'right' }),
  },
  hint: '夜空深蓝，轮胎最黑，马路是泥巴路。',
  answer: '吸出颜色（最多三种），滴进该去的地方：车身玫红、马路深褐、夜空蓝、车窗亮青、轮胎黑。',
  caption: '刚才天都是粉色的，交警不知道该不该拦。',
})
