import { bubble, distance, FinishFlag, level, liesOn, onAnyGesture, person, pic, place, text, v, wordsOf } from '../kit/index.ts'

/** Distance from a melon's middle to its edge. */
const SKIN = 70
const melon = (x: number, y: number) => pic('whole-watermelon', x, y, 165)

export default level(
  520,
  FinishFlag,
  {
    title: '找到与众不同的西瓜。',
    nodes: {
      farm: place('field', { ground: 80 }),
      bagLabel: text('西瓜', 192, -88, 70, { colour: '#d8402f', outline: '#ffffff', button: ['onBtn', '2'], offstage: true }),
      bagArray: [melon(-185, 60), melon(0, 40), melon(175, -40), melon(-110, -130), melon(60, -160)],
      farmer: person('farmer', { pose: 'shrug' }, -225, -330, 210, { frames: [{ pose: 'cheer' }] }),
      says: bubble('个个都一样圆', 30, -350, { tail: 'left', size: 30, width: 270, wrong: '咚咚响，全熟了！' }),
    },
    hint: '哪个西瓜下面好像压着什么？这个可不能吃。',
    answer: '把西瓜一个个拖开，右边那个下面藏着“西瓜”两个字，点它。',
    caption: '不甜，但是绝对没有籽。',
    solve(f, n) {
      for (const node of [...n.bagArray].sort((a, b) => b.order - a.order))
        if (liesOn(node, n.bagLabel)) f.drag(node, [-235, 100])
      f.tap(n.bagLabel)
    },
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    l.needsFlag = false
    onAnyGesture(l, n.bagLabel)
    for (const node of n.bagArray) {
      l.drag(node, {
        top: true,
        drop({ tapped, from }) {
          const hides = liesOn(node, n.bagLabel)
          // Strokes of the word show beside the melon that covers it: a tap there means the word.
          const peeks = hides && distance(l.root.fromWorld(from), node) > SKIN
          if (tapped && peeks) l.solve(n.bagLabel)
          // A tap on a melon that covers the word may have meant the word: it costs nothing.
          else if (tapped && !hides) l.wrongOn(node)
          else l.clickMusic()
        },
      })
    }
    l.onRight = word => {
      // A melon may have been put down on any of them.
      for (const node of [word, n.farmer, n.says]) node.order = 999
      word.run(l.pulse(1.2, { times: 2 }))
      n.farmer.frame(1)
      l.sound('write')
      wordsOf(n.says).text = '这是我写的！'
      l.playRightAction(l.root, v(word.x + 60, word.y - 120))
    }
  },
)
