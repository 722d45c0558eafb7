import {
  box,
  ControlNode,
  level,
  minds,
  moveBy,
  person,
  pic,
  place,
  quips,
  starBurst,
  text,
  trembles,
  v,
  wantsTap,
  wiggle,
} from '../kit/index.ts'

export default level(
  1246,
  ControlNode,
  {
    title: '帮助我班取得胜利！',
    nodes: {
      ground: place('playground'),
      theirs: text('对方', -180, 130, 46, { colour: '#f2625a' }),
      ours: text('我方', 200, 130, 46, { colour: '#2f8be6' }),
      '#winningLine': box(84, -325, 12, 80, { fill: '#ffffff' }),
      '#pennant': pic('triangular-flag', 114, -248, 80),
      touchErrorNode: [
        person('bully', { pose: 'pull', face: 'evil' }, -228, -215, 240, { frames: [{ pose: 'shrug', face: 'shock' }] }),
        person('pangpang', { pose: 'pull', face: 'laugh' }, -118, -225, 240, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      ],
      team: person('xiaoming', { pose: 'pull', flip: true }, 225, -220, 240, { frames: [{ pose: 'cheer', hold: 'trophy' }] }),
      rope: pic('rope', 25, -258, 560, { scaleY: 0.55, area: [560, 176] }),
      marker: pic('ribbon-knot', -50, -280, 110),
      stars: starBurst(225, -50),
      props: [pic('hamburger', -120, -390, 96), pic('dumbbell', 265, -395, 100)],
    },
    hint: '裁判看的不是力气，是红绸带在哪一边。',
    answer: '拖住绳子上的红绸带，一直拉过右边的小红旗再松手。',
    caption: '裁判只看绸带，不看手。',
    checks: { alsoSolves: n => [n.rope, n.team] },
    solve: (f, n) => f.drag(n.marker, [130, -280]),
    fail: (f, n) => f.drag(n.props[0], n.team),
  },
  (l, n) => {
    trembles(l, n.marker)
    l.decoys(n.touchErrorNode, { pulse: 0.1, mark: false })
    l.tapWrong(...n.touchErrorNode)
    for (const prop of n.props) l.dragger(prop, { grab: () => l.clickMusic(), drop: () => false })
    minds(l, n.touchErrorNode[1], '我还没用力呢！')
    quips(l, n.props[0], n.team, '赢了再吃！')
    quips(l, n.props[1], n.team, '还嫌我不够累？')
    for (const rival of n.touchErrorNode) wantsTap(l, rival, () => wiggle(n.marker))
    // The rope can be pulled anywhere, in several short pulls, and so can the team that holds it.
    l.drag([n.marker, n.rope, n.team], {
      moves: false,
      grab: () => l.clickMusic(),
      move({ dx }) {
        l.rattle()
        n.marker.x = Math.max(-350, Math.min(350, n.marker.x + dx))
      },
      drop({ tapped }) {
        l.clickMusic()
        if (n.marker.x > 70) return win()
        if (tapped) return wiggle(n.marker)
        if (n.marker.x > l.home(n.marker).x - 20) return
        l.wrongOn(n.marker)
        l.goHome(n.marker, 0.3)
      },
    })

    function win() {
      l.isEnd = true
      l.sound('cheer')
      n.stars.active = true
      for (const node of [...n.touchErrorNode, n.team]) node.frame(1)
      // His raised arms need more room.
      n.team.run(moveBy(-14, 0, 0.1))
      // However far it was pulled, the ribbon lies on the rope, clearly past the flag.
      n.rope.run(moveBy(0, -94, 0.2))
      n.marker.run(moveBy(150 - n.marker.x, -94, 0.2))
      l.after(0.6, () => l.playRightAction(l.root, v(0, -100)))
    }
  },
)
