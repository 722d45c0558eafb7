import { artOfFigure, bullyFigure, useFigure } from '../../art/people/skeleton.ts'
import { skeleton } from '../../engine/skeleton.ts'
import { area, box, level, liesOn, person, pic, picture, place, rightMark, SceneState, text, type Vec } from '../kit/index.ts'

const HEIGHT = 360
const bully = useFigure(bullyFigure(), HEIGHT)
const TAPS = 8

export default level(
  1280,
  SceneState,
  {
    title: '击败校园恶霸！',
    nodes: {
      ground: place('playground'),
      '#caption': text('校园恶霸崩溃进度', 0, 190, 34),
      '#hp': text('HP:', -215, 135, 34),
      '#frame': box(30, 135, 410, 40, { fill: '#ffffff', line: '#4a3426', round: 20 }),
      m3: box(-168, 135, 396, 28, { fill: '#f4454f', round: 14, anchor: [0, 0.5] }),
      kid: person('kid', { pose: 'cold', face: 'sad' }, 242, -292, 190, {
        button: ['clickMusic'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      pillow: pic('pillow', -205, -345, 170, { z: 1 }),
      // The bully's pictures are named here, so that they are loaded with the others.
      labber: area(0, -200, 260, HEIGHT, { frames: artOfFigure(bully).map(art => picture(art, HEIGHT)) }),
      hit: pic('burst', 40, -110, 170, { hidden: true }),
      m2: area(0, -190, 300, 380),
      rightNode: rightMark(200, -70),
    },
    hint: '他一停下来就会反击，手要快！',
    answer: '在恶霸身上连点八下，别停。',
    caption: '欺负同学？枕头不答应！',
    solve: (f, n) => f.tap(n.m2, TAPS),
    fail: 'none',
  },
  (l, n) => {
    const figure = skeleton(n.labber, bully)
    let taps = 0
    let rested = 0
    figure.play('idle')
    n.m2.on('up', touch => hit(l.root.fromWorld(touch)))
    l.drag(n.pillow, {
      drop() {
        if (liesOn(n.pillow, n.m2)) hit(n.pillow.pos)
        l.goHome(n.pillow)
      },
    })
    l.each(seconds => {
      rested += seconds
      if (l.isEnd || rested <= 3) return
      rested = 0
      figure.play('attack', 2, () => figure.play('idle'))
      l.at({ 0.5: () => l.sound('box'), '1.0': () => l.sound('box') })
    })

    function hit(place: Vec) {
      if (l.isEnd) return
      taps++
      rested = 2.5
      l.sound('box')
      n.m3.scaleX = 1 - taps / TAPS
      n.m3.active = taps < TAPS
      n.hit.pos = place
      n.hit.active = true
      l.after(0.12, () => {
        n.hit.active = false
      })
      if (taps < TAPS) return figure.play('attacked', 1, () => figure.play('idle'))
      l.isEnd = true
      // The bully falls onto the pillow, so it is drawn behind him from now on.
      n.pillow.z = 0
      l.after(0.6, () => n.kid.frame(1))
      figure.play('die', 1)
      l.sound('cryBoy')
      l.after(1, () => l.playRightAction())
    }
  },
)
