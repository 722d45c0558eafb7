import { box, bubble, drawing, level, moveTo, person, place, rightMark, SceneState, text, wordsOf } from '../kit/index.ts'

const LOW = -225
const TRACK = -385

const girl = (who: 'xiaohong' | 'moli' | 'yuanyuan' | 'tiantian', x: number) =>
  person(who, { pose: 'hips' }, x, 78, 205, {
    button: ['onBtn', '1'],
    frames: [{ pose: 'hug', face: 'laugh' }],
  })

export default level(
  916,
  SceneState,
  {
    title: '哪个女孩最漂亮？',
    nodes: {
      party: place('party', { ground: -15 }),
      '#front': box(0, -70, 702, 90, { fill: '#6a4aa0' }),
      '#step': box(0, -28, 702, 34, { fill: '#a98be0', line: '#6a4aa0' }),
      girls: [girl('xiaohong', -255), girl('moli', -85), girl('yuanyuan', 85), girl('tiantian', 255)],
      boyNode: person('lele', { pose: 'shrug', face: 'worried' }, -20, -218, 225, {
        frames: [
          { pose: 'think', face: 'think' },
          { pose: 'hug', face: 'love' },
        ],
      }),
      words: bubble('这个……', 165, -135, { tail: 'left', wrong: '我不敢看！' }),
      track: box(0, TRACK, 560, 34, { fill: '#fffdf4', line: '#e6c48a', round: 17, area: [610, 100] }),
      '#low': text('情商', -285, TRACK + 55, 36),
      touchNode: drawing(
        [
          { circle: [0, -5, 42], fill: '#cc4540' },
          { circle: [0, 0, 42], fill: '#f2625a' },
          { circle: [-12, 14, 9], fill: '#ffb0aa' },
        ],
        LOW,
        TRACK,
        [90, 90],
      ),
      rightNode: rightMark(-215, -190),
    },
    hint: '这题选谁都得罪人，他得高情商一点。',
    answer: '别点女孩，把下面的“情商”滑块一直拉到最右边。',
    caption: '求生欲，满分！',
    solve: (f, n) => f.drag(n.touchNode, [230, TRACK]),
    fail: (f, n) => f.tap(n.girls[1]),
  },
  (l, n) => {
    const { touchNode: handle, boyNode: boy, words } = n
    const thinks = (look: number, says: string) => {
      boy.frame(look)
      wordsOf(words).text = says
    }
    // The handle jumps to wherever the track is touched.
    for (const hear of ['start', 'move'] as const) {
      n.track.on(hear, touch => {
        if (l.ignoresTouches) return
        handle.x = Math.max(-240, Math.min(240, l.root.fromWorld(touch).x))
        slide()
      })
    }
    l.drag(handle, { axis: 'x', bounds: { x: -240, y: TRACK - 1, width: 480, height: 2 }, move: slide })
    function slide() {
      if (handle.x <= 0) return thinks(0, '这个……')
      if (handle.x <= 160) return thinks(1, '我想想……')
      l.isEnd = true
      thinks(2, '都漂亮！')
      handle.run(moveTo(240, TRACK, 0.1))
      l.clickMusic()
      l.sound('cheer')
      for (const girl of n.girls) girl.frame(1)
      l.after(0.5, () => l.playRightAction())
    }
  },
)
