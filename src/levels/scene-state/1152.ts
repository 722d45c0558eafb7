import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import {
  type Art,
  box,
  bubble,
  DOUBLE_TAP,
  level,
  moveTo,
  onAnswerGesture,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  text,
  wiggle,
} from '../kit/index.ts'

const columns = [-225, 0, 225] as const
const badge = (words: string, x: number, fill: string) =>
  box(x, -20, 116, 62, {
    fill,
    line: '#fffdf5',
    lineWidth: 5,
    round: 14,
    hidden: true,
    scale: 0,
    children: { '#class': text(words, 0, 0, 36) },
  })
/** The wigs, none of which sits straight. */
const wig = (art: Art, x: number, angle: number) => pic(art, x, -26, 172, { angle })
const naming = (x: number, code: string) =>
  box(x, -340, 150, 62, {
    fill: '#ff8a3d',
    line: '#fffdf5',
    lineWidth: 5,
    round: 22,
    button: ['onBtn', code],
    children: { '#name': text('就是他', 0, 0, 34) },
  })

export default level(
  1152,
  SceneState,
  {
    title: '抓到蹭体育课的学生。',
    nodes: {
      ground: place('playground'),
      men: [
        person('pangpang', { pose: 'stand', face: 'smile' }, columns[0], -155, 280, { frames: [{ face: 'laugh' }] }),
        person('tiedan', { pose: 'stand', face: 'shy' }, columns[1], -155, 280, {
          frames: [
            { pose: 'run', face: 'shock' },
            { pose: 'shrug', face: 'shy' },
          ],
        }),
        person('kid', { pose: 'stand', face: 'smile' }, columns[2], -155, 280, { frames: [{ face: 'laugh' }] }),
      ],
      bans: [badge('三班', columns[0], '#4fc479'), badge('五班', columns[1], '#f58fa6'), badge('三班', columns[2], '#4fc479')],
      hairs: [wig('wig-pink', columns[0], -9), wig('wig', columns[1], 10), wig('wig-curls', columns[2], -8)],
      names: [naming(columns[0], '1'), naming(columns[1], '3'), naming(columns[2], '2')],
      ball: pic('basketball', 112, -400, 80),
      says: bubble('老师，抓错啦！', -150, 128, { by: 'men0', size: 28, hidden: true }),
      rightNode: rightMark(columns[1], 120),
    },
    hint: '这几个发型，怎么都像是借来的？',
    answer: '把三顶假发都点掉，看看班牌，再点五班同学下面的“就是他”。',
    caption: '为了多上一节体育课，头发都豁出去了。',
    solve(f, n) {
      for (const hair of n.hairs) if (hair.active) f.tap(hair)
      f.wait(0.7)
      f.tap(n.names[1]!)
    },
    fail: (f, n) => f.tap(n.names[0]!),
  },
  (l, n) => {
    l.neutral = 3
    l.onWrong(() => l.say(n.says, 1.8))
    l.staysCalm(...n.men)
    l.setTouch(n.ball, [], { miss: 'wrong' })
    /** The pupils whose wigs were lifted, even if these are back on their heads. */
    const bare = new Set<number>()
    n.hairs.forEach((hair, i) => {
      const ban = n.bans[i]!
      const { x, y } = l.home(ban)
      let animation: { stop(): void } | undefined
      const slide = (to: number, size: number) => {
        animation?.stop()
        animation = ban.run(par(moveTo(x, to, 0.5), scaleTo(size, 0.4)))
      }
      onAnyGesture(l, hair, () => {
        hair.active = false
        ban.active = true
        slide(y - 210, 1)
        l.sound('scale')
        bare.add(i)
        for (const seen of [ban, n.men[i]!]) ignoreEarlyTaps(seen, DOUBLE_TAP.seconds)
      })
      l.tap(ban, () => {
        if (i === 1) return accuse(i)
        hair.active = true
        l.sound('curtain')
        slide(y, 0)
      })
    })
    onAnswerGesture(l, n.names[1]!, () => accuse(1))
    for (const [i, man] of n.men.entries()) onAnswerGesture(l, man, () => accuse(i))

    function accuse(i: number) {
      // Not all wigs were lifted yet: they wiggle.
      if (bare.size < n.hairs.length) for (const hair of n.hairs) wiggle(hair)
      else if (i === 1) catchHim()
      else l.wrongOn(n.men[i])
    }
    function catchHim() {
      l.isEnd = true
      l.sound('whistle')
      for (const man of n.men) man.frame(1)
      for (const node of [n.men[1], n.bans[1]]) node!.run(l.hop(2, { height: 20, silent: true }))
      n.says.active = false
      l.after(0.6, () => {
        n.men[1]!.frame(2)
        l.playRightAction()
      })
    }
  },
)
