import {
  area,
  box,
  bubble,
  ClickPlaces,
  call,
  debounced,
  drawing,
  fadeOut,
  headArt,
  level,
  moveBy,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  quips,
  randomInt,
  removeSelf,
  text,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

const faces = ['cry', 'dizzy', 'tongue', 'asleep'] as const
const photo = (i: number) =>
  box(-255 + 170 * i, -360, 112, 134, {
    fill: '#fffdf5',
    line: '#d8cdb8',
    round: 8,
    children: {
      '#back': box(0, 8, 92, 96, { fill: ['#ffd9df', '#d3f0fa', '#fff0b8', '#d9f5d6'][i], round: 4 }),
      '#face': pic(headArt('xiaoming', faces[i]!), 0, 8, 84),
    },
  })

const label = { colour: '#ffffff', outlineWidth: 0 }

/** Middle of the shredder's slot. */
const SLOT = v(35, 22)

export default level(
  1050,
  ClickPlaces,
  {
    title: '不想被别人看到照片！',
    nodes: {
      office: place('office'),
      boy: person('xiaoming', { pose: 'hide', face: 'shy' }, -216, -130, 270, {
        frames: [{ pose: 'hips', face: 'laugh' }],
      }),
      shredder: pic('shredder', 50, -90, 310),
      targetArea: area(SLOT.x, SLOT.y, 200, 60),
      above: area(SLOT.x, SLOT.y + 100, 200, 160),
      feed: area(SLOT.x, SLOT.y, 0, 0, { mask: { shapes: [{ box: [-99, 0, 198, 300] }] } }),
      light: pic('glowing-star', 164, -18, 50, { hidden: true }),
      lamp: drawing(
        [
          { circle: [0, 0, 24], fill: '#4fd083', alpha: 0.35 },
          { circle: [0, 0, 14], fill: '#7dffb0' },
        ],
        164,
        -8,
        [0, 0],
        { hidden: true },
      ),
      onBtn: pic('push-button-green', 270, -120, 115, { children: { '#on': text('开', 0, 24, 34, label) } }),
      offBtn: pic('push-button', 270, -120, 115, { hidden: true, children: { '#off': text('关', 0, 24, 34, label) } }),
      says: bubble('这些丑照\n不能留！', -215, 80, { tail: -1, size: 32, wrong: '我的脸\n还在！' }),
      photos: faces.map((_, i) => photo(i)),
      // Strips of shredded paper, visible only through the shredder's window.
      barAnimRoot: area(50, -110, 190, 10, {
        mask: { shapes: [{ box: [-101, -102, 202, 128] }] },
        children: { barPrefab: box(0, 0, 24, 24, { fill: '#ffffff', hidden: true }) },
      }),
    },
    hint: '机器没通电，可吃不下照片。',
    answer: '先按一下旁边的绿色按钮，再把四张照片一张一张拖到碎纸机的口子上。',
    caption: '照片没了，可妈妈的手机里还有备份。',
    solve(f, n) {
      if (n.onBtn.active) f.tap(n.onBtn)
      for (const photo of n.photos) if (photo.listens) f.drag(photo, n.targetArea)
    },
    fail: (f, n) => f.drag(n.photos[0]!, n.targetArea),
  },
  (l, n) => {
    let isOn = false
    let running = 0
    let completed = 0
    const turn = debounced(l, (on: boolean) => {
      isOn = on
      l.sound('switch')
      n.lamp.active = on
      l.swap(on ? n.onBtn : n.offBtn, on ? n.offBtn : n.onBtn)
    })
    // Also once all is shredded.
    n.onBtn.on('up', () => turn(true))
    n.offBtn.on('up', () => turn(false))
    l.tap(n.shredder, () => {
      const photo = n.photos.find(node => node.listens)
      if (!photo) return
      // Once it runs, all that it lacks is a photo.
      if (isOn) return wiggle(photo)
      wiggle(n.onBtn)
      l.wrongOn(n.shredder)
    })
    for (const photo of n.photos) {
      quips(l, photo, n.boy, '别给我看！')
      l.prop(photo, {
        onto: [n.targetArea, n.shredder, n.above],
        when: () => isOn,
        early: () => l.miss(photo),
        dropSound: true,
        top: true,
        // Exactly to the card's edge: a photo that is flicked off the card must not end on the machine.
        bounds: LEVEL_CARD,
        done: () => shred(photo),
      })
    }
    l.tapCounts(n.shredder)

    function shred(photo: Node) {
      const { height } = photo
      photo.off()
      photo.run(
        moveTo(SLOT.x, SLOT.y + 100, 0.3),
        call(() => n.feed.adopt(photo)),
        moveTo(0, height / 2, 0.3),
        call(() => {
          n.light.active = ++running > 0
          l.sound('machine')
          n.barAnimRoot.every(0.04, createBar, 30)
        }),
        moveBy(0, -height - 10, 2),
        call(() => {
          n.light.active = --running > 0
          if (++completed === n.photos.length) finish()
        }),
      )
    }
    function createBar() {
      const { width } = n.barAnimRoot
      const side = randomInt(20, 39)
      const bar = n.barAnimRoot.add(n.barPrefab.copy())
      bar.active = true
      bar.scale = side / bar.width
      bar.angle = randomInt(0, 90)
      bar.at(randomInt(0, width - side) - (width - side) / 2, 0)
      bar.tint = `#${[0, 0, 0].map(() => randomInt(100, 255).toString(16)).join('')}`
      bar.run(par(moveBy(0, -300, 3), fadeOut(randomInt(15, 30) / 10)), removeSelf)
    }
    function finish() {
      l.isEnd = true
      l.sound('yeah')
      n.boy.frame(1)
      wordsOf(n.says).text = '总算\n安全啦！'
      l.after(0.3, () => l.playRightAction(l.root, v(0, 130)))
    }
  },
)
