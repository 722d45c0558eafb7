import {
  area,
  box,
  bubble,
  ClickEvent,
  drawing,
  isTap,
  level,
  person,
  pic,
  place,
  points,
  type Shape,
  text,
  v,
  wantsTap,
} from '../kit/index.ts'

const LENGTH = 35
/** The card on the scoreboard with the class's points. Its lifted lower edge shows that it can be turned. */
const leaf: Shape[] = [
  { box: [-78, -56, 156, 112], round: 12, fill: '#4b5170' },
  { box: [-78, -2, 156, 4], fill: '#2c2f52' },
  { outline: points('-78,-40 78,-40 88,-66 -88,-66'), fill: '#6b7aa5' },
  ...[-1, 1].map(
    (side): Shape => ({
      outline: [
        [98, side * 12],
        [130, side * 12],
        [114, side * 38],
      ],
      fill: '#7dffb0',
    }),
  ),
]
const [OURS, THEIRS] = [49, 52]

export default level(
  1142,
  ClickEvent,
  {
    title: '帮助班级赢得比赛！',
    nodes: {
      gym: place('gym'),
      '#board': box(0, 95, 600, 190, { fill: '#2c2f52', line: '#ffc93c', lineWidth: 8, round: 26 }),
      '#us': text('我方', -200, 155, 38, { colour: '#ffffff' }),
      '#them': text('对方', 200, 155, 38, { colour: '#ffffff' }),
      '#quarter': text('第四节：', -45, 155, 34, { colour: '#ffffff' }),
      time_lbl: text(`${LENGTH} s`, 70, 155, 40, { colour: '#ffe066' }),
      '#colon': text(':', 0, 75, 70, { colour: '#ffffff' }),
      '#leaf': drawing(leaf, -200, 75, [0, 0]),
      num1_lbl: text(String(OURS), -200, 75, 92, { colour: '#7dffb0' }),
      num2_lbl: text(String(THEIRS), 200, 75, 92, { colour: '#ff9db0' }),
      touchNode: area(-177, 75, 226, 150, { area: [226, 270] }),
      raceNode: pic('basketball', 20, -260, 100),
      ours: person('tiedan', { pose: 'run', face: 'pain' }, -200, -190, 290, { frames: [{ pose: 'lift', face: 'laugh' }] }),
      rival: person('qiang', { pose: 'hips', face: 'smirk' }, 215, -190, 300, { frames: [{ pose: 'cry', face: 'cry' }] }),
      toast1: bubble('看我连进\n三个！', 5, -80, { by: 'rival', hidden: true, size: 28 }),
      toast2: bubble('平局！\n再加一分', 5, -80, { by: 'ours', hidden: true, size: 28 }),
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
    const { time_lbl: timeLabel, num1_lbl: ourScore, num2_lbl: theirScore, toast1: boast, toast2: ourWords } = n
    let secondsLeft = LENGTH
    /** How far the finger went since the card last turned. */
    let travelled = 0
    let isTurned = false
    const pointsOn = (label: typeof ourScore) => Number(label.text)
    const rivalScores = () => {
      theirScore.text = String(pointsOn(theirScore) + 1)
      l.clickMusic()
    }
    n.touchNode.on('start', () => {
      travelled = 0
      isTurned = false
    })
    n.touchNode.on('move', ({ dy }) => {
      if (l.isEnd) return
      travelled += dy
      const turned = Math.trunc(travelled / 50)
      if (turned === 0) return
      travelled -= 50 * turned
      turn(turned)
    })
    // A short flick turns the card as well.
    n.touchNode.on('up', touch => {
      const isFlick = !isTurned && !isTap(touch) && travelled !== 0
      if (isFlick && !l.isEnd) turn(Math.sign(travelled))
    })
    // The arrows beside the card can be tapped, too.
    l.tap(n.touchNode, touch => {
      const { x, y } = n.touchNode.fromWorld(touch)
      // The touch area is higher than the card: strokes may begin beside the card, taps must hit it.
      if (Math.abs(y) <= 75) turn(x > 60 && y < 0 ? -1 : 1)
    })
    l.tapWrong(n.raceNode)
    l.onWrong(() => secondsLeft > 0 && l.say(boast, 1.5, '球是\n我的！'))
    wantsTap(l, n.raceNode)
    begin()

    function begin() {
      secondsLeft = LENGTH
      ourScore.text = String(OURS)
      theirScore.text = String(THEIRS)
      timeLabel.text = `${LENGTH} s`
      l.after(1, tick)
    }

    function tick() {
      if (l.isEnd) return
      if (secondsLeft === 0) return judge()
      timeLabel.text = `${--secondsLeft} s`
      l.sound('tick')
      if (secondsLeft === 6) {
        l.say(boast, 1.5, '看我连进\n三个！')
        for (const i of [1, 2, 3]) l.after(i * 0.3, rivalScores)
      }
      l.after(1, tick)
    }

    function judge() {
      if (pointsOn(ourScore) <= pointsOn(theirScore)) {
        if (pointsOn(ourScore) === pointsOn(theirScore)) l.say(ourWords, 1.5)
        else l.say(boast, 1.5, '承让\n承让！')
        l.wrongOn(n.ours)
        return l.after(1, begin)
      }
      l.isEnd = true
      l.sound('whistle')
      n.ours.frame(1)
      n.rival.frame(1)
      l.say(ourWords, undefined, '哈哈！\n我们赢了')
      l.after(0.4, () => l.playRightAction(l.root, v(20, -370)))
    }

    function turn(by: number) {
      ourScore.text = String(Math.max(0, pointsOn(ourScore) + by))
      isTurned = true
      l.clickMusic()
    }
  },
)
