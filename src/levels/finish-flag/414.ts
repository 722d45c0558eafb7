import {
  anywhere,
  box,
  bubble,
  call,
  FinishFlag,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'
import { caughtInPlace } from '../kit/judge/timing.ts'

const DOWN = 205
/** Distance from the hammer's middle to its striking head. */
const HEAD = -48
const STEP = 34
/** Angles of the hammer when it is raised and when it strikes. */
const [RAISED, FLAT] = [-15, -45]

export default level(
  414,
  FinishFlag,
  {
    title: '把钉子钉进木板！',
    nodes: {
      yard: place('meadow', { ground: -150 }),
      contentNode: anywhere(),
      worker: person('worker', { pose: 'think' }, -225, -215, 240, { frames: [{ pose: 'cheer' }] }),
      nail: pic('nail', 40, -222, 150),
      plank: pic('plank', 0, -312, 690),
      '#table': box(0, -640, 690, 620, { fill: '#c98a4b' }),
      sunNode: pic('hammer', -200, 110, 190, { angle: RAISED }),
      says: bubble('看准了再敲！', -205, -45, { size: 30, wrong: '钉子偷着乐！' }),
    },
    hint: '锤子晃到钉子正上方的时候，再点。',
    answer: '锤子晃到钉子上面时点一下屏幕，连着敲中三下。敲空了就得重来。',
    caption: '心急敲不了钉子，只敲得了手指。',
    solve(f, n) {
      for (let hits = 0; hits < 8; hits++) {
        for (let i = 0; i < 200 && Math.abs(n.sunNode.x + HEAD - n.nail.x) > 34; i++) f.wait(0.02)
        f.tap(n.contentNode)
        f.wait(0.7)
      }
    },
    fail(f, n) {
      for (let i = 0; i < 200 && Math.abs(n.sunNode.x + HEAD - n.nail.x) < 160; i++) f.wait(0.02)
      f.tap(n.contentNode)
    },
  },
  (l, n) => {
    const { sunNode: hammer, nail } = n
    let speed = 1
    let taps = 3
    let isStriking = false
    l.each(() => {
      if (l.isEnd || isStriking) return
      if (Math.abs(hammer.x) > 260 && hammer.x * speed > 0) speed = -speed
      hammer.x += 5 * speed
    })
    const isOverNail = caughtInPlace(l, hammer, () => Math.abs(hammer.x + HEAD - nail.x) < 70)
    n.contentNode.on('start', () => {
      if (l.isEnd || isStriking) return
      isStriking = true
      l.clickMusic()
      const isHit = isOverNail()
      const depth = DOWN - (isHit ? (taps - 3) * STEP : -90)
      hammer.run(
        par(moveBy(0, -depth, 0.15), turnTo(FLAT, 0.15)),
        call(() => land(isHit)),
        par(moveBy(0, depth, 0.25), turnTo(RAISED, 0.25)),
      )
      l.after(0.42, () => {
        isStriking = false
      })
    })
    function land(isHit: boolean) {
      if (!isHit) {
        nail.pos = l.home(nail)
        taps = 3
        l.playWrongAction(l.root, hammer.pos)
        return
      }
      l.sound('hammer')
      nail.y -= STEP
      if (--taps === 0) l.solve()
    }
    l.onRight = () => {
      n.worker.frame(1)
      wordsOf(n.says).text = '好手艺！'
      l.playRightAction(l.root, v(140, -185))
    }
  },
)
