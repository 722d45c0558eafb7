import {
  area,
  box,
  bubble,
  ClickEvent,
  chalk,
  group,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  points,
  replies,
  TAP_SLOP,
  teacher,
  v,
  WIDTH,
} from '../kit/index.ts'

/** Width of the whole scene, from the classroom to the far end of the yard. */
const WIDE = 702 + 1.5 * WIDTH

const steps = (x: number) => pic('muddy-steps', x, -405, 200, { offstage: x > 300 })

export default level(
  1236,
  ClickEvent,
  {
    title: '抓到逃课的同学！',
    nodes: {
      content: area(
        0,
        0,
        WIDE,
        1400,
        // The scene goes on below the card, where tall phones show more floor.
        {
          anchor: [351 / WIDE, 950 / 1400],
          offstage: true,
          children: {
            '#front': place('classroom'),
            '#board': chalk('语文课', 135, 30, 56),
            '#back': group(702, 0, { children: { '#room': place('classroom-back') } }),
            '#yard': group(1.5 * WIDTH, 0, { children: { '#park': place('park') } }),
            '#wall': box(1.5 * WIDTH - 351, 68, 44, 546, { fill: '#e9a98a', offstage: true }),
            '#doorstep': box(1.5 * WIDTH - 351, -578, 44, 746, { fill: '#d9b48c', offstage: true }),
            steps: [40, 240, 440, 640, 840, 1040].map(steps),
            teacher: teacher('lin', { pose: 'hips', face: 'angry' }, -235, -193, 340),
            '#chair': pic('school-chair', -30, -255, 150),
            '#desk': pic('school-desk', -30, -310, 170),
            human1: person('xiaohong', { pose: 'desk', face: 'surprised' }, 215, -228, 270),
            '#dialog1': bubble('地上的脚印一定是\n谁刚刚溜出去了！', -120, 95, { tail: -1 }),
            human2: person('tiedan', { pose: 'hide', wear: 'leaf' }, 1150, -215, 296, {
              frames: [{ pose: 'stand', face: 'shock' }],
              offstage: true,
            }),
            '#dialog2': bubble('应该没人会\n发现我吧！', 1285, 75, { tail: -1, offstage: true }),
            catcher: teacher('lin', { pose: 'point', face: 'furious' }, 900, -193, 340, { hidden: true }),
          },
        },
      ),
    },
    hint: '脚印一直通到画面外面去了，跟过去看看？',
    answer: '把画面往左拖，一直拖到教室外面，逃课的铁蛋就站在那儿。',
    caption: '只要我看不见老师，老师就看不见我。',
    solve(f, n) {
      for (let i = 0; i < 3; i++) f.draw(n.content, points('300,150 -100,150'))
    },
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    const { content, human1, human2 } = n
    const found = () => l.playRightAction(human2, v(0, -human2.height / 2))
    l.tapWrong(human1)
    replies(l, human1, '我人在这儿呀！')
    l.tap(human2, found)
    /** Shows that the scene scrolls. */
    const budge = () => content.run(moveBy(-40, 0, 0.15), moveBy(40, 0, 0.2))
    for (const step of n.steps) {
      l.tap(step, () => {
        l.clickMusic()
        budge()
      })
    }

    content.on('move', ({ dx }) => {
      if (l.ignoresTouches || dx >= 0) return
      content.x += dx
      if (human2.toWorld().x > WIDTH + human2.width / 4) return
      l.isPlaying = true
      content.run(moveTo(-1.5 * WIDTH, 0, 0.3))
      l.after(0.3, caught)
    })

    // A swipe in the wrong direction.
    content.on('up', ({ x, startX }) => {
      if (!l.ignoresTouches && x > startX + TAP_SLOP) budge()
    })

    function caught() {
      l.isPlaying = false
      l.isEnd = true
      human2.run(l.hop(3))
      l.at({
        0.5: () => l.appear(n.catcher),
        0.9() {
          l.sound('caught')
          human2.frame(1)
        },
        1.2: found,
      })
    }
  },
)
