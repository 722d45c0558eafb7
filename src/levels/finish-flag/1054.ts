import {
  type Art,
  area,
  box,
  call,
  FinishFlag,
  jumpBy,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  place,
  v,
  wait,
} from '../kit/index.ts'

const spots = [v(-152, 57), v(152, 57), v(-152, -253), v(152, -253)] as const
const HIGH = 292
const views: readonly Art[] = ['place/underwater', 'place/kitchen', 'place/space', 'place/classroom']
const stands = spots.map(({ x, y }) => [x, y - 28] as const)

/** For each picture in `views`, the index of the person who belongs there. */
const answer = [3, 0, 1, 2]

export default level(
  1054,
  FinishFlag,
  {
    title: '把他们拖到对的地方！',
    nodes: {
      table: place('plain-yellow'),
      '#views': spots.map(({ x, y }, i) => pic(views[i]!, x, y, HIGH)),
      '#frames': spots.map(({ x, y }) => box(x, y, 266, HIGH + 8, { line: '#fffdf4', lineWidth: 12, round: 18 })),
      markers: spots.map(({ x, y }) => area(x, y, 260, HIGH)),
      people: [
        person('chef', { pose: 'hold', hold: 'frying-pan', face: 'shock' }, ...stands[0]!, 205, { frames: [{ face: 'laugh' }] }),
        person('astronaut', { pose: 'shrug', face: 'worried' }, ...stands[1]!, 205, {
          frames: [{ pose: 'wave', face: 'laugh' }],
        }),
        person('lin', { pose: 'read', face: 'dizzy' }, ...stands[2]!, 205, { frames: [{ pose: 'point', face: 'laugh' }] }),
        person('mermaid', { pose: 'stand', face: 'teary' }, ...stands[3]!, 205, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      ],
    },
    hint: '厨师在海底可炒不了菜，先给他找个厨房。',
    answer: '美人鱼去海底，厨师去厨房，宇航员去太空，老师去教室。',
    caption: '各回各家，各炒各菜。',
    solve(f, n) {
      answer.forEach((who, i) => {
        if (!liesOn(n.people[who]!, n.markers[i]!)) f.drag(n.people[who]!, n.markers[i]!)
        f.wait(0.3)
      })
    },
    fail: 'none',
  },
  (l, n) => {
    const { people, markers } = n
    const nowArr = [0, 1, 2, 3]
    const walk = (index: number) => {
      const [x, y] = stands[index]!
      const who = people[nowArr[index]!]!
      // Another finger may still be dragging this person.
      l.release(who)
      who.run(moveTo(x, y, 0.2))
    }
    people.forEach((who, i) => {
      l.drag(who, {
        top: true,
        drop({ tapped }) {
          l.clickMusic()
          const from = nowArr.indexOf(i)
          const to = markers.findIndex((marker, index) => index !== from && liesOn(who, marker))
          if (to < 0 || tapped) return walk(from)
          nowArr[from] = nowArr[to]!
          nowArr[to] = i
          walk(from)
          walk(to)
          if (nowArr.join() === answer.join()) l.solve()
        },
      })
    })
    l.onRight = () => {
      answer.forEach((who, i) => {
        people[who]!.frame(1)
        people[who]!.run(
          wait(0.2 * (i + 1)),
          call(() => l.clickMusic()),
          jumpBy(0, 0, 0.2, { height: 50 }),
        )
      })
      l.after(1.2, () => l.playRightAction(l.root, v(0, -98)))
    }
  },
)
