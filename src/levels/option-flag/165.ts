import {
  box,
  bubble,
  counterPanel,
  enterCount,
  level,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  text,
  v,
  wiggle,
} from '../kit/index.ts'

const note = (words: string, x: number, y: number, angle: number) =>
  pic('bank-note', x, y, 150, {
    angle,
    children: { '#worth': text(words, 0, 2, 46, { colour: '#a5304a', outline: '#ffd9df', outlineWidth: 18 }) },
  })

export default level(
  165,
  OptionFlag,
  {
    title: '警察抓住小偷，正在清点\n小偷藏了有多少钱。',
    nodes: {
      street: place('alley', { ground: -130 }),
      '#cloth': box(0, 18, 330, 310, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 6, round: 22 }),
      b1: person('police', { pose: 'point' }, -258, 25, 235, {
        frames: [
          { pose: 'salute', face: 'happy' },
          { pose: 'hips', face: 'angry' },
        ],
      }),
      b2: person('thief', { pose: 'shrug', face: 'shy' }, 235, 30, 240, {
        frames: [{ pose: 'cry' }, { pose: 'shrug', face: 'tongue' }],
      }),
      money1: note('5元', -70, 120, -8),
      money2: note('2元', 80, 110, 10),
      money3: note('1元', -80, 20, 6),
      money4: note('5元', 75, 10, -6),
      money5: note('2元', 0, -95, 4),
      panel: counterPanel(),
      money6: note('10元', 238, -352, -14),
      taunt: bubble('数不清吧', 262, 182, { size: 26, hidden: true }),
    },
    hint: '地上只有15块？“确定”按钮怎么鼓起来了？',
    answer: '把“确定”按钮拖开，下面还藏着10块。5+2+1+5+2+10=25：按到25，再点“确定”。',
    caption: '小偷也没想到，按钮会被拖走。',
    solve(f, n) {
      f.drag(n.okBtn, [30, -372])
      enterCount(f, n, 25)
    },
    fail: (f, n) => enterCount(f, n, 15),
  },
  (l, n) => {
    l.counter(n.resultLabel, 25)
    l.tapWrong(n.b1, n.b2)
    // Looks tell that more is hidden.
    const look = (frame: number) => {
      for (const who of [n.b1, n.b2]) who.frame(frame)
    }
    l.onWrong(() => {
      look(2)
      l.say(n.taunt, 1.8)
      l.after(1.8, () => {
        if (!l.isEnd) look(0)
      })
    })
    // A corner of this banknote sticks out: it can be pulled out, too.
    l.drag(n.money6, {
      drop({ tapped }) {
        if (tapped) wiggle(n.money6)
        else n.money6.run(moveTo(165, -95, 0.2))
      },
    })
    // The last banknote lies hidden under the button, which can be dragged away.
    l.root.adopt(n.okBtn)
    l.setHome(n.okBtn)
    let isDragged = false
    l.drag(n.okBtn, {
      drop: ({ tapped }) => {
        isDragged = !tapped
        // Keeps the dragged button off the counter's buttons.
        const { x, y } = n.okBtn
        const isOnCounter = Math.abs(x) < 290 && y > -345 && y < -150
        if (isDragged && isOnCounter) n.okBtn.run(moveTo(x, -145, 0.15))
      },
    })
    const press = l.onOkBtn.bind(l)
    l.onOkBtn = () => isDragged || press()
    l.onRight = () => {
      look(1)
      // The button may have been put down on them.
      for (const who of [n.b1, n.b2]) who.order = 999
      l.sound('siren')
      l.playRightAction(l.root, v(-135, -92))
    }
  },
)
