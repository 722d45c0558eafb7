import { area, blink, box, bubble, level, OptionFlag, person, pic, place, tile, v, wiggle } from '../kit/index.ts'

const swatch = (words: string, colour: string, i: number, code: string) =>
  tile(words, i * 112 - 280, -245, [100, 92], {
    button: ['onBtn', code],
    face: colour,
    foot: '#4a342655',
    ink: colour === '#ffffff' || colour === '#ffd24a' ? '#4a3426' : '#ffffff',
    letter: 44,
  })
const BILL = '颜料用得真省'
const apple = (x: number, y: number) => pic('red-apple', x, y, 66)

export default level(
  169,
  OptionFlag,
  {
    title: '图中哪个颜色最多？',
    nodes: {
      room: place('museum'),
      img: box(0, 30, 470, 330, { fill: '#ffffff', line: '#c98a4b', lineWidth: 14, round: 8 }),
      apples: [
        apple(-160, 120),
        apple(-60, 60),
        apple(70, 125),
        apple(170, 60),
        apple(-150, -60),
        apple(10, -50),
        apple(140, -70),
      ],
      others: [pic('sunflower', -70, 140, 60), pic('green-apple', 95, 20, 60), pic('blueberries', -70, -90, 60)],
      lineNode: box(0, 30, 442, 302, { line: '#4a3426', lineWidth: 10, hidden: true }),
      num1: swatch('红', '#f2625a', 0, '1'),
      num2: swatch('黄', '#ffd24a', 1, '2'),
      num3: swatch('绿', '#4fc479', 2, '3'),
      num4: swatch('蓝', '#4b9fe8', 3, '4'),
      num5: swatch('白', '#ffffff', 4, '6'),
      num6: swatch('紫', '#8d65c5', 5, '5'),
      painter: person('meizi', { pose: 'hold', hold: 'artist-palette' }, -220, -365, 140, { frames: [{ pose: 'cheer' }] }),
      bill: bubble(BILL, 30, -375, { tail: 'left', hidden: true }),
      '#floor': area(0, 0, 0, 0),
    },
    hint: '苹果很多，可是苹果之间的地方更多。',
    answer: '画纸的空白最大，是白色：点“白”。',
    caption: '留白是一门艺术，也很省颜料。',
    solve: (f, n) => f.tap(n.num5),
    fail: (f, n) => f.tap(n.num1),
  },
  (l, n) => {
    l.rightCode = 6
    l.tap(n.img, touch => {
      const fruit = [...n.apples, ...n.others].find(node => node.contains(touch))
      if (fruit) return l.wrongOn(fruit)
      // The paper's own colour is the right answer, but it has to be chosen with the buttons below.
      for (const node of [n.num1, n.num2, n.num3, n.num4, n.num5, n.num6]) wiggle(node)
    })
    l.onWrong(() => l.say(n.bill, 1.8, '艺术你不懂！'))
    l.onRight = () => {
      n.lineNode.active = true
      n.lineNode.run(blink(3, 1))
      l.after(1, () => {
        n.painter.frame(1)
        l.say(n.bill, undefined, BILL)
        l.sound('thanks')
        l.playRightAction(l.root, v(270, -375))
      })
    }
  },
)
