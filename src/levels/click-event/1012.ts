import { bubble, ClickEvent, drawing, group, leadsTo, level, person, pic, place, v, wordsOf } from '../kit/index.ts'
import { magnifier, magnify } from '../kit/puzzles/magnifier.ts'

export default level(
  1012,
  ClickEvent,
  {
    title: '找到小姐姐的秘密！',
    nodes: {
      park: place('park'),
      human2: person('lady', { wear: 'straw', pose: 'hips' }, -130, -180, 390, { frames: [{ face: 'shock' }] }),
      says: bubble('我在减肥！', 185, -60, { by: 'human2', wrong: '闻闻就饱！' }),
      bag: pic('handbag', 2, -333, 118),
      mask: group(0, 0, {
        children: {
          salad: pic('green-salad', 2, -345, 74),
          '#inside': drawing([{ oval: [0, 0, 78, 52], fill: '#8f5a2c' }], -130, -20, [156, 104]),
          anim: pic('roast-chicken', -130, -16, 132),
        },
      }),
      redCirle: pic('red-ring', -130, -20, 172, { hidden: true }),
      magnifyingGlass: magnifier(205, -292),
    },
    hint: '用放大镜从头到脚看一看，秘密藏得很高哦。',
    answer: '把放大镜拖到小姐姐的帽子上，烤鸡就藏在帽子里。',
    caption: '吃饱了，才有力气减肥嘛！',
    solve: (f, n) => f.drag(n.magnifyingGlass, n.anim),
    fail: (f, n) => f.tap(n.human2),
  },
  (l, n) => {
    l.tapWrong(n.human2)
    l.staysCalm(n.human2)
    leadsTo(l, n.human2, n.magnifyingGlass)
    magnify(l, n, n.anim, {
      markAt: v(73, 71),
      found() {
        n.human2.frame(1)
        l.sound('uhOh')
        wordsOf(n.says).text = '就一只嘛……'
      },
    })
  },
)
