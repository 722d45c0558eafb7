import { button } from '../../art/ui/buttons.ts'
import { card } from '../../art/ui/panels.ts'
import {
  area,
  box,
  call,
  directionOf,
  FinishFlag,
  fadeIn,
  fadeTo,
  group,
  level,
  minds,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  place,
  putAt,
  randomInt,
  scaleTo,
  seq,
  shower,
  text,
  v,
  wiggle,
} from '../kit/index.ts'

const candidate = (i: number, words: string, look: ReturnType<typeof person>) =>
  card({
    x: 110 + i * 12,
    y: -80 + i * 12,
    width: 270,
    height: 380,
    children: {
      '#ground': box(0, 30, 236, 290, { fill: ['#ffd9c9', '#dccff3', '#cfeadb', '#cfe3f7'][i], round: 20 }),
      '#who': look,
      '#words': text(words, 0, -152, 38),
    },
  })

export default level(
  1056,
  FinishFlag,
  {
    title: '找到圣诞老人的接班人！',
    nodes: {
      ground: place('winter'),
      manSprite: person('winterman', { pose: 'think', face: 'worried' }, -200, -170, 320, {
        frames: [
          { pose: 'shrug', face: 'neutral' },
          { pose: 'raise', face: 'stars' },
        ],
      }),
      cardArray: [
        candidate(0, '厨师', person('chef', { pose: 'hips' }, 0, 2, 210)),
        candidate(1, '魔术师', person('magician', { pose: 'shrug' }, 0, 2, 210)),
        candidate(2, '快递员', person('courier', { pose: 'hold', hold: 'wrapped-gift' }, 0, 2, 210)),
        candidate(3, '飞行员', person('pilot', { pose: 'salute' }, 0, 2, 210)),
      ],
      touchArea: area(120, -80, 300, 400),
      choose: button('就是他', 125, -365, { button: ['onBtn', '0'], width: 220, height: 92, size: 38 }),
      heartBox: group(110, -80, { children: { heart: pic('red-heart', 0, 0, 70, { hidden: true }) } }),
    },
    hint: '谁每天挨家挨户送礼物？',
    answer: '划动卡片，等快递员在最上面时按“就是他”。',
    caption: '驯鹿换成了电动车。',
    solve(f, n) {
      while (n.cardArray[2].z !== 4) {
        f.swipe(n.touchArea, 60, 0)
        f.wait(0.7)
      }
      f.tap(n.choose)
    },
    fail(f, n) {
      while (n.cardArray[2].z === 4) f.swipe(n.touchArea, 60, 0)
      f.tap(n.choose)
    },
  },
  (l, n) => {
    const cards = n.cardArray
    const places = cards.map(node => node.pos)
    let now = [0, 1, 2, 3]
    const arrange = () => {
      now.forEach((which, place) => {
        cards[which]!.z = 4 - place
      })
    }
    arrange()
    for (const above of [n.touchArea, n.choose, n.heartBox]) above.z = 10
    const offsets = { left: [-200, 0], right: [200, 0], up: [0, 200], down: [0, -200] } as const

    l.onWrong(() => wiggle(n.manSprite))
    minds(l, n.manSprite, '驯鹿摇头了！')
    let isMoving = false
    /** Strokes that came while the cards were still moving. */
    const waiting: (readonly [number, number])[] = []
    let isChosen = false
    n.touchArea.on('up', touch => {
      if (l.ignoresTouches) return
      l.clickMusic()
      const far = Math.max(Math.abs(touch.x - touch.startX), Math.abs(touch.y - touch.startY)) > 30
      const offset = far ? offsets[directionOf(touch)] : ([0, 0] as const)
      if (isMoving) waiting.push(offset)
      else turn(offset)
    })

    function turn([dx, dy]: readonly [number, number]) {
      isMoving = true
      const [top, ...rest] = now as [number, number, number, number]
      now = [...rest, top]
      const last = places[3]!
      cards[top]!.run(
        par(moveBy(dx, dy, 0.3), fadeTo(0, 0.3)),
        call(arrange),
        par(moveTo(last.x, last.y, 0.3), fadeTo(255, 0.3)),
        call(() => {
          isMoving = false
          const next = waiting.shift()
          if (next && !l.ignoresTouches) turn(next)
          else if (isChosen) choose()
        }),
      )
      rest.forEach((which, place) => {
        const { x, y } = places[place]!
        cards[which]!.run(moveTo(x, y, 0.3))
      })
      n.manSprite.frame(randomInt(0, 1))
    }

    // If strokes are still waiting, a tap chooses a card only after all of them have been played.
    l.onBtn = () => {
      if (waiting.length > 0) isChosen = true
      else choose()
    }

    function choose() {
      isChosen = false
      if (l.ignoresTouches) return
      if (now[0] !== 2) return l.wrongOn(n.choose)
      l.isEnd = true
      n.manSprite.frame(2)
      l.sound('bikeBell')
      cards[2].run(l.pulse(1.1))
      const flight = () =>
        seq(
          putAt(randomInt(-100, 100), randomInt(-200, 200)),
          par(moveBy(randomInt(-100, 100), randomInt(0, 100), 1), scaleTo(randomInt(3, 10) / 10, 0.5), fadeIn(0.8)),
        )
      shower(l, n.heart, { count: 20, gap: 0.2, flight })
      l.after(1, () => l.playRightAction(l.root, v(213, -179)))
    }
  },
)
