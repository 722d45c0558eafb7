import { bubble, FinishFlag, level, person, pic, place, starBurst, together, v, wordsOf } from '../kit/index.ts'

export default level(
  492,
  FinishFlag,
  {
    title: '来，击个掌！',
    nodes: {
      yard: place('playground'),
      friend: person('lele', { pose: 'cheer', face: 'happy' }, 0, -150, 350, { frames: [{ face: 'laugh' }] }),
      invitation: bubble('老师，来呀！', 0, 172, { wrong: '咦，没响？' }),
      hand: [pic('raised-hand-light', -162, 0, 190, { scaleX: -1 }), pic('raised-hand-light', 162, 0, 190)],
      stars: [starBurst(-162, 0), starBurst(162, 0)],
    },
    hint: '击掌要双手一起来，一根手指可不够。',
    answer: '用两根手指，同时按住他的两只手掌。',
    caption: '击掌免费，作业另算。',
    solve(f, n) {
      const lift = f.press(n.hand[0])
      f.other().tap(n.hand[1])
      lift()
    },
    fail: (f, n) => f.tap(n.hand[0]),
  },
  (l, n) => {
    l.rightPause = 1.5
    l.drag(n.hand, { moves: false, grab: () => l.clickMusic() })
    together(l, n.hand, {
      done: () => l.solve(),
      alone: hand => l.wrongOn(hand),
    })
    l.createResult(() => l.solve(), 'together')
    l.onRight = () => {
      l.sound('clap')
      for (const star of n.stars) star.active = true
      n.friend.frame(1)
      wordsOf(n.invitation).text = '啪！好样的！'
      l.playRightAction(l.root, v(190, -165))
    }
  },
)
