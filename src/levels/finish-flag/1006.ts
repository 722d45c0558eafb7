import {
  bubble,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  group,
  level,
  moveBy,
  par,
  pic,
  picture,
  place,
  putAt,
  replies,
  text,
  turnPages,
  v,
  WIDTH,
  wait,
} from '../kit/index.ts'

const letter = (size: number) => text('Z', 0, 0, size, { colour: '#2f8be6', outline: '#ffffff', opacity: 0 })

export default level(
  1006,
  FinishFlag,
  {
    title: '找到最胖的羊！',
    nodes: {
      farm: place('farm'),
      page1: group(0, 0, {
        children: {
          thin: pic('sheep-shorn', -235, -60, 150, { button: ['onBtn', '1'] }),
          curly: pic('sheep', 25, -70, 190, { button: ['onBtn', '1'] }),
          black: pic('sheep-black', -160, -270, 215, { button: ['onBtn', '1'] }),
          round: pic('sheep', 130, -285, 240, { button: ['onBtn', '1'] }),
          snore: bubble('呼噜——', 225, 90, { tail: 'right' }),
        },
      }),
      page2: group(WIDTH, 0, {
        children: {
          fat: pic('sheep-asleep', 0, -200, 500, { button: ['onBtn', '99'], offstage: true, frames: [picture('sheep', 480)] }),
          Zfont: group(-120, 10, { children: { letters: [letter(70), letter(60), letter(50)] } }),
          excuse: bubble('我不胖，是毛蓬松！', -110, 45, { by: '', tail: -1, hidden: true }),
        },
      }),
    },
    hint: '听，旁边谁在打呼噜？',
    answer: '向左划到下一页，点那只睡着的大胖羊。',
    caption: '数羊数到我，算你三只。',
    solve(f, n) {
      if (n.page2.x > 10) f.swipe(n.farm, -120, 0)
      f.wait(0.5)
      f.tap(n.fat)
    },
    fail: (f, n) => f.tap(n.round),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightCode = 99
    for (const sheep of [n.thin, n.curly, n.black, n.round]) replies(l, sheep, '我不胖！')
    const turn = turnPages(l, [n.page1, n.page2])
    l.tap(n.snore, () => turn(-1))
    n.letters.forEach((node, i) => {
      const away = par(fadeOut(0.2), moveBy(0, 50, 0.4))
      node.run(wait(0.2 * i), forever(par(fadeIn(0.2), moveBy(50, 50, 0.2)), moveBy(-50, 50, 0.4), away, putAt(0, 0)))
    })
    l.onRight = () => {
      l.sound('sheep')
      n.Zfont.active = false
      n.fat.frame(1)
      l.say(n.excuse)
      l.playRightAction(l.root, v(240, 20))
    }
  },
)
