import {
  bubble,
  FinishFlag,
  level,
  moveTo,
  person,
  pic,
  picture,
  place,
  scaleTo,
  seq,
  text,
  turnTo,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

/** At this distance from the others the small chick counts as away from them. */
const APART = 90

const chick = (x: number, y: number) => pic('baby-chick', x, y, 120)

export default level(
  452,
  FinishFlag,
  {
    title: '找到鸡妈妈！',
    nodes: {
      farm: place('farm', { ground: -20 }),
      hen: pic('rooster-mother', -470, -70, 250, { offstage: true }),
      bagArray: [
        chick(-30, 15),
        chick(215, 15),
        chick(-40, -165),
        chick(205, -150),
        pic('chick-peeping', 85, -75, 150, {
          frames: [picture('chick-calling', 165), picture('chick-shouting', 180), picture('chick-shouting', 200)],
        }),
      ],
      noise: [text('叽叽', -30, 90, 30), text('喳喳', 215, 90, 30), text('叽喳', -40, -90, 30), text('叽叽', 205, -75, 30)],
      calls: bubble('妈……', 88, 42, { by: 'bagArray4', size: 24 }),
      girl: person('sister', { pose: 'think' }, 260, -335, 180, { frames: [{ pose: 'cheer' }] }),
      says: bubble('太吵，妈妈听不见', 20, -365, { tail: 'right', size: 30 }),
    },
    hint: '中间那只一直在喊妈妈。带它去安静的地方，再点点它！',
    answer: '把中间的小鸡拖到空地上，飞快地点它六下，它一叫，妈妈就来了。',
    caption: '妈妈的耳朵，专门听自家的孩子。',
    solve(f, n) {
      f.drag(n.bagArray[4], [-210, -330])
      f.wait(1.1)
      for (let i = 0; i < 5; i++) f.tap(n.bagArray[4], 2)
    },
    fail: 'none',
  },
  (l, n) => {
    const [, , , , small] = n.bagArray
    const others = n.bagArray.slice(0, 4)
    let time = 0
    /** When the last tap came that still waits for a second one. */
    let tapped: number | undefined
    let isQuick = false
    let isApart = false
    let calls = 0
    l.each(seconds => {
      time += seconds
    })
    others.forEach((chick, i) => {
      l.drag(chick, {
        moves: false,
        drop() {
          l.sound('chick')
          wiggle(chick)
          wiggle(n.noise[i]!)
        },
      })
    })
    l.tap(n.calls, () => {
      l.sound('chick')
      listen()
      call()
    })
    l.drag(small, {
      top: true,
      grab: listen,
      drop(stroke) {
        l.sound('chick')
        if (!isApart && !(isAmong('x') && isAmong('y'))) {
          isApart = true
          wordsOf(n.calls).text = '妈妈！'
          wordsOf(n.says).text = '再大声点，连着喊'
        }
        if (stroke.tapped) call()
      },
    })
    l.onRight = () => {
      const { hen } = n
      n.calls.active = false
      l.sound('hen')
      hen.run(
        turnTo(-15, 0),
        moveTo(-225, -70, 0.3),
        turnTo(0, 0.1),
        ...[1, 2, 3].map(() => seq(scaleTo(1.1, 0.2), scaleTo(1, 0.1))),
      )
      l.after(0.4, () => {
        n.girl.frame(1)
        wordsOf(n.says).text = '妈妈来了！'
        // It need not shout any more, and runs to her, also out from behind her or the words.
        small.frame(0)
        small.run(moveTo(-210, -240, 0.3), l.hop(2, { height: 20, silent: true }))
      })
      l.after(1.3, () => l.playRightAction(l.root, v(90, -250)))
    }

    function isAmong(axis: 'x' | 'y') {
      const all = others.map(chick => chick[axis])
      return small[axis] > Math.min(...all) - APART && small[axis] < Math.max(...all) + APART
    }
    /** Two touches in quick succession make one loud call. */
    function listen() {
      if (tapped !== undefined) isQuick = time - tapped <= 1.5
      tapped = tapped !== undefined && isQuick ? undefined : time
    }
    function call() {
      small.run(l.hop(1, { height: 20, silent: true }))
      if (!isApart || !isQuick) return
      isQuick = false
      small.frame(++calls)
      if (calls >= 3) l.solve()
    }
  },
)
