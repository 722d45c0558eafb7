import {
  type Art,
  box,
  bubble,
  group,
  level,
  OptionFlag,
  person,
  pic,
  place,
  pushButton,
  text,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

/** Pictures and signs in a row, evenly spaced. */
const row = (parts: readonly (Art | '+' | '×' | '=' | '?' | `${number}`)[], y: number, x = 0, options = {}) =>
  group(x, y, {
    ...options,
    children: {
      '#parts': parts.map((part, i) => {
        const at = (i - (parts.length - 1) / 2) * 88
        return part.length > 2 ? pic(part as Art, at, 0, 62) : text(part, at, 0, 50)
      }),
    },
  })

const sums = (cat: Art, options = {}) =>
  group(0, 88, {
    ...options,
    children: {
      '#rows': [
        row([cat, '+', cat, '=', '4'], 72),
        row([cat, '+', 'dog-face', '=', '5'], 0),
        row(['dog-face', '×', cat, '=', '?'], -72),
      ],
    },
  })

export default level(
  24,
  OptionFlag,
  {
    title: '计算出答案是多少！',
    nodes: {
      paper: place('plain-green'),
      frame: box(0, 88, 560, 240, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 8, round: 30 }),
      equation: sums('cat-face'),
      crying: sums('crying-cat', { hidden: true }),
      '#answerBox': box(0, -88, 360, 78, {
        fill: '#ffffff',
        line: '#e6c48a',
        round: 24,
        children: { countLabel: text('0', 0, 2, 56) },
      }),
      btnNode: group(0, 0, {
        children: {
          numBtn: [...'1234567890'].map((digit, i) => tile(digit, ((i % 5) - 2) * 124, i < 5 ? -184 : -284, [104, 88])),
          clearBtn: pushButton('清除', -160, -392, 260, { face: '#b7a08d', foot: '#8d7764', button: ['onClearBtn'] }),
          okBtn: pushButton('确定', 160, -392, 260, { button: ['onOkBtn'] }),
        },
      }),
      friend: person('doudou', { pose: 'point', face: 'laugh', flip: true }, 245, -325, 210, { hidden: true }),
      says: bubble('算哭啦！', 252, -88, { by: 'crying', size: 30, hidden: true }),
      equationNode: [
        row(['cat-face', '=', '2'], -190, -90, { hidden: true }),
        row(['dog-face', '=', '3'], -275, -90, { hidden: true }),
        row(['3', '×', '2', '=', '6'], -365, -90, { hidden: true }),
      ],
    },
    hint: '先算一只猫是几，再算一只狗是几。',
    answer: '猫是2，狗是3，3乘2等于6：按到6，再点“确定”。',
    caption: '猫加狗是热闹，猫乘狗是拆家。',
    finale: true,
    solve(f, n) {
      f.tap(n.clearBtn)
      f.tap(n.numBtn[5]!)
      f.tap(n.okBtn)
    },
    fail: (f, n) => f.tap(n.okBtn),
  },
  (l, n) => {
    const { countLabel, equationNode: lines } = n
    l.rightPause = 3.5
    l.counter(countLabel, 6)
    l.onWrong(() => {
      l.swap(n.equation, n.crying)
      l.say(n.says, 1.5)
      l.after(1.5, () => l.swap(n.crying, n.equation))
    })
    for (const key of n.numBtn) {
      l.tap(key, () => {
        l.clickMusic()
        const count = Number(countLabel.text)
        if (count <= 100000000) countLabel.text = String(count * 10 + Number(wordsOf(key).text))
      })
    }
    l.onRight = () => {
      l.swap(n.crying, n.equation)
      n.says.active = false
      l.playRightAction(l.root, v(235, -88))
      l.after(0.4, () => {
        n.btnNode.active = false
        l.appear(n.friend)
        for (const [i, line] of lines.entries()) l.appear(line, 1.5 + i)
        l.at({ 0.6: () => l.sound('cat'), 1.6: () => l.sound('dog') })
      })
    }
  },
)
