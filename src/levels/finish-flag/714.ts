import { area, bubble, FinishFlag, group, level, onAnyGesture, person, pic, place, v, wordsOf } from '../kit/index.ts'
import { glimpse } from '../tips/field.ts'

const crowd = [
  ['man', 'lady', 'worker', 'woman', 'father'],
  ['driver', 'nurse', 'youngman', 'mother', 'chef'],
  ['xiaoming', 'xiaohong', 'tiedan', 'yuanyuan', 'qiang'],
] as const
const GRANDPA = [1, 2]

export default level(
  714,
  FinishFlag,
  {
    title: '找出没戴口罩的人。',
    nodes: {
      stop: place('bus-stop', { ground: -110 }),
      pic: group(0, 0, {
        children: {
          crowd: crowd.flatMap((row, r) =>
            row.map((who, i) =>
              r === GRANDPA[0] && i === GRANDPA[1]
                ? person('grandpa', { wear: 'whiteBeard' }, 0, -170, 230)
                : person(who, { wear: 'mask' }, i * 135 - 270, -5 - r * 165, 230),
            ),
          ),
          crowdArea: area(0, -110, 702, 500),
          redCircle: pic('red-ring', 0, -152, 150, { opacity: 0 }),
          spot: area(0, -147, 120, 150, { button: ['clickBtn', '0'] }),
        },
      }),
      says: bubble('我们都戴好了！', -60, 160, { size: 30, wrong: '别扯，勒耳朵！' }),
    },
    tip: nodes => glimpse(nodes, [0, -120, 440, 330], [{ ring: [0, -152, 82] }]),
    hint: '白白的一大片，不一定是口罩。',
    answer: '点第二排中间的爷爷：那不是口罩，是白胡子。',
    caption: '爷爷：纯天然，不用换。',
    solve: (f, n) => f.tap(n.spot),
    fail: (f, n) => f.tap(n.crowdArea),
  },
  (l, n) => {
    // Pulling at the mask counts like a tap.
    onAnyGesture(l, n.spot)
    l.drag(n.crowdArea, {
      moves: false,
      drop({ to }) {
        l.clickMusic()
        const who = n.crowd.findLast(person => person.contains(to))
        if (who) l.playWrongAction(who, v(0, -8))
        else l.playWrongAction(l.root, l.root.fromWorld(to))
      },
    })
    l.onRight = () => {
      wordsOf(n.says).text = '原来是胡子！'
      l.sound('surprise')
      l.playRightAction(n.pic, v(235, 155))
    }
    return {
      clickBtn() {
        l.clickMusic()
        if (l.isEnd) return
        n.redCircle.opacity = 255
        l.solve()
      },
    }
  },
)
