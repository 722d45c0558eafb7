import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-94, {
  title: '找出她藏的东西！',
  who: 'xiaohong',
  look: { pose: 'shrug', face: 'smirk', clothes: 'raincoat' },
  weapons: [
    ['water-pistol', -62, -165, 92, -20],
    ['water-balloon', 66, -175, 70],
    ['feather', 20, 60, 80, 30],
  ],
  scene: {
    gate: place('school-gate'),
    watcher: person('tiantian', { pose: 'hips', face: 'angry' }, -255, -125, 250, { frames: [{ face: 'laugh' }] }),
    says: bubble('我没带！', -235, 165, { tail: 2, by: 'person' }),
  },
  hint: '把透视镜拖到她身上看看，别漏了头发里。',
  answer: '拖动透视镜，分别对准口袋里的水枪、水球和头顶的羽毛，再松手。',
  caption: '泼水、挠痒，今天的早操差点变成大战。',
})
