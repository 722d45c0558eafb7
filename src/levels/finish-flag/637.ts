import {
  bubble,
  easeIn,
  FinishFlag,
  headArt,
  leadsTo,
  level,
  liesOn,
  moveBy,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

/** Speed of the zombies in px a second, while the boy is held. */
const SPEED = 150

const BEGS = '作业……借我抄……'

export default level(
  637,
  FinishFlag,
  {
    title: '僵尸来了，快上车！',
    nodes: {
      street: place('night', { ground: -5 }),
      bagArray: [
        person('tiedan', { pose: 'run', face: 'shock' }, -235, -330, 190),
        person('zombie', { pose: 'raise' }, -230, 60, 210),
        person('zombie', { pose: 'raise', hair: '#8a4b2b' }, 20, 90, 210),
        person('zombie', { pose: 'raise', hair: '#c2703a' }, 240, 70, 210),
        pic('bus', 215, -310, 230, {
          scaleX: -1,
          children: { '#rider': pic(headArt('tiedan', 'laugh'), 15, 24, 50, { hidden: true }) },
        }),
      ],
      says: bubble(BEGS, -42, -110, { by: 'bagArray1', size: 30, wrong: '抓到！作业拿来！' }),
    },
    hint: '你一动，他们就追。别停，绕着走。',
    answer: '按住铁蛋，沿着最下面快快地拖到右边的车上。',
    caption: '僵尸：别跑，我只是想抄作业。',
    solve: (f, n) => f.drag(n.bagArray[0], [205, -320]),
    fail(f, n) {
      f.drag(n.bagArray[0], [-230, 20])
    },
  },
  (l, n) => {
    const [boy, ...others] = n.bagArray
    const bus = n.bagArray[4]
    let isRunning = false
    const reset = () => {
      l.isPlaying = false
      for (const node of n.bagArray) node.pos = l.home(node)
    }
    l.init = reset
    l.drag(boy, {
      top: true,
      grab() {
        isRunning = true
        wordsOf(n.says).text = BEGS
      },
      drop() {
        isRunning = false
        l.clickMusic()
      },
    })
    leadsTo(l, others, boy)
    l.each(seconds => {
      if (l.ignoresTouches || !isRunning) return
      for (const zombie of others.slice(0, 3)) {
        const [dx, dy] = [boy.x - zombie.x, boy.y - zombie.y]
        const far = Math.hypot(dx, dy) || 1
        zombie.at(zombie.x + (dx / far) * SPEED * seconds, zombie.y + (dy / far) * SPEED * seconds)
      }
      const hit = others.find(node => liesOn(boy, node))
      if (!hit) return
      isRunning = false
      if (hit === bus) return l.solve()
      l.wrongOn(boy)
      l.isPlaying = true
    })
    l.onRight = () => {
      boy.active = false
      bus.children[0]!.active = true
      n.says.active = false
      l.sound('carHorn')
      bus.run(l.hop(2, { seconds: 0.24, height: 16, silent: true }), moveBy(600, 0, 0.9, easeIn(2)))
      l.after(0.9, () => {
        wordsOf(n.says).text = '别走啊……'
        n.says.active = true
        l.playRightAction(l.root, v(60, -320))
      })
    }
  },
)
