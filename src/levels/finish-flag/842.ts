import { common } from '../../framework/common.ts'
import type { Clip } from '../../sound/index.ts'
import {
  type Action,
  bubble,
  call,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  group,
  level,
  moveBy,
  moveTo,
  type Node,
  NUDGE,
  par,
  person,
  pic,
  picture,
  place,
  pushButton,
  quipsAtTouch,
  randomInt,
  sayAside,
  scaleTo,
  type Touch,
  type Vec,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

const option = (words: string, x: number, y: number) => pushButton(words, x, y, 290, { face: '#d9487a', foot: '#a92f5b' })

interface Swarm {
  count: number
  /** Seconds from one to the next. */
  gap: number
  clip?: Clip
  /** Where the next one begins. */
  from: () => Vec
  flight: readonly Action[]
}

/** A random point, counted from the mermaid. */
const near = (low: number, high: number, x = 0) => v(x + randomInt(-100, 100), randomInt(low, high))

export default level(
  842,
  FinishFlag,
  {
    title: '如何向美人鱼\n表达心意？',
    nodes: {
      beach: place('beach'),
      prince: person('prince', { pose: 'hold', hold: 'nothing', face: 'shy' }, -210, -85, 290, {
        frames: [{ pose: 'hug', face: 'happy' }],
      }),
      beat: pic('red-heart', -210, -112, 34),
      mermaid: person('mermaid', { pose: 'stand', face: 'neutral' }, 200, -85, 290, {
        frames: [{ face: 'bored' }, { pose: 'hold', hold: 'red-heart', face: 'love' }],
      }),
      words: bubble('你想说什么呀？', 175, 110, { size: 30, z: 1 }),
      thump: bubble('心怦怦跳……', -200, 160, { by: 'prince', size: 30 }),
      kisses: option('送飞吻', -160, -288),
      cash: option('撒钱', 160, -288),
      roses: option('送她花', -160, -394),
      cashBouquet: option('贝壳花束', 160, -394),
      videoIcon: pic('video-mark', 285, -365, 46),
      wen: pic('face-blowing-a-kiss', 0, 0, 80, { hidden: true, frames: [picture('rose', 80)] }),
      money: pic('bank-note', 0, 0, 90, { hidden: true }),
      wenBox: group(200, -60),
      flower2: group(-70, -100, {
        opacity: 0,
        children: {
          '#flowers': pic('bouquet', 0, 0, 150),
          '#shells': [pic('spiral-shell', -30, 40, 56, { angle: -20 }), pic('spiral-shell', 34, 40, 56, { angle: 20 })],
        },
      }),
      heart: pic('red-heart', -75, -90, 120, { hidden: true }),
    },
    hint: '“心意”藏在谁的心里？',
    answer: '连点王子三下，把跳出来的心拖给美人鱼。',
    caption: '真心不打折，也不用包邮。',
    solve(f, n) {
      if (!n.heart.active) f.tap(n.prince, 3)
      f.wait(0.2)
      f.drag(n.heart, n.mermaid)
    },
    fail: (f, n) => f.tap(n.cash),
  },
  (l, n) => {
    const { prince, beat, heart, mermaid, wen: kissOrRose } = n
    const hasVideos = common.getConditionByTag('levelVideoIcon')
    let knocks = 0
    /** A present flies to the mermaid: no other one is offered meanwhile, but the heart can be. */
    let isFlying = false
    n.videoIcon.active = hasVideos
    beat.run(forever(l.pulse(1.3, { seconds: 0.6 })))

    prince.on('up', touch => {
      if (l.ignoresTouches || isFlying) return
      l.clickMusic()
      beat.scale *= 1.3
      if (!heart.active) knock(touch)
    })
    l.items({ moves: [heart], fixed: [mermaid], unjudged: [heart], right: heart, goal: mermaid })
    // A tap on the prince and then on her means to give her his heart, though it is still to come out.
    l.belongsTo(prince, mermaid)
    l.tapCounts(mermaid)
    l.onRight = () => {
      l.sound('kiss')
      heart.run(par(moveTo(mermaid.x, mermaid.y - 50, 0.2), scaleTo(0.4, 0.2)))
      l.after(0.2, () => {
        heart.active = false
        n.flower2.active = false
        n.wenBox.active = false
        mermaid.frame(2)
        prince.frame(1)
        wordsOf(n.words).text = '我收下啦！'
        l.playRightAction(l.root, v(-5, -60))
      })
    }

    if (!hasVideos) quipsAtTouch(l, n.cashBouquet, mermaid, '贝壳我家多呢！')
    offer(n.kisses, blowKisses)
    offer(n.cash, throwMoney)
    offer(n.roses, sendRoses)
    offer(n.cashBouquet, () => (hasVideos ? l.lookVideo(giveBouquet) : l.wrongOn(n.cashBouquet)))

    /** A pull brings out the prince's heart at once, taps only at the third one. */
    function knock(touch: Touch) {
      knocks++
      if (knocks < 3 && touch.maxDistance <= NUDGE) return
      // A single stroke can bring the heart from the prince to the mermaid.
      const isGiven = mermaid.isUnder(touch) && beat.isBeside({ x: touch.startX, y: touch.startY }, 30)
      beat.active = false
      n.thump.active = false
      heart.active = true
      heart.run(l.pulse(1.3, { times: 2, seconds: 0.2 }))
      if (isGiven) l.solve()
    }

    function offer(button: Node, give: () => void) {
      l.tap(button, () => {
        if (isFlying) return
        l.clickMusic()
        give()
      })
    }
    function blowKisses() {
      kissOrRose.frame(0)
      surround('kiss')
      refuse('别闹，痒！')
    }
    function throwMoney() {
      const fall = [fadeIn(0), moveBy(0, -300, 0.5), fadeOut(0.3)]
      fly(n.money, { count: 20, gap: 0.1, clip: 'movra_dasp_btn', from: () => near(0, 200), flight: fall })
      refuse('我又不上岸花。', 2.4)
    }
    function sendRoses() {
      kissOrRose.frame(1)
      surround('flower')
      refuse('我只会养鱼呀。')
    }
    function giveBouquet() {
      const flight = [par(moveBy(300, 0, 0.3), fadeIn(0.3)), wait(0.5), fadeOut(0.3)]
      kissOrRose.frame(1)
      n.flower2.run(fadeIn(0.3))
      fly(kissOrRose, { count: 10, gap: 0.1, clip: 'movra_dasp_btn', from: () => near(-200, 0, -300), flight })
      whenFlown(2, () => l.solve())
    }

    /** Kisses or roses fly over from the prince and surround the mermaid. */
    function surround(clip: Clip) {
      const over = [par(fadeIn(0.3), moveBy(300, 0, 0.5)), fadeOut(0.3)]
      const around = [fadeIn(0.3), wait(0.5), fadeOut(0.3)]
      fly(kissOrRose, { count: 5, gap: 0.3, clip, from: () => v(-360, -71), flight: over })
      fly(kissOrRose, { count: 10, gap: 0.1, from: () => near(-100, 100), flight: around })
    }
    /** Shows copies of a picture one after the other. */
    function fly(sample: Node, { count, gap, clip, from, flight }: Swarm) {
      for (let i = 0; i < count; i++) {
        const copy = n.wenBox.add(sample.copy())
        copy.set({ pos: from(), active: true, opacity: 0 })
        copy.run(
          wait(gap * i),
          call(() => clip && l.sound(clip)),
          ...flight,
        )
      }
    }
    function refuse(words: string, seconds = 2) {
      mermaid.frame(1)
      sayAside(l, n.words, words, seconds + 1)
      whenFlown(seconds, () => {
        mermaid.frame(0)
        l.wrongOn(mermaid)
      })
    }
    function whenFlown(seconds: number, then: () => void) {
      isFlying = true
      l.after(seconds, () => {
        isFlying = false
        n.wenBox.removeChildren()
        if (!l.isEnd) then()
      })
    }
  },
)
