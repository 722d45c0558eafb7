import { bubble, FinishFlag, level, person, pic, place, type Vec, v, wordsOf } from '../kit/index.ts'

const START = 6
const ask = (count: number) => `按蓝色按钮${count}次！`

export default level(
  664,
  FinishFlag,
  {
    title: ask(START),
    nodes: {
      room: place('plain-orange'),
      blue: pic('push-button-blue', 0, -20, 270, { button: ['clickBtn'] }),
      bagArray: [
        pic('push-button', 34, 6, 262, { hidden: true }),
        pic('push-button-green', -230, -320, 150),
        pic('bubbles', 245, 110, 100),
      ],
      boy: person('tiedan', { pose: 'think' }, 225, -300, 230, { frames: [{ pose: 'cheer' }] }),
      says: bubble('眼睛看好了！', 10, -330, { tail: 'right', wrong: '说了按蓝的！' }),
    },
    hint: '蓝的怎么变红了？先别急着按。',
    answer: '按两次后会冒出一个红按钮盖住它，把红的拖开，再按四次蓝的。',
    caption: '手比眼睛快，心比手更快。',
    solve(f, n) {
      f.wait(1)
      for (let i = 0; i < 20 && !n.blue.parent!.child('right-mark'); i++) {
        if (n.bagArray[0].active) f.wait(0.6)
        if (n.bagArray[0].active && Math.abs(n.bagArray[0].x) < 200) f.drag(n.bagArray[0], [-235, 60])
        f.tap(n.blue)
      }
    },
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const [cover] = n.bagArray
    const title = l.root.part('title')
    let left = START
    let isSurprised = false
    l.init = () => {
      left = START
      title.text = ask(START)
      cover.active = false
      cover.pos = l.home(cover)
    }
    /** Whether the point hits the part of the blue button that shows beside the red one. */
    const peeps = (point: Vec) => {
      const { x, y } = cover.fromWorld(point)
      return x < -86 && y > 6 && n.blue.contains(point)
    }
    for (const node of n.bagArray) {
      l.drag(node, {
        top: true,
        drop({ tapped, to }) {
          if (tapped && node === cover && isSurprised) return
          isSurprised = false
          if (tapped && node === cover && peeps(to)) return clickBtn()
          if (tapped) l.wrongOn(node)
          l.clickMusic()
        },
      })
    }
    l.onRight = () => {
      // The red button may have been put down on them.
      for (const node of [n.boy, n.says]) node.order = 999
      n.boy.frame(1)
      l.sound('xiao')
      wordsOf(n.says).text = '没被骗！'
      l.playRightAction(l.root, v(20, -190))
    }
    // The red button pops up over the blue one. For 0.6 s taps are ignored, as they were meant for the blue one.
    const surprise = () => {
      isSurprised = true
      l.pop(cover, 0.2)
      l.after(0.6, () => {
        isSurprised = false
      })
    }
    return { clickBtn }

    function clickBtn() {
      if (l.ignoresTouches || isSurprised) return
      title.text = ask(--left)
      if (left === 4) surprise()
      l.clickMusic()
      if (left <= 0) l.solve()
    }
  },
)
