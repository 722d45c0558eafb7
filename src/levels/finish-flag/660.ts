import { box, bubble, FinishFlag, level, minds, person, place, text, tile, v, wordsOf } from '../kit/index.ts'

const keys = ['1', '2', '3', '4', '5', '6', '7', '8', '9', 'clear', '0', 'sure']
const names: { [key: string]: string } = { clear: '清除', sure: '确定' }
const key = (name: string, i: number) =>
  tile(names[name] ?? name, (i % 3) * 138 - 30, -85 - Math.floor(i / 3) * 104, [126, 96], {
    button: ['numBtn', name],
    letter: names[name] ? 38 : 56,
    ...(name === 'sure' ? { face: '#43c463', foot: '#2c9a49', ink: '#ffffff' } : {}),
  })

export default level(
  660,
  FinishFlag,
  {
    title: '“55”的50%是多少？',
    nodes: {
      room: place('classroom'),
      '#plate': box(110, 90, 400, 130, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 6, round: 26 }),
      textLabel: text('', 110, 92, 84, { outlineWidth: 0 }),
      keys: keys.map(key),
      boy: person('doudou', { pose: 'think' }, -235, -200, 260, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('27.5……\n没有小数点！', -215, 40, { size: 28 }),
    },
    hint: '看看引号：是“55”这两个字的一半。',
    answer: '“55”是两个5，一半就是一个5：按5，再点“确定”。',
    caption: '数学老师和语文老师吵起来了。',
    solve(f, n) {
      f.tap(n.keys[9]!)
      f.tap(n.keys[4]!)
      f.tap(n.keys[11]!)
    },
    fail(f, n) {
      f.tap(n.keys[1]!)
      f.tap(n.keys[6]!)
      f.tap(n.keys[11]!)
    },
  },
  (l, n) => {
    let number = 0
    minds(l, n.boy, '脑袋也得清除！')
    l.onRight = () => {
      n.boy.frame(1)
      wordsOf(n.says).text = '原来是\n掰开一半！'
      l.sound('surprise')
      l.playRightAction(l.root, v(250, 70))
    }
    return {
      numBtn(_: unknown, data: string) {
        if (l.isEnd) return
        l.clickMusic()
        if (data === 'sure') return number === 5 ? l.solve() : l.wrongOn(n.textLabel)
        number = data === 'clear' ? 0 : Math.min(99999, number > 0 ? number * 10 + Number(data) : Number(data))
        n.textLabel.text = data === 'clear' ? '' : String(number)
      },
    }
  },
)
