import { bubble, group, level, moveTo, OptionFlag, person, pic, place, points, replies, v, wordsOf } from '../kit/index.ts'
import { scrollScene } from '../kit/touch/turnPages.ts'
import { LEVEL_CARD } from '../levelCard.ts'

const WIDE = 702
/** The scene's nearest x at which the third man stands well within the picture. */
const seen = (x: number) => Math.min(Math.max(x, 400), 620)
/** The gold chain, drawn over the shirt. */
const chain = (x: number, y: number, size: number) => pic('gold-chain', x, y, size)

export default level(
  293,
  OptionFlag,
  {
    title: '老王喜欢戴金项链\n哪个是老王？',
    nodes: {
      pool: place('beach'),

      content: group(0, 0, {
        children: {
          man1: person('boss', { pose: 'hips', wear: 'sunglasses' }, -170, -110, 300),
          man2: person('baldman', { pose: 'shrug' }, 150, -110, 300),
          man3: person('wang', { pose: 'wave', clothes: 'swim' }, -440, -110, 300, {
            offstage: true,
            frames: [{ pose: 'cheer', clothes: 'swim' }],
          }),
          '#chain3': chain(-440, -160, 84),
          says: bubble('我在这边！', -470, 110, { tail: 0 }),
        },
      }),
      girl: person('tiantian', { pose: 'think' }, -40, -343, 180, { frames: [{ pose: 'cheer' }] }),
      asks: bubble('谁戴着金项链？', 190, -355, { tail: 'left', size: 30 }),
    },
    hint: '这两位都没戴金项链。左边还有人吗？',
    answer: '把画面往右拖，左边还站着一个人，他戴着金项链，点他。',
    caption: '是金子，站在画面外也会发光。',
    solve(f, n) {
      for (let i = 0; i < 3; i++) f.draw(n.content, points('-280,-330 200,-330'))
      f.tap(n.man3)
    },
    fail: (f, n) => f.tap(n.content.x > 300 ? n.man3 : n.man1),
  },
  (l, n) => {
    const { content, man3: wang } = n
    l.rightPause = 0.9
    replies(l, n.man1, '我戴的是领带！')
    replies(l, n.man2, '我姓李！')
    l.tapWrong(n.man1, n.man2)
    scrollScene(l, content, -WIDE)
    const slideToHim = () => {
      l.isPlaying = true
      content.run(moveTo(seen(content.x), content.y, 0.3))
      l.after(0.3, () => (l.isPlaying = false))
    }
    l.tap(wang, touch => {
      const isOutside = wang.x + content.x < LEVEL_CARD.x
      // While the third man stands outside the card, only his raised hand can be tapped, and that merely scrolls to him.
      if (isOutside && wang.fromWorld(touch).y < 0) return
      slideToHim()
      if (isOutside) return l.clickMusic()
      wang.frame(1)
      wordsOf(n.says).text = '好眼力！'
      n.girl.frame(1)
      wordsOf(n.asks).text = '就是他！'
      l.sound('sparkle')
      l.playRightAction(l.root, v(wang.x + seen(content.x) - 170, wang.y - 60))
    })
  },
)
