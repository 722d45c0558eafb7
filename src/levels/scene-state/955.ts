import {
  box,
  bubble,
  hide,
  level,
  minds,
  moveBy,
  moveTo,
  NUDGE,
  noUse,
  onAnyGesture,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  swipe,
  text,
  wordsOf,
} from '../kit/index.ts'

export default level(
  955,
  SceneState,
  {
    title: '伐木叔想要最强的武器！',
    nodes: {
      wood: place('forest'),
      manNode: person('woodcutter', { pose: 'hips', face: 'worried' }, 30, -170, 310, {
        frames: [
          { pose: 'hips', wear: 'gasMask' },
          { pose: 'cheer', wear: 'gasMask' },
        ],
      }),
      bear: pic('bear-standing', -235, -170, 250, { scaleX: -1, button: ['onBtn', '1'] }),
      beaten: pic('bear-crying', -235, -175, 245, { hidden: true }),
      '#whiff': pic('smelly-cloud', 118, -262, 76),
      footNode: pic('hiking-boot', 75, -310, 110, { hidden: true, z: 1, area: [230, 130] }),
      fume: pic('smelly-cloud', 165, -170, 150, { hidden: true }),
      sockNode: pic('sock-with-holes', 165, -260, 130, { hidden: true, z: 2 }),
      chest: pic('chest-closed', 270, -365, 125, { button: ['onClick'] }),
      gunNode: pic('ray-gun', -60, -385, 110),
      hummerNode: pic('hammer', -215, -385, 100),
      maskNode: box(130, 95, 330, 150, { fill: '#8a5a2c', line: '#5f3a18', lineWidth: 8, round: 16, hidden: true }),
      gasMaskNode1: pic('gas-mask', 60, 95, 110, { hidden: true }),
      wordNode: box(130, 95, 300, 118, {
        fill: '#ffdf8a',
        round: 10,
        hidden: true,
        children: { '#words': text('别往右推！', 0, 0, 44) },
      }),
      gasMaskNode2: pic('gas-mask', 220, 95, 110, { hidden: true, z: 2 }),
      says: bubble('我什么都不怕！', -190, 45, { size: 28, by: 'bear' }),
      warns: bubble('闻晕了不赔！', 226, -32, { size: 28, by: 'manNode', tail: 'left', hidden: true }),
      rightNode: rightMark(-90, -290),
    },
    hint: '最强的武器一直穿在他脚上。先保护好鼻子！',
    answer: '打开箱子，把木牌往右推，给伐木叔戴上防毒面具，再点三下他的靴子。',
    caption: '袜子：三个月没洗，就为今天。',
    solve(f, n) {
      if (!n.maskNode.active) f.tap(n.chest)
      f.wait(0.3)
      if (n.wordNode.active && n.wordNode.visible) f.swipe(n.wordNode, 90, 0)
      f.wait(0.4)
      if (!n.footNode.active) f.drag(n.gasMaskNode2, n.manNode)
      for (let i = 0; i < 3 && !n.sockNode.active; i++) f.tap(n.footNode)
    },
    fail: (f, n) => f.tap(n.bear),
  },
  (l, n) => {
    const {
      gasMaskNode1: kept,
      gasMaskNode2: loose,
      wordNode: word,
      footNode: hikingBoot,
      manNode: woodcutter,
      sockNode: sock,
    } = n
    minds(l, n.bear, '不痛不痒！')
    let count = 0
    let step = 0
    swipe(l, word, 20, direction => {
      if (direction !== 'right' || step !== 1) return
      step = 2
      l.clickMusic()
      word.run(moveBy(200, 0, 0.1), hide)
      kept.run(moveTo(loose.x, loose.y, 0.1), hide)
      l.after(0.1, () => {
        loose.active = true
      })
    })
    onAnyGesture(l, n.chest)
    noUse(l, n.says, [
      [n.gunNode, '正好洗个澡！'],
      [n.hummerNode, '帮我挠痒痒？'],
    ])
    // Right, but too early: as long as the man's boots smell, a tap on him only brings a warning.
    l.tap(woodcutter, () => step < 3 && l.say(n.warns, 1.5))
    l.setTouch(loose, [
      {
        on: woodcutter,
        when: () => step === 2,
        run() {
          step = 3
          l.clickMusic()
          loose.active = false
          n.maskNode.active = false
          woodcutter.frame(1)
          hikingBoot.active = true
          l.pop(hikingBoot)
        },
      },
    ])
    onAnyGesture(l, hikingBoot, ({ maxDistance }) => {
      l.clickMusic()
      hikingBoot.run(l.shake(1, { seconds: 0.1 }))
      count += maxDistance > NUDGE ? 3 : 1
      if (step !== 3 || count < 3) return
      l.isEnd = true
      sock.active = true
      n.fume.active = true
      sock.run(l.pulse(1.2, { times: 2, seconds: 0.2 }))
      l.sound('yuck')
      woodcutter.frame(2)
      l.after(0.5, () => {
        l.swap(n.bear, n.beaten)
        wordsOf(n.says).text = '我投降，快收起来'
        l.playRightAction()
      })
    })
    return {
      onClick() {
        if (l.isEnd) return
        l.clickMusic()
        if (step > 0) return
        step = 1
        for (const node of [n.maskNode, kept, word]) l.appear(node, 0.1)
      },
    }
  },
)
