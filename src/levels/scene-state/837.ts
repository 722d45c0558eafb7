import {
  bubble,
  level,
  minds,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  quips,
  rightMark,
  SceneState,
  TAP_SLOP,
  trembles,
  turns,
} from '../kit/index.ts'

export default level(
  837,
  SceneState,
  {
    title: '让胖胖变身成英雄！',
    nodes: {
      room: place('toy-room'),
      childrenNode: person('pangpang', { pose: 'stand', face: 'happy' }, 0, -120, 300),
      championNode: person('pangpang', { pose: 'cheer', clothes: 'hero' }, 0, -110, 330, { hidden: true }),
      wish: bubble('我也想当英雄！', 0, 120, { size: 32 }),
      magicWandkNode: pic('wand-idle', -255, -365, 150),
      zzz: pic('zzz', -175, -290, 56),
      magicWandkNode1: pic('light-rays', -255, -320, 190, { hidden: true, children: { '#wand': pic('magic-wand', 0, 0, 130) } }),
      eggNode: pic('egg', 255, -365, 130),
      eggNode1: pic('hero-egg', 255, -360, 150, { hidden: true }),
      bookNode: pic('green-book', -85, -370, 120, { button: ['onBtn', '1'] }),
      drumstickNode: pic('poultry-leg', 85, -370, 120),
      rightNode: rightMark(245, -60),
    },
    hint: '魔法棒睡着了。敲醒它，再去碰碰那颗蛋。',
    answer: '点魔法棒三下，把它拖到蛋上，再把变了样的蛋拖给胖胖。',
    caption: '变身成功，鸡腿照吃。',
    solve(f, n) {
      while (!n.magicWandkNode1.active && n.eggNode.active) f.tap(n.magicWandkNode)
      f.wait(0.3)
      if (n.eggNode.active) f.drag(n.magicWandkNode1, n.eggNode)
      f.drag(n.eggNode1, n.childrenNode)
    },
    fail: (f, n) => f.tap(n.bookNode),
  },
  (l, n) => {
    const { childrenNode: child, championNode: hero, magicWandkNode: wand, magicWandkNode1: charged, eggNode: egg } = n
    minds(l, child, '我不当书虫！')
    quips(l, n.drumstickNode, child, '鸡腿飞不起来！')
    quips(l, n.bookNode, child, '书里没写我呀！')
    let knocks = 0
    let isAwake = false
    l.setTouch([wand, n.bookNode, n.drumstickNode, egg])
    turns(wand, () => {
      knocks = Math.min(knocks + 1, 2)
    })
    // Striking with the wand, or shaking it, counts like a tap. After a stroke the wand first returns to its place.
    onAnyGesture(l, wand, ({ maxDistance }) => (maxDistance > TAP_SLOP ? l.after(0.15, knock) : knock()))
    l.setTouch(charged, [
      {
        on: egg,
        run() {
          l.clickMusic()
          l.sound('sparkle')
          charged.active = false
          l.swap(egg, n.eggNode1)
        },
      },
    ])
    l.setTouch(n.eggNode1, [
      {
        on: child,
        run() {
          l.isEnd = true
          l.sound('jump')
          n.eggNode1.active = false
          l.swap(child, hero)
          hero.run(l.hop(2, { seconds: 0.4 }))
          l.say(n.wish, undefined, '我就是英雄！')
          l.after(0.9, () => l.playRightAction())
        },
      },
    ])

    function knock() {
      if (isAwake || l.ignoresTouches) return
      l.clickMusic()
      wand.run(l.shake(2, { distance: 8, seconds: 0.08 }))
      if (++knocks < 3) return
      n.zzz.active = false
      isAwake = true
      l.sound('magic')
      charged.active = true
      charged.run(moveBy(0, -50, 0.2))
      l.setHome(charged, l.home(wand))
      l.after(0.2, () => {
        wand.active = false
        trembles(l, egg, 2)
      })
    }
  },
)
