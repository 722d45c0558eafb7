import { area, level, meetsCore, PropArray, person, pic, place, v } from '../kit/index.ts'

export default level(
  1161,
  PropArray,
  {
    title: '昨晚是谁熬夜玩电脑？',
    nodes: {
      room: place('bedroom'),
      item1: pic('computer-on', 0, 40, 210, { button: ['touchBtn', '1'] }),
      '#table': pic('school-desk', 0, -95, 300),
      '#mother': person('mother', { pose: 'hips' }, -225, -215, 320),
      student1: person('father', { pose: 'stand', face: 'smile' }, 0, -215, 330, { frames: [{ face: 'sleepy' }] }),
      '#boy': person('xiaoming', { pose: 'stand', face: 'happy' }, 225, -245, 270),
      area: [area(0, -146, 150, 60), area(-115, -395, 110, 90), area(115, -395, 110, 90)],
      propArray: [
        pic('sunglasses', 0, -146, 135),
        pic('teacup-without-handle', -115, -395, 100),
        pic('computer-mouse', 115, -395, 100),
      ],
    },
    hint: '在家里还戴墨镜，有点可疑。',
    answer: '把爸爸的墨镜拖开，看看他的眼睛。',
    caption: '爸爸：我在查……学习资料。',
    solve: (f, n) => f.drag(n.propArray[0], [200, 100]),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    n.propArray.forEach((prop, i) => {
      l.drag(prop, {
        ...{ slop: 1, grow: true },
        grab() {
          prop.order = 999
        },
        drop({ tapped, way }) {
          const hit = meetsCore(prop, n.area[i]!)
          if (i === 0 && !hit) return seen()
          if (tapped || hit) {
            l.onBtn({ target: prop }, 1)
            l.after(way > 1 ? 0.5 : 0, () => {
              prop.pos = l.home(prop)
            })
            return
          }
          l.clickMusic()
          l.goHome(prop, 0.2)
        },
      })
    })
    function seen() {
      l.clickMusic()
      l.isEnd = true
      n.student1.frame(1)
      const { x, y } = n.area[0]
      l.after(0.5, () => l.playRightAction(l.root, v(x + 50, y - 210)))
    }
  },
)
