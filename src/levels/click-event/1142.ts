import { area, box, bubble, ClickEvent, level, person, pic, place, text, v, wordsOf } from '../kit/index.ts'

const LENGTH = 35
const [OURS, THEIRS] = [49, 52]

export default level(
  1142,
  ClickEvent,
  {
    title: '帮助班级赢得比赛！',
    nodes: {
      gym: place('gym'),
      '#board': box(0, 95, 600, 190, { fill: '#2c2f52', line: '#ffc93c', lineWidth: 8, round: 26 }),
      '#us': text('三班', -200, 155, 38, { colour: '#ffffff' }),
      '#them': text('五班', 200, 155, 38, { colour: '#ffffff' }),
      time_lbl: text(`${LENGTH} s`, 0, 155, 40, { colour: '#ffe066' }),
      '#colon': text(':', 0, 75, 70, { colour: '#ffffff' }),
      num1_lbl: text(String(OURS), -200, 75, 92, { colour: '#7dffb0' }),
      num2_lbl: text(String(THEIRS), 200, 75, 92, { colour: '#ff9db0' }),
      touchNode: area(-200, 75, 180, 130),
      raceNode: pic('basketball', 20, -260, 100),
      ours: person('tiedan', { pose: 'jump', face: 'pain' }, -200, -190, 290, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      rival: person('qiang', { pose: 'hips', face: 'smirk' }, 215, -190, 300, { frames: [{ pose: 'cry', face: 'cry' }] }),
      toast: bubble('最后六秒，\n连进三个！', 15, -18, { hidden: true, size: 26 }),
    },
    hint: '记分牌是可以翻的，往上翻。小心最后几秒。',
    answer: '在我们班的分数上往上划，划到至少56分，等比赛结束。',
    caption: '记分员：我刚才去喝水了。',
    solve(f, n) {
      for (let i = 0; i < 12; i++) f.swipe(n.touchNode, 0, 60)
      f.wait(LENGTH + 2)
    },
    fail: f => f.wait(LENGTH + 2),
  },
  (l, n) => {
    const { time_lbl, num1_lbl, num2_lbl, toast } = n
    let left = LENGTH
    let sum = 0
    const number = (label: typeof num1_lbl) => Number(label.text)
    const scores = () => {
      num2_lbl.text = String(number(num2_lbl) + 1)
    }
    const begin = () => {
      left = LENGTH
      num1_lbl.text = String(OURS)
      num2_lbl.text = String(THEIRS)
      time_lbl.text = `${LENGTH} s`
      toast.active = false
      l.after(1, tick)
    }
    const tick = () => {
      if (l.closed) return
      if (left === 0) return judge()
      time_lbl.text = `${--left} s`
      if (left === 6) {
        toast.active = true
        for (const i of [1, 2, 3]) l.after(i * 0.4, scores)
      }
      l.after(1, tick)
    }
    const judge = () => {
      if (number(num1_lbl) <= number(num2_lbl)) {
        l.wrongOn(n.ours)
        return l.after(1, begin)
      }
      l.isEnd = true
      l.sound('whistle')
      n.ours.frame(1)
      n.rival.frame(1)
      wordsOf(toast).text = '三班赢了！'
      l.after(0.4, () => l.playRightAction(l.root, v(20, -370)))
    }
    n.touchNode.on('start', () => {
      sum = 0
    })
    n.touchNode.on('move', ({ dy }) => {
      if (l.closed) return
      sum += dy
      if (Math.abs(sum) <= 50) return
      num1_lbl.text = String(Math.max(0, number(num1_lbl) + Math.sign(sum)))
      sum = 0
      l.clickMusic()
    })
    l.tapWrong(n.raceNode)
    begin()
  },
)
