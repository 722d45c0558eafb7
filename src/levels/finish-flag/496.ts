import { anywhere, bubble, FinishFlag, level, moveBy, person, pic, place, v, wordsOf } from '../kit/index.ts'
import { caughtInPlace } from '../kit/judge/timing.ts'

const REST = -350
/** Distance from the middle of the hand to the fingertip. */
const TIP = 48

export default level(
  496,
  FinishFlag,
  {
    title: '胖胖鼻子痒，帮他挖一挖！',
    nodes: {
      room: place('plain-yellow'),
      contentNode: anywhere(),
      face: person('pangpang', { pose: 'stand', face: 'pain' }, 0, -115, 640, { breathes: false, frames: [{ face: 'laugh' }] }),
      nose: pic('round-nose', 0, -63, 96),
      finger: pic('index-pointing-up-light', -180, REST, 190),
      says: bubble('阿……\n阿……', -262, 60, { size: 28, tail: 'right', wrong: '鼻子\n哭了！' }),
    },
    hint: '手指晃到鼻子正下方的时候，再点。',
    answer: '等手指晃到鼻子下面，点一下屏幕。',
    caption: '挖完记得洗手，也别请别人吃东西。',
    checks: { strokesAnywhere: true },
    solve(f, n) {
      for (let i = 0; i < 300 && Math.abs(n.finger.x + TIP) > 22; i++) f.wait(0.02)
      f.tap(n.contentNode)
      f.wait(0.5)
    },
    fail(f, n) {
      for (let i = 0; i < 300 && Math.abs(n.finger.x + TIP) < 160; i++) f.wait(0.02)
      f.tap(n.contentNode)
    },
  },
  (l, n) => {
    const { finger, nose } = n
    l.staysCalm(n.face)
    let speed = 1
    let isPoking = false
    l.each(() => {
      if (l.isEnd || isPoking) return
      if (Math.abs(finger.x) > 250 && finger.x * speed > 0) speed = -speed
      finger.x += 6 * speed
    })
    const isUnderNose = caughtInPlace(l, finger, () => Math.abs(finger.x + TIP - nose.x) < 60)
    n.contentNode.on('start', () => {
      if (l.isEnd || isPoking) return
      isPoking = true
      l.clickMusic()
      const isHit = isUnderNose()
      const distance = 190
      finger.run(moveBy(0, distance, 0.2))
      l.after(0.2, () => {
        if (isHit) {
          finger.x = nose.x - TIP
          return l.solve()
        }
        l.wrongOn(finger)
        finger.run(moveBy(0, -distance, 0.2))
        l.after(0.22, () => {
          isPoking = false
        })
      })
    })
    l.onRight = () => {
      l.sound('sneeze')
      n.face.frame(1)
      nose.run(l.pulse(1.15, { times: 3, seconds: 0.2 }))
      wordsOf(n.says).text = '舒服\n多了！'
      l.playRightAction(l.root, v(265, -140))
    }
  },
)
