import {
  box,
  bubble,
  debounced,
  level,
  OptionFlag,
  onAnyGesture,
  person,
  place,
  pushButton,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'
import { altered, glimpse, without } from '../tips/field.ts'

const GAP = 104
const spot = (i: number) => ({ x: (i % 4) * GAP - 136, y: 108 - Math.floor(i / 4) * GAP })
/** How many lamps shine in each row and column. */
const rows = [2, 0, 1, 4]
const columns = [2, 2, 1, 2]
const count = (lamps: number, x: number, y: number) => text(`${lamps}`, x, y, 50, { colour: '#2f7fd0', outline: '#ffffff' })
/** Each of these sets of lamps is right. Lamps count from 1; the lowest row, which always shines, is left out. */
const patterns = ['1 4 10', '2 4 9', '1 2 12']
const LOWEST = 12
/** Indexes of the lamps in the first pattern. */
const goal = patterns[0]!.split(' ').map(number => Number(number) - 1)

export default level(
  114,
  OptionFlag,
  {
    title: '按照规律点亮网络。',
    nodes: {
      room: place('computer-room'),
      img: box(20, -48, 440, 440, { fill: '#3d3a5c', round: 30 }),
      '#rows': rows.map((lamps, i) => count(lamps, -235, spot(4 * i).y)),
      '#columns': columns.map((lamps, i) => count(lamps, spot(i).x, 202)),
      btn: Array.from({ length: 16 }, (_, i) =>
        box(spot(i).x, spot(i).y, 92, 92, { fill: '#5f5b86', round: 20, area: [104, 104] }),
      ),
      circle: Array.from({ length: 16 }, (_, i) =>
        box(spot(i).x, spot(i).y, 76, 76, { fill: '#ffe27a', line: '#ffb52e', lineWidth: 6, round: 38, hidden: i < LOWEST }),
      ),
      okButton: pushButton('确定', 220, -370, 180),
      clerk: person('xiaomai', { pose: 'think' }, -255, -350, 170, { frames: [{ pose: 'cheer' }] }),
      says: bubble('数字是……', -60, -370, { tail: 'left', wrong: '还是没网！' }),
    },
    tip: nodes =>
      glimpse(
        altered(without(nodes, 'clerk', 'says'), 'circle', (_, i) => ({ hidden: i < LOWEST && !goal.includes(i) })),
        [0, -22, 530, 530],
        goal.map(i => ({ ring: [spot(i).x, spot(i).y, 52] })),
      ),
    hint: '边上的数字，是这一行、这一列亮几盏灯。先点第一行的两头。',
    answer: '点亮第1行第1盏、第4盏和第3行第2盏，再点“确定”。',
    caption: '网络亮了，作业还得自己写。',
    solve(f, n) {
      // Switches only the lamps that are not yet as they should be.
      for (let i = 0; i < LOWEST; i++) if (n.circle[i]!.active !== goal.includes(i)) f.tap(n.btn[i]!)
      f.tap(n.okButton)
    },
    fail: (f, n) => f.tap(n.okButton),
  },
  (l, n) => {
    const lit = () => n.circle.flatMap((lamp, i) => (i < LOWEST && lamp.active ? [i + 1] : [])).join(' ')
    n.btn.forEach((button, i) => {
      const turn = debounced(l, () => {
        l.clickMusic()
        if (i < LOWEST) n.circle[i]!.active = !n.circle[i]!.active
      })
      onAnyGesture(l, button, turn)
    })
    l.tap(n.okButton, () => {
      if (patterns.includes(lit())) {
        l.sound('lampOn')
        n.clerk.frame(1)
        wordsOf(n.says).text = '网速好快！'
        l.playRightAction(l.root, v(290, 4))
        return
      }
      for (const lamp of n.circle.slice(0, LOWEST)) lamp.active = false
      l.wrongOn(n.okButton)
    })
  },
)
