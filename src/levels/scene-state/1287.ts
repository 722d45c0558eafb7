import {
  area,
  bubble,
  level,
  minds,
  person,
  pic,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
  teacher,
  text,
  wearOff,
  wiped,
} from '../kit/index.ts'

const pupil = (who: 'xiaoming' | 'xiaohong' | 'lele', x: number) =>
  person(who, { pose: 'back', face: 'smile' }, x, -275, 220, {
    button: ['onPoemBtn'],
    frames: [
      { pose: 'hips', face: 'sing' },
      { pose: 'pray', face: 'shy' },
    ],
  })

export default level(
  1287,
  SceneState,
  {
    title: '谁没有背课文？',
    nodes: {
      room: place('classroom'),
      m4: area(0, 58, 474, 243),
      m6: text('悯农\n锄禾日当午，汗滴禾下土。\n谁知盘中餐，粒粒皆辛苦。', 35, 70, 30, {
        colour: '#ffffff',
        outlineWidth: 0,
        align: 'center',
        lineHeight: 50,
      }),
      m2: teacher('lin', { pose: 'hips' }, -262, -145, 330),
      m7: teacher('lin', { pose: 'point', face: 'furious' }, -262, -145, 330, { hidden: true }),
      m8: pupil('xiaoming', -85),
      m9: pupil('xiaohong', 85),
      m10: pupil('lele', 255),
      dialogueNode1: bubble('锄禾日当午…', 0, -95, { hidden: true, size: 30 }),
      dialogueNode2: bubble('谁来\n背呀？', -278, 90, { size: 28 }),
      cup: pic('teacup-without-handle', -290, -385, 80, { button: ['onBtn', '1'] }),
      rightNode: rightMark(60, 60),
    },
    hint: '他们背得这么顺，眼睛在往哪儿看？',
    answer: '用手指把黑板上的诗擦干净，再点一个同学。',
    caption: '诗在黑板上，不在脑子里。',
    solve: (f, n) => [f.rub(n.m4, 40, 100), f.wait(0.1), f.tap(n.m9)],
    fail: (f, n) => f.tap(n.m8),
  },
  (l, n) => {
    let isLoud = false
    minds(l, n.m2, '我都听饿了！')
    quipsAtTouch(l, n.cup, n.m2, '别动我的茶！')
    wiped(l, n.m4, () => {
      wearOff(n.m6, 8)
      if (isLoud) return
      isLoud = true
      l.sound('scrub')
      l.after(0.4, () => {
        isLoud = false
      })
    })
    return {
      onPoemBtn({ target }: { target: typeof n.m8 }) {
        l.clickMusic()
        if (l.isEnd || n.dialogueNode1.active) return
        const isWiped = n.m6.opacity === 0
        l.isPlaying = isWiped
        n.dialogueNode1.x = target.x + 10
        target.frame(isWiped ? 2 : 1)
        l.say(n.dialogueNode1, 1, isWiped ? '忘记了…' : '锄禾日当午…')
        l.after(1.2, () => {
          if (isWiped) return scold()
          target.frame(0)
          l.wrongOn(target)
          // Any pupil is right, but only once the poem on the blackboard is wiped off: the poem pulses.
          n.m6.run(l.pulse(1.06))
        })
      },
    }

    function scold() {
      l.isEnd = true
      l.sound('scream')
      n.dialogueNode2.active = false
      l.say(n.dialogueNode2, undefined, '抄写\n100遍！')
      l.swap(n.m2, n.m7)
      n.m7.run(l.shake(3, { axis: 'y' }))
      for (const pupil of [n.m8, n.m9, n.m10]) pupil.frame(2)
      l.after(1, () => l.playRightAction())
    }
  },
)
