import {
  bubble,
  distance,
  FinishFlag,
  level,
  liesOn,
  minds,
  NUDGE,
  person,
  pic,
  picture,
  place,
  turnTo,
  v,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  559,
  FinishFlag,
  {
    title: '安慰一下小狗。',
    nodes: {
      room: place('living-room'),
      '#rug': pic('rug', 60, -310, 440),
      dog: pic('puppy-sad', 60, -165, 330, { frames: [picture('puppy-glad', 330)] }),
      tear: pic('droplet', 8, -152, 44),
      boy: person('xiaoming', { pose: 'shrug' }, -212, -179, 262, { frames: [{ pose: 'cheer' }] }),
      bagArray: [
        pic('bone', -70, -390, 95, { z: 1 }),
        pic('soccer-ball', 60, -390, 90, { z: 1 }),
        pic('cut-of-meat', 190, -390, 95, { z: 1 }),
      ],
      says: bubble('呜……今天没人摸我', 70, 100, { by: 'dog', size: 26 }),
    },
    hint: '它不饿，也不想玩。听听它说什么。',
    answer: '在小狗头上来回摸，多摸一会儿。',
    caption: '小狗：别停。手呢？手呢？',
    solve: (f, n) => f.rub(n.dog, 34, 80),
    fail: (f, n) => f.drag(n.bagArray[0], n.dog),
  },
  (l, n) => {
    const { dog, tear } = n
    let clothesDistance = 255
    l.items({ moves: n.bagArray })
    minds(l, dog, '呜……它又没手！')
    for (const item of n.bagArray) {
      item.on('up', ({ maxDistance }) => maxDistance > NUDGE && liesOn(item, dog) && l.playWrongAction(dog, v(0, -95)))
    }
    const pat = (comfort: number) => {
      clothesDistance -= comfort
      tear.opacity = Math.max(0, clothesDistance)
      if (clothesDistance <= 0) l.solve()
    }
    wiped(l, dog, (from, to) => pat(distance(from, to) * 0.6))
    l.tap(dog, () => {
      wiggle(dog)
      pat(26)
    })
    l.onRight = () => {
      tear.active = false
      l.sound('dog')
      dog.frame(1)
      dog.run(turnTo(-8, 0.1), turnTo(8, 0.2), turnTo(-8, 0.2), turnTo(0, 0.1))
      n.boy.frame(1)
      wordsOf(n.says).text = '汪！再来一次！'
      l.after(0.4, () => l.playRightAction(l.root, v(255, -40)))
    }
  },
)
