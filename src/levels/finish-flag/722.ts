import {
  bubble,
  FinishFlag,
  leadsTo,
  level,
  minds,
  onAnyGesture,
  person,
  pic,
  picture,
  place,
  pushButton,
  type Shape,
  type Touch,
  v,
  wordsOf,
} from '../kit/index.ts'

const signs = ['victory-hand-medium-light', 'raised-fist-medium-light', 'raised-hand-medium-light'] as const

const BOAST = '你出什么我都看得见'

/** The plug without its pins, which are in the socket. */
const inSocket: Shape = { box: [-60, -60, 89, 120] }

export default level(
  722,
  FinishFlag,
  {
    title: '我一定要赢！',
    nodes: {
      room: place('computer-room'),
      robotSprite: pic('robot-awake', 90, -60, 290, { frames: [picture('robot-off', 290)] }),
      fingerSprite: pic('raised-fist-medium-light', -90, 20, 120, { frames: signs.map(sign => picture(sign, 120)) }),
      socket: pic('socket', 275, -10, 110, {
        area: [150, 150],
        children: { plug: pic('plug', 0, 10, 120, { mask: { shapes: [inSocket] } }) },
      }),
      boy: person('xiaoming', { pose: 'hips', face: 'angry' }, -238, -155, 240, { frames: [{ pose: 'hug', face: 'laugh' }] }),
      says: bubble(BOAST, -120, 165, { by: 'robotSprite', tail: 'right', size: 26 }),
      signs: signs.map((sign, i) =>
        pic(sign, i * 140 - 265, -350, 105, {
          button: ['clickBtn', String(i)],
          children: { '#ring': pic('red-ring', 0, 0, 135, { hidden: true }) },
        }),
      ),
      goBtn: pushButton('出拳', 220, -350, 190, { button: ['goBtn'] }),
    },
    hint: '机器人最怕什么？没电。',
    answer: '把墙上的插头拔掉；再选“布”，点“出拳”。',
    caption: '机器人：这局不算，我没电了。',
    solve(f, n) {
      f.wait(1)
      f.swipe(n.socket, -90, 0)
      f.tap(n.signs[2]!)
      f.tap(n.goBtn)
    },
    fail(f, n) {
      f.tap(n.signs[0]!)
      f.tap(n.goBtn)
    },
  },
  (l, n) => {
    const { robotSprite: robotAwake, fingerSprite: raisedFistMediumLight } = n
    let chosen = -1
    let isRunning = false
    let isPlaying = false
    const choose = (sign: number) => {
      chosen = sign
      n.signs.forEach((node, i) => {
        node.part('#ring').active = i === sign
      })
    }
    l.init = () => {
      choose(-1)
      isRunning = false
      isPlaying = false
      robotAwake.frame(0)
      wordsOf(n.says).text = BOAST
      raisedFistMediumLight.frame(0)
      n.plug.active = true
    }
    leadsTo(l, robotAwake, n.socket)
    minds(l, n.boy, '手抽筋了！')
    for (const sign of n.signs) onAnyGesture(l, sign)
    onAnyGesture(l, n.socket, () => {
      if (isRunning || isPlaying) return
      l.clickMusic()
      isRunning = true
      robotAwake.frame(1)
      wordsOf(n.says).text = '我看得……滋……'
      n.plug.active = false
    })
    l.onRight = () => {
      l.sound('cheer')
      n.boy.frame(1)
      wordsOf(n.says).text = '你……赢……了'
      l.playRightAction(l.root, v(-20, -210))
    }
    return {
      clickBtn(_: Touch, data: string) {
        if (l.isEnd || isPlaying || Number(data) === chosen) return
        l.clickMusic()
        choose(Number(data))
      },
      goBtn() {
        if (l.isEnd || isPlaying) return
        l.clickMusic()
        if (chosen < 0) return
        isPlaying = true
        if (isRunning) return chosen === 2 ? l.solve() : l.wrongOn(raisedFistMediumLight)
        for (let i = 0; i < 10; i++)
          l.after(i * 0.03, () => raisedFistMediumLight.frame(1 + (i === 9 ? (chosen + 1) % 3 : i % 3)))
        l.after(0.3, () => l.wrongOn(raisedFistMediumLight))
      },
    }
  },
)
