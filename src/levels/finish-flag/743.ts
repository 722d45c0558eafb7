import {
  bubble,
  easeIn,
  expoOut,
  FinishFlag,
  headArt,
  level,
  minds,
  moveTo,
  NUDGE,
  par,
  person,
  pic,
  picture,
  place,
  quips,
  scaleTo,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  743,
  FinishFlag,
  {
    title: '给宝宝喂药！',
    nodes: {
      room: place('plain-blue'),
      baby: pic(headArt('baby', 'sing'), 60, -70, 320, {
        frames: [picture(headArt('baby', 'full'), 320)],
        children: { closed: pic(headArt('baby', 'grumpy'), 0, 0, 320) },
      }),
      bagArray: [
        pic('pill', -105, -370, 100, { z: 1 }),
        pic('poultry-leg', 38, -370, 130, { z: 1 }),
        pic('balloon', 170, -370, 110, { z: 1 }),
        pic('teddy-bear', 280, -375, 95, { z: 1 }),
      ],
      mother: person('mother', { pose: 'hug', face: 'worried' }, -228, -235, 280, { frames: [{ face: 'laugh' }] }),
      dream: pic('thought-bubble', 205, 128, 200, { children: { '#leg': pic('poultry-leg', 0, 18, 100) } }),
      says: bubble('一看见药就闭嘴', -190, 10, { size: 28 }),
    },
    hint: '什么东西能让他自己张开嘴？你有两只手。',
    answer: '一根手指按住鸡腿不放，宝宝张嘴，另一根手指把药拖进去。',
    caption: '鸡腿：我只是来当演员的。',
    solve(f, n) {
      const release = f.press(n.bagArray[1])
      f.other().drag(n.bagArray[0], n.baby)
      release()
    },
    fail: (f, n) => f.drag(n.bagArray[1], n.baby),
  },
  (l, n) => {
    minds(l, n.mother, '嘴闭着呢！')
    const [pill, lure] = n.bagArray
    const { baby, closed } = n
    const open = (opens: boolean) => {
      closed.active = !opens
      wordsOf(n.says).text = opens ? '张嘴了，快！' : '一看见药就闭嘴'
    }
    // Cancels the closing of the baby's mouth, which follows 0.6 s after the lure was let go.
    let cancel = () => {}
    let isHeld = false
    for (const leg of [lure, n.dream]) {
      leg.on('start', () => {
        isHeld = true
        cancel()
        if (!l.isEnd) open(true)
      })
      leg.on('up', () => {
        isHeld = false
        cancel = l.after(0.6, () => {
          if (!l.isEnd) open(false)
        })
      })
    }
    // Taking the pill while nobody holds the lure closes the baby's mouth: two fingers are needed.
    pill.on('start', () => {
      if (!l.isEnd && !isHeld) open(false)
    })
    // What he refuses gets its cross under his chin, not on his face.
    for (const item of n.bagArray) {
      item.on('up', ({ maxDistance }) => {
        const isRefused = maxDistance > NUDGE && (item === pill ? closed.active : !l.isHeld(pill))
        if (isRefused && baby.contains(item.toWorld())) l.playWrongAction(l.root, v(baby.x, -250))
      })
    }
    l.items({
      moves: n.bagArray,
      fixed: [baby],
      tapFree: true,
      right: pill,
      finish(node, on) {
        // Costs no heart: dropping the lure while the pill is still held, or anywhere but on the baby.
        l.forgive(node === lure && (l.isHeld(pill) || !baby.contains(lure.toWorld())))
        return node === pill && on.length > 0 && !closed.active
      },
    })
    quips(l, lure, baby, '真香！可我还没长牙！', { point: v(-120, 145) })
    l.createResult(() => l.solve(), 'twoFingers')
    l.onRight = () => {
      closed.active = false
      n.dream.active = false
      pill.run(par(moveTo(baby.x, baby.y - 104, 0.8, expoOut), scaleTo(0, 0.8, easeIn(2)), turnBy(720, 0.8)))
      l.after(0.8, () => {
        l.sound('gulp')
        baby.frame(1)
        n.mother.frame(1)
        wordsOf(n.says).text = '吃下去了！'
        l.playRightAction(l.root, v(250, 90))
      })
    }
  },
)
