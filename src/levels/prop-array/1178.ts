import {
  box,
  bubble,
  group,
  level,
  PropArray,
  person,
  pic,
  place,
  pushButton,
  type Touch,
  text,
  v,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const first = ['茉莉', '林林', '媛媛', '乐乐', '安安']
const last = ['铁蛋', '胖胖', '豆豆', '阿强', '小明']

/** A page of the list; the row of Xiaoming is the answer. */
const page = (names: readonly string[], from: number, hidden = false) =>
  group(65, 30, {
    hidden,
    children: Object.fromEntries(
      names.map((name, i) => {
        const isHis = name === '小明'
        return [
          isHis ? 'his' : `row${from + i}`,
          box(0, 110 - i * 68, 430, 60, {
            fill: i % 2 ? '#fff6dc' : '#ffffff',
            round: 12,
            button: ['touchBtn', isHis ? '0' : '1'],
            children: {
              '#place': text(`第${from + i}名`, -115, 0, 32),
              '#name': text(name, 95, 0, 34),
            },
          }),
        ]
      }),
    ),
  })

export default level(
  1178,
  PropArray,
  {
    title: '小明这次考了年级第几？',
    nodes: {
      classroom: place('classroom-back'),
      '#board': box(65, 5, 470, 380, { fill: '#e6a94c', round: 26 }),
      pages: [page(first, 1), page(last, 496, true)],
      redCirle: pic('red-ring', 65, -130, 130, { hidden: true, scaleX: 3.5, z: 2 }),
      fistPageBtn: pushButton('首页', -60, -245, 190, { button: ['onSelectPageBtn', '1'] }),
      endPageBtn: pushButton('末页', 190, -245, 190, { button: ['onSelectPageBtn', '0'] }),
      boy: person('xiaoming', { pose: 'hips', face: 'smirk' }, -245, -280, 250, { frames: [{ pose: 'pray', face: 'blush' }] }),
      says: bubble('从第一名开始找吧', 10, -360, { tail: 'left', size: 28, wrong: '那不是我！' }),
    },
    hint: '第一页没有他。最后一页呢？',
    answer: '点“末页”，最后一名就是小明，点他的名字。',
    caption: '小明：倒着数，我是第一！',
    solve(f, n) {
      f.tap(n.endPageBtn)
      f.tap(n.pages[1].part('his'))
    },
    fail: (f, n) => f.tap(n.pages[0].active ? n.pages[0].children[0]! : n.pages[1].children[0]!),
  },
  (l, n) => {
    l.isFinsh = true
    // There are too many pages to turn one by one: dragging the list makes the button for the last page wiggle.
    wantsTap(l, n.pages[0], () => wiggle(n.endPageBtn))
    l.onRight = () => {
      n.redCirle.active = true
      n.boy.frame(1)
      wordsOf(n.says).text = '别念出来……'
      l.sound('uhOh')
      l.after(0.3, () => l.playRightAction(l.root, v(255, -370)))
    }
    return {
      onSelectPageBtn(_: Touch, code: string) {
        if (l.isEnd) return
        l.clickMusic()
        n.pages[0].active = code === '1'
        n.pages[1].active = code === '0'
      },
    }
  },
)
