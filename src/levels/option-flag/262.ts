import { gameEvents } from '../../framework/events.ts'
import { bubble, level, minds, OptionFlag, onAnyGesture, onWord, person, pic, place, v, wiggle, wordsOf } from '../kit/index.ts'

const chick = (x: number, y: number, offstage = false) => pic('baby-chick', x, y, 104, { offstage })

export default level(
  262,
  OptionFlag,
  {
    title: '迅速点击全部：　　',
    nodes: {
      farm: place('meadow', { ground: 30 }),
      '#asked': onWord('　　', pic('baby-chick', 0, 4, 72, { z: 6 })),
      btnNode: [chick(-255, 90), chick(-20, 60), chick(230, 100), chick(-110, -110), chick(110, -100), chick(225, -290, true)],
      others: [
        pic('duck', -130, 70, 110),
        pic('duck', 110, 90, 110),
        pic('rooster', -255, -70, 130),
        pic('duck', -15, -270, 110),
      ],
      redNode: pic('rug', 225, -290, 190),
      farmer: person('farmer', { pose: 'think' }, -240, -310, 220, { frames: [{ pose: 'cheer' }] }),
      says: bubble('应该有六只', -55, -390, { tail: 'left', size: 30 }),
    },
    hint: '数一数，只看到五只小鸡。还有一只躲在哪儿？',
    answer: '点掉五只小鸡，再把红地毯拖开，点下面的第六只。别点鸭子！',
    caption: '小鸡：我在玩捉迷藏，你怎么能点我？',
    solve(f, n) {
      f.drag(n.redNode, [60, -380])
      for (const node of n.btnNode) if (node.active) f.tap(node)
    },
    fail: (f, n) => f.tap(n.others[0]),
  },
  (l, n) => {
    const found = new Set<unknown>()
    const wrong = (node: (typeof n.others)[number]) => {
      l.wrongOn(node)
      l.isPlaying = true
      l.after(1.5, () => gameEvents.emit('game_initLevel'))
    }
    l.rightPause = 1.5
    minds(l, n.farmer, '它不会叽叽叫！')
    for (const other of n.others) l.tap(other, () => wrong(other))
    l.drag(n.redNode, {
      drop({ tapped, nudged }) {
        if (tapped) wiggle(n.redNode)
        // Once the rug was moved, the chick lies on top of it and takes the taps.
        if (!nudged) n.btnNode[5].z = 1
      },
    })
    for (const one of n.btnNode) {
      onAnyGesture(l, one, () => {
        found.add(one)
        one.active = false
        l.sound('chick')
        if (found.size < 6) return
        n.farmer.frame(1)
        wordsOf(n.says).text = '都回窝啦！'
        l.playRightAction(l.root, v(0, -60))
      })
    }
  },
)
