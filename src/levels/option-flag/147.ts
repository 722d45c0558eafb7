import { area, bubble, level, minds, OptionFlag, onWord, person, place, text, tile, wordsOf } from '../kit/index.ts'

export default level(
  147,
  OptionFlag,
  {
    title: '小明家有三兄弟：\n大毛、二毛，老三叫什么？',
    nodes: {
      room: place('living-room'),
      brothers: [
        person('youngman', { pose: 'hips' }, -225, -60, 310, { children: { '#name': text('大毛', 0, 212, 40) } }),
        person('tiedan', { pose: 'hips' }, 0, -80, 270, { children: { '#name': text('二毛', 0, 206, 40) } }),
      ],
      xiaoming: person('xiaoming', { pose: 'raise' }, 220, -95, 240, { button: ['onBtn', '3'], frames: [{ pose: 'cheer' }] }),
      // The question itself names whose home it is: a tap on that name is right, too.
      asked: onWord('小明', area(0, 0, 100, 52, { z: 6, button: ['onBtn', '3'], exactTouch: true })),
      says: bubble('我我我！', 215, 85, { size: 30 }),
      names: ['三毛', '小毛', '小明'].map((name, i) =>
        tile(name, i * 215 - 215, -340, [180, 110], { letter: 50, button: ['onBtn', String(i + 1)] }),
      ),
    },
    hint: '把题目从头念一遍：这是谁家？',
    answer: '点“小明”。小明家的老三，当然是小明。',
    caption: '小明：每次点名都漏掉我。',
    solve: (f, n) => f.tap(n.names[2]!),
    fail: (f, n) => f.tap(n.names[0]!),
  },
  (l, n) => {
    l.rightCode = 3
    minds(l, n.xiaoming, '那我叫什么？')
    l.onRight = () => {
      n.xiaoming.frame(1)
      wordsOf(n.says).text = '就是我！'
      l.sound('yeah')
      l.playRightAction(l.root, { x: 150, y: -245 })
    }
  },
)
