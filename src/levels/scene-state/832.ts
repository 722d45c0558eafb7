import {
  answerButtons,
  bubble,
  level,
  minds,
  moveBy,
  onWord,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  text,
} from '../kit/index.ts'

export default level(
  832,
  SceneState,
  {
    title: '英雄的能量又用　了，\n怎样让他复活？',
    nodes: {
      ground: place('park'),
      lightNode: pic('light-rays', 0, -75, 400, { hidden: true }),
      championNode1: person('champion', { pose: 'sit', face: 'dizzy' }, 0, -95, 260, { button: ['onBtn', '1'] }),
      championNode2: person('champion', { pose: 'cheer' }, 0, -85, 290, { hidden: true }),
      says: bubble('满格复活！', 0, 112, { by: 'championNode2', size: 30, hidden: true }),
      battery: pic('battery-empty', 120, 30, 80),
      heroineNode: person('heroine', { pose: 'raise', face: 'love' }, 222, -90, 280, { hidden: true }),
      heartNode: pic('red-heart', 222, -60, 90, { hidden: true }),
      textNode: onWord('　', text('光', 0, 0, 46, { z: 6, colour: '#ff8a3d', outline: '#fffdf5' })),
      ...answerButtons(['给他充电', '人工呼吸', '我不知道'], '为爱发电'),
      rightNode: rightMark(-200, 40),
    },
    hint: '能量用“光”了？那就把它还给英雄。',
    answer: '把题目里的“光”字拖到英雄身上。',
    caption: '用光了？不，是用“光”了。',
    solve: (f, n) => f.drag(n.textNode, n.championNode1),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    const { championNode1: drained, championNode2: hero, heartNode: heart, lightNode: glow } = n
    minds(l, drained, '正在关机……')
    replies(l, n.championNode1, '我不是开关……')
    const charge = () => {
      l.isEnd = true
      l.clickMusic()
      n.textNode.active = false
      revive()
    }
    l.setTouch(
      n.textNode,
      [drained, n.battery].map(on => ({ on, run: charge })),
    )
    l.tapCounts(drained)
    l.tap(
      n.videoBtnNode,
      l.video(n.videoBtnNode, () => {
        l.isEnd = true
        l.sound('kiss')
        n.heroineNode.active = true
        heart.active = true
        heart.run(moveBy(drained.x - n.heroineNode.x, 0, 0.5))
        l.after(0.5, () => {
          heart.active = false
        })
        l.after(0.8, revive)
      }),
    )

    function revive() {
      l.sound('scale')
      glow.active = true
      for (const node of [glow, drained]) node.run(l.pulse(1.2, { times: 3 }))
      l.after(1.2, () => {
        glow.active = false
        n.battery.active = false
        l.swap(drained, hero)
        l.say(n.says)
        hero.run(l.hop(2, { seconds: 0.4 }))
      })
      l.after(2, () => l.playRightAction())
    }
  },
)
