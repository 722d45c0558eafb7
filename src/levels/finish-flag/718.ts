import { box, bubble, FinishFlag, level, onAnyGesture, person, pic, place, pushButton, text, v, wordsOf } from '../kit/index.ts'

export default level(
  718,
  FinishFlag,
  {
    title: '让鼓响10下！',
    nodes: {
      stage: place('stage'),
      drumLight: pic('light-rays', 60, -70, 420, { hidden: true }),
      drum: pic('drum', 60, -80, 250, { button: ['clickBtn'] }),
      '#plate': box(60, 130, 170, 110, { fill: '#2c2f52', line: '#ffc93c', lineWidth: 7, round: 22 }),
      count: text('0', 60, 131, 70, { colour: '#ffe066' }),
      boy: person('doudou', { pose: 'listen' }, -222, -245, 290, { frames: [{ pose: 'dance' }] }),
      says: bubble('机器数得准吗？', -205, -35, { size: 26, wrong: '耳朵竖酸了！' }),
      okButton: pushButton('确定', 215, -375, 210, { button: ['onBtn', '2'] }),
    },
    hint: '别看屏幕，自己在心里数。',
    answer: '敲鼓10下，再点“确定”。计数器会跳过6，最后显示11。',
    caption: '计数器：6太难写了，我跳过去。',
    solve(f, n) {
      f.wait(1)
      f.tap(n.drum, 10)
      f.tap(n.okButton)
    },
    fail(f, n) {
      f.tap(n.drum, 9)
      f.tap(n.okButton)
    },
  },
  (l, n) => {
    const { count, drumLight } = n
    let countNum = 0
    onAnyGesture(l, n.drum)
    let rests = () => {}
    const show = (number: number) => {
      countNum = number
      l.isFinsh = number === 11
      count.text = String(number)
    }
    l.onWrong(() => {
      l.isPlaying = true
    })
    l.init = () => {
      l.isPlaying = false
      show(0)
    }
    l.onRight = () => {
      n.boy.frame(1)
      wordsOf(n.says).text = '正好10下！'
      l.playRightAction(l.root, v(40, -290))
    }
    return {
      clickBtn() {
        if (l.ignoresTouches) return
        show(countNum === 5 ? 7 : countNum + 1)
        l.sound('beatDrum')
        drumLight.active = true
        rests()
        rests = l.after(0.2, () => {
          drumLight.active = false
        })
      },
    }
  },
)
