import {
  bubble,
  ClickEvent,
  level,
  minds,
  moveTo,
  type Node,
  person,
  pic,
  place,
  pushButton,
  sayAside,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

const spots = [-60, -30, 0, 30, 60]

const BET = '谁赢谁的压岁钱\n多一倍！'

export default level(
  1357,
  ClickEvent,
  {
    title: '帮助妹妹赢得比赛！',
    nodes: {
      room: place('new-year', { ground: -165 }),
      sister: person('sister', { pose: 'sit', face: 'worried' }, -185, -60, 230, {
        frames: [
          { pose: 'sit', face: 'full' },
          { pose: 'cheer', face: 'laugh' },
          { pose: 'cry', face: 'cry' },
        ],
      }),
      rival: person('pangpang', { pose: 'sit', face: 'smirk' }, 185, -40, 290, {
        frames: [
          { pose: 'sit', face: 'full' },
          { pose: 'cry', face: 'cry' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      dish1: pic('plate', -185, -245, 250),
      dish2: pic('plate', 185, -245, 250),
      rivals: spots.map(x => pic('jiaozi', 185 + x * 1.3, -225, 66)),
      hers: spots.map((x, i) => pic('jiaozi', -185 + x * 1.5, i % 2 ? -195 : -240, 72, { z: 1 })),
      startBtn: pushButton('开始', 0, -390, 220),
      infoLblNode: text('比赛中……', 0, -307, 36, { hidden: true }),
      dialog: bubble(BET, 60, 150, { size: 26, by: 'rival' }),
      cheers: [
        bubble('我赢了～\n我赢了～', -75, 155, { size: 28, by: 'sister', hidden: true }),
        bubble('我赢了～\n我赢了～', 60, 150, { size: 28, by: 'rival', hidden: true }),
      ],
    },
    hint: '妹妹吃得慢，那就少吃几个。',
    answer: '先把妹妹盘子里的饺子拖几个到对手盘子里，再点“开始”。',
    caption: '对手：我怎么越吃越多？',
    solve(f, n) {
      f.wait(8)
      const others = n.hers.filter(node => node.x < 0)
      for (const node of others.slice(3)) f.drag(node, n.dish2)
      f.tap(n.startBtn)
      f.wait(6)
    },
    fail(f, n) {
      f.tap(n.startBtn)
      f.wait(6)
    },
  },
  (l, n) => {
    minds(l, n.sister, '压岁钱要飞了！')
    const { hers, rivals: rivalDumplings, sister, rival, dialog } = n
    const [herCheer, rivalCheer] = n.cheers as [Node, Node]
    const given = new Set<Node>()
    let isEating = false
    hers.forEach((node, i) => {
      l.prop(node, {
        onto: [n.dish2, rival],
        oneWay: true,
        grabSound: true,
        // Pulled too far to the right, a dumpling still lies on the rival's plate; at the lower edge it lies on nothing.
        bounds: { ...LEVEL_CARD, width: 651 },
        gate: () => !l.isPlaying && !given.has(node),
        done() {
          l.clickMusic()
          // The sister keeps her last dumpling: with none left there would be no race.
          if (given.size === hers.length - 1) return l.miss(node)
          given.add(node)
          node.run(moveTo(185 + (i - 2) * 28, -262, 0.1))
        },
      })
    })
    l.tapWrong(sister, rival)
    // The rival's dumplings cannot be taken.
    for (const node of rivalDumplings)
      node.on('up', () => {
        if (!l.ignoresTouches) sayAside(l, dialog, '别动我的饺子！', 2.5)
      })
    l.tap(n.startBtn, () => {
      if (l.isPlaying) return
      l.isPlaying = isEating = true
      l.clickMusic()
      l.swap(dialog, n.infoLblNode)
      const hersLeft = hers.filter(node => !given.has(node))
      const herTime = eat(sister, hersLeft, 1.2)
      const rivalTime = eat(rival, [...rivalDumplings, ...given], 0.8)
      l.after(Math.min(herTime, rivalTime), () => finish(herTime < rivalTime))
    })

    /** Lets somebody eat a dumpling every `pause` seconds; returns the seconds until the plate is empty. */
    function eat(eater: Node, plate: readonly Node[], pause: number) {
      plate.forEach((dumpling, i) => {
        l.after((i + 1) * pause, () => {
          if (!isEating) return
          l.clickMusic()
          dumpling.active = false
          eater.frame(1)
          eater.run(l.pulse(1.04, { seconds: 0.2 }))
        })
      })
      return (plate.length + 1) * pause
    }

    function finish(sisterWins: boolean) {
      isEating = false
      n.infoLblNode.active = false
      for (const eater of [sister, rival]) eater.frame(sisterWins ? 2 : 3)
      l.pop(sisterWins ? herCheer : rivalCheer)
      if (!sisterWins) {
        l.wrongOn(sister)
        l.after(1.6, startAgain)
        return
      }
      l.isEnd = true
      l.sound('yeah')
      sister.run(l.hop(2))
      l.after(1.2, () => l.playRightAction(l.root, v(0, -250)))
    }

    function startAgain() {
      wordsOf(dialog).text = given.size > 0 ? '才少吃一个？\n还是我快！' : BET
      given.clear()
      for (const dumpling of [...hers, ...rivalDumplings]) {
        dumpling.active = true
        dumpling.pos = l.home(dumpling)
      }
      for (const eater of [sister, rival]) eater.frame(0)
      l.swap(rivalCheer, dialog)
      l.isPlaying = false
    }
  },
)
