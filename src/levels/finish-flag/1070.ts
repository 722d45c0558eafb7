import { GameData } from '../../data/index.ts'
import {
  bubble,
  drawing,
  FinishFlag,
  fadeOut,
  faintHands,
  forever,
  inTurn,
  isGivenTo,
  level,
  minds,
  moveTo,
  person,
  pic,
  place,
  points,
  quips,
  scaleTo,
  text,
  turnTo,
  v,
  wait,
  withTwoFingers,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1070,
  FinishFlag,
  {
    title: '王老师心里装着谁？',
    nodes: {
      room: place('corridor'),
      man: person('wang', { face: 'grumpy' }, 0, -150, 430, {
        frames: [
          { clothes: 'tShirt', face: 'shy' },
          { clothes: 'tShirt', face: 'laugh' },
        ],
      }),
      secret: pic('black-heart', 0, -195, 92, { opacity: 0, children: { '#what': text('？', 4, 2, 50, { colour: '#ffffff' }) } }),
      lightNode: drawing([{ outline: points('0,0 -245,170 -245,85'), fill: '#fff0a8b0' }], 210, -338, [0, 0], { scale: 0 }),
      heart: pic('red-heart', 0, -221, 165, {
        hidden: true,
        children: { playerName: text('你', 0, 8, 48, { colour: '#ffffff' }) },
      }),
      beat: pic('black-heart', 0, -196, 44),
      '#hands': faintHands(0, -205, 130),
      key: pic('old-key', -265, -375, 110),
      flashlight: pic('flashlight', 265, -375, 115),
      plaster: pic('adhesive-bandage', -265, -215, 100),
      says: bubble('我心里\n只有作业！', -215, 55, { tail: 1, size: 30 }),
    },
    hint: '他怀里有东西在扑通扑通跳。西装得两只手才拉得开。',
    answer: '两根手指按住王老师往两边拉开，再把手电筒拖到他心上。',
    caption: '嘴上说罚抄，心里全是你。',
    solve(f, n) {
      if (n.secret.opacity === 0) f.pinch(n.man, 40, 160)
      f.drag(n.flashlight, n.man)
    },
    fail: (f, n) => f.drag(n.flashlight, n.man),
  },
  (l, n) => {
    minds(l, n.man, '别动我的心！')
    const { man, flashlight, secret } = n
    const nickName = GameData.GetInstance().getNickName()
    if (nickName !== '自己') n.playerName.text = nickName.slice(0, 3)
    l.staysCalm(man)
    let isOpen = false
    const open = () => {
      if (isOpen) return
      isOpen = true
      l.sound('zipper')
      man.frame(1)
      n.beat.active = false
      secret.opacity = 255
      wordsOf(n.says).text = '太黑了，\n看不清！'
    }
    l.items({
      moves: [flashlight, n.key, n.plaster],
      fixed: [man],
      unjudged: [man],
      right: flashlight,
      finish(node, on) {
        if (node !== flashlight || on.length === 0) return false
        l.forgive(!isGivenTo(l, flashlight, man))
        return isOpen
      },
    })
    quips(l, flashlight, man, '西装厚着呢！')
    l.bothWays(flashlight, man, undefined, () => isOpen)
    withTwoFingers(l, man, open)
    inTurn(l, man, (_, isLast) => isLast && open())
    n.beat.run(forever(l.pulse(1.3, { times: 2, seconds: 0.24 }), wait(0.5)))
    l.createResult(open, 'spread')
    l.onRight = () => {
      l.sound('switch')
      flashlight.run(moveTo(255, -360, 0.2))
      flashlight.run(turnTo(-19, 0.2))
      n.lightNode.run(wait(0.2), scaleTo(1, 0.2))
      secret.run(wait(0.4), fadeOut(0.2))
      l.after(0.6, () => {
        man.frame(2)
        l.pop(n.heart)
        wordsOf(n.says).text = '哎呀，\n被发现了！'
        l.playRightAction(l.root, v(235, -115))
      })
    }
  },
)
