import {
  bubble,
  ControlNode,
  debounced,
  level,
  minds,
  moveBy,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  teacher,
  tile,
  turnBy,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

const moves = ['A', 'B', 'C']
const words = ['挡！', '闪！', '推！']

export default level(
  1226,
  ControlNode,
  {
    title: '保护学生！',
    nodes: {
      gate: place('school-gate'),
      pupils: [
        person('xiaohong', { pose: 'hug', face: 'worried' }, -243, -130, 200, { frames: [{ pose: 'hug', face: 'laugh' }] }),
        person('doudou', { pose: 'hug', face: 'worried' }, -150, -160, 200, { frames: [{ pose: 'hips', face: 'laugh' }] }),
      ],
      teacher: teacher('lin', { pose: 'hold', hold: 'textbook-english' }, 5, -120, 290, {
        frames: [
          { pose: 'point', face: 'shout', hold: 'nothing' },
          { pose: 'raise', face: 'angry', hold: 'nothing' },
          { pose: 'push', face: 'shout' },
          { pose: 'hips', face: 'angry', hold: 'nothing' },
        ],
      }),
      rival: person('bully', { pose: 'hips', face: 'evil' }, 220, -110, 300, {
        frames: [{ pose: 'fall', face: 'shock', floats: true }],
      }),
      word: bubble('挡！', -40, 95, { hidden: true, size: 40 }),
      verdict: bubble('你们好好反省！', 40, 110, { by: 'teacher', hidden: true, size: 32 }),
      threat: bubble('把你们班的\n捣蛋鬼交出来！', 195, 115, { size: 28 }),
      keys: [2, 0, 1].map((move, i) => tile(moves[move]!, i * 190 - 190, -365, [150, 112], { letter: 66 })),
      whistle: pic('whistle', 300, -270, 70),
    },
    hint: '英语老师也能用的招式：从头开始按。',
    answer: '按字母顺序点：A、B、C。',
    caption: '林老师：这套拳法，叫ABC。',
    solve(f, n) {
      f.wait(1)
      for (const i of [1, 2, 0]) {
        f.tap(n.keys[i]!)
        f.wait(0.3)
      }
    },
    fail(f, n) {
      for (const i of [0, 1, 2]) {
        f.tap(n.keys[i]!)
        f.wait(0.3)
      }
    },
  },
  (l, n) => {
    const { teacher, rival, word, keys } = n
    const order = [2, 0, 1]
    let entered = 0
    const reset = () => {
      entered = 0
      teacher.frame(0)
      word.active = false
    }
    keys.forEach((key, i) => {
      const press = debounced(l, () => {
        if (l.isEnd) return
        l.clickMusic()
        l.wobble(key)
        if (order[i] !== entered) {
          reset()
          // Whoever presses A begins anew.
          if (order[i] !== 0) return l.wrongOn(key)
        }
        wordsOf(word).text = words[entered]!
        word.active = true
        teacher.frame(++entered)
        if (entered === moves.length) win()
      })
      key.on('start', press)
    })
    l.decoys([rival, n.whistle, teacher, word])
    l.onWrong(reset)

    minds(l, rival, '就这两下子？')
    quipsAtTouch(l, n.whistle, rival, '你当这是体育课？')

    function win() {
      l.isEnd = true
      n.threat.active = false
      teacher.run(moveBy(90, 0, 0.2), wait(0.1), moveBy(-90, 0, 0.3))
      l.at({
        0.2() {
          l.sound('box')
          rival.frame(1)
          rival.run(par(moveBy(420, 260, 0.4), turnBy(360, 0.4)))
        },
        0.6() {
          for (const pupil of n.pupils) pupil.frame(1)
          word.active = false
          teacher.frame(4)
          l.say(n.verdict)
        },
        1: () => l.playRightAction(l.root, v(210, -80)),
      })
    }
  },
)
