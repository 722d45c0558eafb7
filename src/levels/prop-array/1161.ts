import {
  denies,
  drawing,
  easeIn,
  level,
  minds,
  moveTo,
  PropArray,
  person,
  pic,
  picture,
  place,
  replies,
  v,
  wantsPull,
} from '../kit/index.ts'

export default level(
  1161,
  PropArray,
  {
    title: '昨晚是谁熬夜玩电脑？',
    nodes: {
      room: place('bedroom'),
      item1: pic('computer-on', 0, 40, 190, { button: ['touchBtn', '1'], frames: [picture('computer-game', 190)] }),
      '#table': pic('school-desk', 0, -105, 400),
      mother: person('mother', { pose: 'hips' }, -225, -235, 320, { frames: [{ face: 'angry' }] }),
      student1: person('father', { pose: 'stand', face: 'smile' }, 0, -235, 330, { frames: [{ face: 'sleepy' }] }),
      circles: drawing(
        [-32, 32].map(x => ({
          line: [
            [x - 13, 4],
            [x, -3],
            [x + 13, 4],
          ] as const,
          stroke: '#9a7ab0',
          width: 6,
        })),
        0,
        -193,
        [90, 20],
        { hidden: true },
      ),
      boy: person('xiaoming', { pose: 'stand', face: 'happy' }, 238, -247, 306),
      propArray: [pic('sunglasses', 0, -166, 135), pic('teacup-without-handle', -157, 5, 80), pic('computer-mouse', 157, 5, 70)],
    },
    hint: '在家里还戴墨镜，有点可疑。',
    answer: '把爸爸的墨镜拖开，看看他的眼睛。',
    caption: '爸爸：我在帮你……检查游戏。',
    solve: (f, n) => f.drag(n.propArray[0], [200, 100]),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    const [glasses, cup] = n.propArray
    denies(l, n.mother, '我十点就睡了！')
    denies(l, n.student1, '我睡得可好了！')
    denies(l, n.boy, '我在梦里玩！')
    minds(l, n.boy, '它是被逼的！')
    replies(l, cup, '我是提神的！')
    wantsPull(l, glasses)
    for (const prop of n.propArray) {
      l.drag(prop, {
        grab() {
          prop.order = 999
        },
        drop({ nudged }) {
          if (prop === glasses && !isCovered()) return seen()
          l.goHome(prop, 0.2)
          if (nudged) l.wrongOn(prop)
          else l.clickMusic()
        },
      })
    }
    /** Do the glasses cover the father's eyes? Measured by distance, as they fill only the middle of their square picture. */
    function isCovered() {
      const { x, y } = l.home(glasses)
      return Math.abs(glasses.x - x) < 60 && Math.abs(glasses.y - y) < 45
    }
    function seen() {
      l.sound('caught')
      l.isEnd = true
      glasses.run(moveTo(glasses.x, -418, 0.3, easeIn(2)))
      n.student1.frame(1)
      l.after(0.45, () => l.appear(n.circles, 0.1))
      n.mother.frame(1)
      n.item1.frame(1)
      const { x, y } = l.home(glasses)
      l.after(0.5, () => l.playRightAction(l.root, v(x + 56, y - 185)))
    }
  },
)
