import { bubble, FinishFlag, level, moveTo, person, pic, picture, place, scaleTo, seq, turnTo, v, wordsOf } from '../kit/index.ts'

const chick = (x: number, y: number) => pic('baby-chick', x, y, 120)

export default level(
  452,
  FinishFlag,
  {
    title: '找到鸡妈妈！',
    nodes: {
      farm: place('farm', { ground: 25 }),
      hen: pic('rooster-mother', -470, -150, 260, { offstage: true }),
      bagArray: [
        chick(-90, 60),
        chick(60, 90),
        chick(-150, -70),
        chick(120, -60),
        pic('baby-chick', -10, -30, 120, {
          frames: [picture('front-facing-baby-chick', 130), picture('hatching-chick', 130), picture('baby-chick', 150)],
        }),
      ],
      girl: person('sister', { pose: 'think' }, 235, -310, 230, { frames: [{ pose: 'cheer' }] }),
      says: bubble('妈妈听不见它们', 0, -340, { tail: 'right', size: 30 }),
    },
    hint: '找不到妈妈，就让小鸡自己喊。先带它离开吵闹的伙伴。',
    answer: '把中间的小鸡拖到空地上，快速点它六下（三次双击），它一叫，妈妈就来了。',
    caption: '妈妈的耳朵，专门听自家的孩子。',
    solve(f, n) {
      f.drag(n.bagArray[4], [-210, -330])
      f.wait(1.1)
      for (let i = 0; i < 5; i++) f.tap(n.bagArray[4], 2)
    },
    fail: 'none',
  },
  (l, n) => {
    const small = n.bagArray[4]
    const others = n.bagArray.slice(0, 4)
    let isClick = false
    let finshNum = 0
    let first = -1
    let isDouble = false
    let now = 0
    l.each(seconds => {
      now += seconds
    })
    l.drag(small, {
      top: true,
      grow: true,
      grab() {
        if (first < 0) first = now
        else {
          isDouble = now - first <= 1
          first = isDouble ? -1 : now
        }
      },
      drop({ tapped }) {
        l.sound('chick')
        isClick ||= others.every(one => Math.abs(one.x - small.x) > 90 || Math.abs(one.y - small.y) > 90)
        if (!tapped || !isClick || !isDouble) return
        isDouble = false
        small.frame(++finshNum)
        if (finshNum < 3) return
        l.isFinsh = true
        l.onBtn(null, 2)
      },
    })
    l.onRight = () => {
      const { hen } = n
      l.sound('hen')
      hen.run(
        turnTo(-15, 0),
        moveTo(-240, -150, 0.3),
        turnTo(0, 0.1),
        ...[1, 2, 3].map(() => seq(scaleTo(1.1, 0.2), scaleTo(1, 0.1))),
      )
      l.after(1.3, () => {
        n.girl.frame(1)
        wordsOf(n.says).text = '妈妈来了！'
        l.playRightAction(l.root, v(60, -190))
      })
    }
  },
)
