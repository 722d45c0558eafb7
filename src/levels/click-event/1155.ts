import {
  area,
  bubble,
  ClickPlaces,
  call,
  denies,
  explains,
  level,
  moveBy,
  type Node,
  par,
  person,
  pic,
  place,
  repeat,
  replies,
  teacher,
  v,
  wiggle,
} from '../kit/index.ts'

const girl = (who: 'moli' | 'anan', umbrella: 'umbrella-hearts' | 'umbrella-dots', x: number) =>
  area(x, -272, 130, 225, {
    children: {
      '#girl': person(who, { pose: 'hold', hold: 'nothing' }, 0, 0, 225),
      '#umbrella': pic(umbrella, 0, 2, 234),
    },
  })

export default level(
  1155,
  ClickPlaces,
  {
    title: '抓到早恋的同学。',
    nodes: {
      street: place('rain-street'),
      teacher: teacher('lin', { pose: 'hips', face: 'angry', clothes: 'raincoat' }, -125, -135, 290),
      says: bubble('说，你在跟谁\n谈恋爱？', 15, 110, { tail: -1 }),
      swears: bubble('我只爱学习！', 85, -42, { size: 28, tail: -1, hidden: true, z: 1 }),
      girl2: girl('anan', 'umbrella-dots', -2),
      girl1: girl('moli', 'umbrella-hearts', 232),
      girlFace2: area(-2, -272, 130, 225, {
        hidden: true,
        children: {
          '#umbrella2': pic('umbrella-dots', 0, 95, 234),
          '#bored': person('anan', { pose: 'hold', hold: 'nothing', face: 'bored' }, 0, 0, 225),
        },
      }),
      girlFace1: area(232, -272, 130, 225, {
        hidden: true,
        children: {
          '#umbrella1': pic('umbrella-hearts', -40, 95, 234),
          '#shy': person('moli', { pose: 'hold', hold: 'nothing', face: 'shy' }, 0, 0, 225),
        },
      }),
      skirt2: area(-2, -225, 220, 130),
      skirt1: area(232, -225, 220, 130),
      boy: person('pangpang', { face: 'worried' }, -250, -272, 225, {
        frames: [{ pose: 'run', face: 'love', flip: true }, { face: 'blush' }],
      }),
      redCirle1: pic('red-ring', 232, -235, 190, { hidden: true }),
      redCirle2: pic('red-ring', -250, -235, 190, { hidden: true }),
    },
    hint: '谁的伞和他的衣服最配？把伞抬高看看。',
    answer: '按住爱心雨伞往上推，把伞抬起来。',
    caption: '雨在伞外面下，脸在伞里面红。',
    solve: (f, n) => f.swipe(n.skirt1, 0, 130),
    fail: (f, n) => f.swipe(n.skirt2, 0, 130),
  },
  (l, n) => {
    l.tapWrong(n.teacher, n.girl2, n.girlFace2)
    denies(l, n.girl1, '我在等雨停。', n.skirt1)
    denies(l, n.boy, '路过！')
    replies(l, n.teacher, '我早就毕业了！')
    l.prop(n.boy, { missFree: true })
    explains(
      l,
      n.swears,
      [n.girl2, n.skirt2, n.girlFace2].map(node => [node, '我只爱学习！']),
    )
    // The umbrella's handle lies on the girl: pulling at her lifts the umbrella, too.
    for (const cover of [n.skirt1, n.girl1]) pull(cover, find)
    pull(n.skirt2, () => {
      if (n.girl2.active) lift(n.girl2, n.girlFace2)
    })

    function find() {
      l.isEnd = true
      lift(n.girl1, n.girlFace1)
      l.at({
        0.4: () => circle(n.redCirle1),
        0.8: () => circle(n.redCirle2),
        1.5: join,
        2.8() {
          l.say(n.says, undefined, '原来是你俩！')
          l.playRightAction(l.root, v(245, 25))
        },
      })
    }

    /** The umbrella goes up once it is pushed 60 px in one stroke, in any direction. */
    function pull(cover: Node, up: () => void) {
      l.drag(cover, {
        moves: false,
        move({ maxDistance }) {
          if (maxDistance >= 60) up()
        },
        drop: () => (cover === n.skirt2 ? l.playWrongAction(cover, v(0, -90)) : wiggle(n.girl1)),
      })
    }
    function lift(girl: Node, face: Node) {
      l.clickMusic()
      l.swap(girl, face)
    }
    function circle(ring: Node) {
      l.sound('movra_dasp_right')
      ring.active = true
    }
    function join() {
      l.sound('laughGirls')
      n.redCirle1.active = false
      n.redCirle2.active = false
      n.boy.scaleX = -n.boy.scaleX
      n.boy.frame(1)
      const hop = [moveBy(0, 50, 0.15), moveBy(0, -50, 0.15), call(() => l.clickMusic())]
      n.boy.run(
        par(moveBy(375, 0, 1.2), repeat(4, ...hop)),
        call(() => n.boy.frame(2)),
      )
    }
  },
)
