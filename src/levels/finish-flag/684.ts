import {
  bubble,
  call,
  distance,
  FinishFlag,
  forever,
  jumpBy,
  level,
  pic,
  picture,
  place,
  pushButton,
  scaleTo,
  seq,
  v,
  wordsOf,
} from '../kit/index.ts'

const FINISH = 255
/** Speeds of the duck and of the tortoise without and with its boost, in px a second. */
const [DUCK, SLOW, FAST] = [90, 26, 420]

export default level(
  684,
  FinishFlag,
  {
    title: '让乌龟赢！',
    nodes: {
      field: place('football-field', { ground: 20 }),
      finish: pic('finish-banner', FINISH, -5, 190, { button: ['clickMusic'] }),
      duck: pic('duck', -270, -10, 130, { scaleX: -1, frames: [picture('duck-beaten', 130)] }),
      tortoise: pic('tortoise-bare', -265, -160, 150, { children: { boost: pic('flame-jet', -110, 0, 90, { hidden: true }) } }),
      shell: pic('tortoise-shell', -272, -138, 130),
      says: bubble('壳好重……', -130, -270, { by: 'tortoise', tail: 'left', z: 1, wrong: '等等我……' }),
      goBtn: pushButton('开始', -120, -380, 210, { button: ['goBtn'] }),
      boostBtn: pushButton('加速', 140, -380, 210, { button: ['clickBtn'], face: '#f2625a', foot: '#c9485b' }),
    },
    hint: '背着房子跑步，谁也快不了。',
    answer: '点“开始”，马上把龟壳拖走，再点“加速”。',
    caption: '乌龟：跑赢了，就是有点冷。',
    solve(f, n) {
      f.wait(1)
      if (n.duck.x < -200) f.tap(n.goBtn)
      f.drag(n.shell, [0, 150])
      f.tap(n.boostBtn)
      f.wait(2)
    },
    fail(f, n) {
      f.tap(n.goBtn)
      f.wait(7)
    },
  },
  (l, n) => {
    const { duck, tortoise, shell, boost, goBtn: startButton } = n
    const label = startButton.children[0]!
    let isRunning = false
    let isCarrying = true
    let speed = SLOW
    l.rightPause = 0.8
    l.init = () => {
      for (const node of [duck, tortoise, shell]) node.pos = l.home(node)
      label.text = '开始'
      isCarrying = true
      speed = SLOW
      boost.active = false
    }
    // The tortoise's shell can be taken off before the race, and put back.
    l.drag(shell, {
      drop() {
        l.clickMusic()
        const back = { x: tortoise.x - 7, y: tortoise.y + 22 }
        isCarrying = distance(shell, back) < 45
        if (isCarrying) shell.at(back.x, back.y)
        else l.comeDown(shell, 0)
        wordsOf(n.says).text = isCarrying ? '壳好重……' : '好轻呀！'
      },
    })
    l.each(seconds => {
      if (!isRunning || l.isEnd) return
      duck.x += DUCK * seconds
      tortoise.x += speed * seconds
      if (isCarrying) shell.x += speed * seconds
      if (duck.x < FINISH && tortoise.x < FINISH) return
      isRunning = false
      duck.stop()
      duck.y = l.home(duck).y
      if (tortoise.x >= FINISH) l.solve()
      else {
        // It gets its shell back.
        wordsOf(n.says).text = '壳好重……'
        l.playWrongAction(tortoise, v(-25, 15), l.init)
      }
    })
    l.onRight = () => {
      l.sound('cheer')
      boost.active = false
      duck.frame(1)
      wordsOf(n.says).text = '我赢啦！'
      l.playRightAction(l.root, v(25, -170))
    }
    return {
      goBtn() {
        if (isRunning || l.isEnd) return
        isRunning = true
        label.text = '比赛中'
        l.clickMusic()
        duck.run(
          forever(
            seq(
              call(() => l.clickMusic()),
              jumpBy(0, 0, 0.3, { height: 30 }),
            ),
          ),
        )
      },
      clickBtn() {
        l.clickMusic()
        if (!isRunning || l.isEnd || isCarrying) return
        boost.active = true
        boost.run(forever(scaleTo(1, 0.1), scaleTo(0.9, 0.1)))
        l.sound('rocket')
        speed = FAST
      },
    }
  },
)
