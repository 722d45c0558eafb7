import {
  area,
  blink,
  bubble,
  ClickEvent,
  hide,
  level,
  minds,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  scaleTo,
  v,
} from '../kit/index.ts'

export default level(
  1394,
  ClickEvent,
  {
    title: '搭配高考服饰！',
    nodes: {
      gate: place('school-gate'),
      says: bubble('我是新郎？', -190, 125, { by: 'human', tail: 1, hidden: true }),
      paper: pic('test-sheet-full', 235, 105, 175, { angle: 8, hidden: true }),
      human: person('xiaoming', { face: 'shy', clothes: 'tShirt' }, 0, -140, 320, {
        frames: [{ wear: 'officialHat' }, { clothes: 'official' }, { wear: 'officialHat', clothes: 'official', face: 'smirk' }],
      }),
      // Drop zone above the boy's head: a hat let go there falls onto it.
      above: area(0, 60, 170, 90),
      cloth1_new: area(0, -10, 330, 66),
      cloth2_new: area(0, -225, 120, 106),
      cloth3_new: pic('silk-flower', 0, -226, 88, { hidden: true }),
      cloth1: pic('scholar-hat', -215, -375, 165),
      cloth2: pic('scholar-robe', 0, -380, 132),
      cloth3: pic('silk-flower', 215, -375, 115),
    },
    hint: '古时候考第一名的人，是怎么打扮的？',
    answer: '把官帽、红袍和大红花都拖给小明穿上。',
    caption: '打扮像状元，分数还得自己考。',
    solve(f, n) {
      for (const cloth of [n.cloth1, n.cloth2, n.cloth3]) {
        if (!cloth.active) continue
        f.drag(cloth, n.human)
      }
    },
    fail: (f, n) => f.tap(n.human),
  },
  (l, n) => {
    // The flower lies on his chest.
    l.staysCalm(n.human)
    l.tapWrong(n.human)
    minds(l, n.human, '校服还没干！')
    const clothes = [n.cloth1, n.cloth2, n.cloth3]
    const wear = (cloth: Node, worn: Node) =>
      l.prop(cloth, {
        onto: [n.human, n.above],
        grabSound: true,
        done() {
          l.flights.add(cloth)
          l.isEnd = clothes.every(node => !node.active || l.flights.has(node))
          l.clickMusic()
          cloth.run(par(moveTo(worn.x, worn.y, 0.5), scaleTo(worn.width / cloth.width, 0.5)))
          l.after(0.5, () => {
            l.flights.delete(cloth)
            l.clickMusic()
            l.swap(cloth, worn)
            n.human.frame((n.cloth1.active ? 0 : 1) + (n.cloth2.active ? 0 : 2))
            if (clothes.every(node => !node.active)) finish()
          })
        },
      })
    wear(n.cloth1, n.cloth1_new)
    wear(n.cloth2, n.cloth2_new)
    wear(n.cloth3, n.cloth3_new)
    l.tapCounts(n.human)

    function finish() {
      n.human.run(l.hop(2))
      n.cloth3_new.run(l.hop(2, { silent: true }))
      l.at({
        0.2: () => l.sound('fanfare'),
        0.3: () => l.pop(n.says),
        0.5() {
          n.paper.active = true
          n.paper.run(blink(8, 2), hide)
        },
        2: () => l.playRightAction(l.root, v(180, -230)),
      })
    }
  },
)
