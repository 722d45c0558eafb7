import { area, bubble, level, person, pic, place, rightMark, rubFade, SceneState } from '../kit/index.ts'

const masks = ['red', 'blue', 'gold', 'green', 'white', 'purple'] as const

export default level(
  1093,
  SceneState,
  {
    title: '他到底长什么样？',
    nodes: {
      stage: place('stage'),
      manNode1: person('official', { face: 'blush' }, 0, -150, 430, {
        children: { faceNode: masks.map((colour, i) => pic(`opera-mask-${colour}`, 0, 60, 190, { hidden: i > 0 })) },
      }),
      manNode2: person('official', { pose: 'back' }, 0, -150, 430, { hidden: true }),
      touchNode: area(0, -90, 200, 180),
      says: bubble('哎呀，我没化妆！', 170, 130, { hidden: true, tail: -1 }),
      rightNode: rightMark(-230, -200),
    },
    hint: '点他一下换一张，换来换去都是画上去的。',
    answer: '用手指在他脸上来回擦，把脸谱擦掉。',
    caption: '变脸大师最怕的，是素颜。',
    solve(f, n) {
      f.wait(0.6)
      f.rub(n.touchNode, 60, 80)
    },
    fail: 'none',
  },
  (l, n) => {
    const { manNode1: man, manNode2: turned, faceNode: faces } = n
    let shown = 0

    function change() {
      l.clickMusic()
      l.isPlaying = true
      l.swap(man, turned)
      l.after(0.5, () => {
        l.sound('swish')
        l.swap(turned, man)
        shown = (shown + 1) % faces.length
        faces.forEach((face, i) => {
          face.active = i === shown
          face.opacity = 255
        })
        l.isPlaying = false
      })
    }
    l.tap(man, change)
    l.tap(n.touchNode, change)

    rubFade(l, n.touchNode, {
      picture: () => faces[shown]!,
      step: -5,
      done() {
        l.isEnd = true
        l.sound('surprise')
        man.run(l.hop(2, { silent: true }))
        l.after(0.4, () => l.say(n.says))
        l.after(1, () => l.playRightAction())
      },
    })
  },
)
