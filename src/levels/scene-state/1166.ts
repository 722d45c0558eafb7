import { bubble, level, minds, person, pic, place, rightMark, SceneState } from '../kit/index.ts'

export default level(
  1166,
  SceneState,
  {
    title: '抓到纹身的同学。',
    nodes: {
      corridor: place('corridor'),
      boy: person('qiang', { pose: 'hips', face: 'smirk' }, -232, -190, 290, {
        button: ['onBtn', '1'],
        frames: [{ face: 'shock' }],
      }),
      man1: person('pangpang', { pose: 'hips', face: 'shy' }, 0, -190, 290, {
        frames: [{ face: 'evil' }],
        children: { tattoo: pic('tummy-sticker', 0, -54, 122, { hidden: true }) },
      }),
      girl: person('anan', { pose: 'stand' }, 232, -190, 290, { button: ['onBtn', '3'], frames: [{ face: 'laugh' }] }),
      bag1: pic('backpack', 0, -262, 128),
      bag2: pic('backpack', 232, -272, 118, { tint: '#b9d8ff' }),
      dialogueNode: bubble('看招！', 0, 40, { hidden: true }),
      rightNode: rightMark(75, -390),
    },
    hint: '书包不背在背后，挡在肚子前面干嘛？',
    answer: '把中间胖胖肚子前的书包拖开，他肚皮上贴了条龙。',
    caption: '泡泡糖送的，一洗澡就没了。',
    solve: (f, n) => f.drag(n.bag1, [0, -400], [-120, 100]),
    fail: (f, n) => f.drag(n.bag2, [232, 80]),
  },
  (l, n) => {
    const { bag1, bag2, dialogueNode: words } = n
    l.pulsed = [0.1, 0.1, 0.1]
    minds(l, n.girl, '纹身多疼呀！')
    for (const bag of [bag1, bag2]) {
      l.drag(bag, {
        top: true,
        drop({ nudged }) {
          if (bag === bag1 && !nudged) return uncover()
          l.miss(bag, { wrong: bag === bag2 })
        },
      })
    }
    function uncover() {
      l.isEnd = true
      bag1.active = false
      n.tattoo.active = true
      for (const pupil of [n.boy, n.man1, n.girl]) pupil.frame(1)
      l.sound('surprise')
      l.say(words)
      n.man1.run(l.hop(2, { height: 30, silent: true }))
      l.after(1.4, () => l.playRightAction())
    }
  },
)
