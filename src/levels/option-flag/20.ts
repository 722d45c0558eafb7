import { bubble, edgeAt, level, moveTo, OptionFlag, overTopOrBottom, person, pic, place, v, wordsOf } from '../kit/index.ts'

/** Beyond this x the dog has left the card. */
const EDGE = 340

export default level(
  20,
  OptionFlag,
  {
    title: '把小狗藏起来。',
    cropped: true,
    nodes: {
      room: place('living-room'),
      mother: person('mother', { pose: 'hips', face: 'grumpy' }, -150, -95, 320, {
        frames: [{ pose: 'shrug', face: 'surprised' }],
      }),
      says: bubble('家里不许养狗！', 110, 95, { tail: -1 }),
      '#tracks': [205, 320].map(x => pic('paw-prints', x, -235, 84, { angle: 75, opacity: 190 })),
      btn1: pic('box-open', -240, -355, 130),
      btn2: pic('potted-plant', 215, -350, 120),
      // Drawn after the pot, so that a dog dropped there can be grabbed again.
      dogNode: pic('dog', 0, -325, 190),
    },
    hint: '箱子太小，花盆更小。屋里没地方，那屋外呢？',
    answer: '把小狗一直拖出画面的左边或右边。',
    caption: '藏得住狗，藏不住汪。',
    solve: (f, n) => f.drag(n.dogNode, [360, -325]),
    fail: 'none',
  },
  (l, n) => {
    const { dogNode: dog } = n
    // Box and pot stay completely on the card: only the dog can leave it.
    l.drag([n.btn1, n.btn2], { bounds: { x: -290, y: -385, width: 580, height: 660 } })
    l.drag(dog, {
      bounds: null,
      move: touch => (Math.abs(dog.x) > EDGE || overTopOrBottom(dog) || edgeAt(touch)) && leave(),
      drop() {
        if (l.isEnd) return
        // If the dog is let go near the card's edge, it slips out by itself.
        if (Math.abs(dog.x) > EDGE - 50) leave()
        else wordsOf(n.says).text = '我还看得见它！'
      },
    })
    function leave() {
      const side = dog.x < 0 ? -1 : 1
      l.isEnd = true
      l.clickMusic()
      dog.run(overTopOrBottom(dog) ? moveTo(dog.x, Math.sign(dog.y) * 650, 0.3) : moveTo(side * 520, -325, 0.3))
      l.at({
        0.4() {
          n.mother.frame(1)
          l.sound('surprise')
          wordsOf(n.says).text = '咦？狗呢？'
        },
        1.2() {
          l.sound('dog')
          dog.at(side * 520, -325)
          dog.scaleX = side
          dog.run(moveTo(side * 345, -325, 0.3))
          l.playRightAction(l.root, v(110, -90))
        },
      })
    }
  },
)
