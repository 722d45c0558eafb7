import {
  bubble,
  debounced,
  FinishFlag,
  level,
  minds,
  onAnyGesture,
  person,
  pic,
  picture,
  place,
  type Vec,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  694,
  FinishFlag,
  {
    title: '钻石藏在哪里？',
    nodes: {
      room: place('living-room', { ground: -120 }),
      diamond: pic('gem-stone', -200, -290, 96, { button: ['onBtn', '9'], offstage: true }),
      redCirle: pic('red-ring', -200, -290, 150, { hidden: true }),
      bagArray: [
        pic('potted-plant', -200, -265, 190),
        pic('wrapped-gift', 40, -290, 160, { frames: [picture('box-open', 160)] }),
        pic('teddy-bear', 245, -100, 150),
        pic('pillow', 120, -60, 140),
      ],
      lady: person('lady', { pose: 'cry' }, -78, 14, 270, { frames: [{ pose: 'cheer' }] }),
      says: bubble('我的钻石不见了', 180, 150, { tail: -2, size: 30 }),
    },
    hint: '礼物盒太明显了。谁能想到往花盆下面看？',
    answer: '把左边的花盆拖开，钻石就压在下面，点它。',
    caption: '小偷翻遍了抽屉，就是没想过浇花。',
    solve(f, n) {
      f.wait(1)
      f.drag(n.bagArray[0], [-250, 90])
      f.tap(n.diamond)
    },
    fail: (f, n) => f.drag(n.bagArray[1], [40, -100]),
  },
  (l, n) => {
    const [pot, gift] = n.bagArray
    let isOpen = false
    minds(l, n.lady, '盒子我早翻过了！')
    l.needsFlag = false
    l.rightCode = 9
    l.init = () => {
      isOpen = false
      gift.frame(0)
      for (const node of n.bagArray) node.pos = l.home(node)
    }
    onAnyGesture(l, n.diamond)
    const lift = debounced(l, () => {
      isOpen = !isOpen
      gift.frame(isOpen ? 1 : 0)
    })
    /** Whether the point lies beside the pot or the plant's stem, where the diamond behind them can be seen. */
    const isBeside = ({ x, y }: Vec) => Math.abs(x) > 46 || (Math.abs(x) > 12 && y > -26 && y < 2)
    for (const node of n.bagArray) {
      l.drag(node, {
        top: true,
        drop({ tapped, to }) {
          l.clickMusic()
          // What was let go before the wall stands at its foot, and does not cover the diamond again.
          l.comeDown(node, -20)
          const isOnDiamond = n.diamond.contains(to) && isBeside(pot.fromWorld(to))
          if (tapped && node === pot && isOnDiamond) return l.solve()
          if (node !== gift) return
          if (!tapped) return l.wrongOn(gift)
          lift()
        },
      })
    }
    l.onRight = () => {
      n.redCirle.active = true
      l.sound('sparkle')
      n.lady.frame(1)
      wordsOf(n.says).text = '找到啦！'
      l.playRightAction(l.root, v(-70, -170))
    }
  },
)
