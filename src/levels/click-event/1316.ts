import { area, bubble, ClickEvent, level, type PersonLook, person, pic, place, scaleTo, v } from '../kit/index.ts'

const plain: PersonLook = { pose: 'hips', face: 'bored', clothes: 'tShirt' }
const dressed = [
  { clothes: 'rapper', face: 'smirk' },
  { pose: 'hold', hold: 'microphone', clothes: 'rapper', face: 'smirk' },
] as const

export default level(
  1316,
  ClickEvent,
  {
    title: '给Rapper穿上装备！',
    nodes: {
      hall: place('stage'),
      human: area(0, -150, 230, 330, {
        children: {
          head1: person('woodcutter', { ...plain, hair: '#3fa6d9', wear: 'nothing' }, 0, 0, 330, { frames: dressed }),
          head2: person('rapper', plain, 0, 0, 330, { hidden: true, frames: dressed }),
          sunGlass2: pic('sunglasses', 0, 64, 138, { hidden: true }),
        },
      }),
      hairClasp: pic('ribbon', 0, 10, 100),
      dialog1: bubble('我看起来\n够酷吗？', -215, 80, { tail: 1, wrong: '戳我\n就酷了？' }),
      dialog2: bubble('哟！哟！\n大家跟我一起摇！', -180, 138, { tail: 1, hidden: true }),
      sunGlass1: pic('sunglasses', -225, -385, 140),
      cloth: pic('rapper-hoodie', 215, -375, 140),
    },
    hint: '酷要做加法，也要做减法。',
    answer: '把头上的蝴蝶结拖走，再给他戴上墨镜、穿上衣服。',
    caption: '蝴蝶结是妹妹扎的，哟。',
    solve(f, n) {
      if (n.hairClasp.active) {
        f.drag(n.hairClasp, [250, 60])
        f.wait(0.6)
      }
      for (const thing of [n.sunGlass1, n.cloth]) if (thing.active) f.drag(thing, n.human)
    },
    fail: (f, n) => f.tap(n.human),
  },
  (l, n) => {
    l.staysCalm(n.head1, n.head2)
    let worn = 0
    l.rightPause = 2
    l.tapWrong(n.human)
    let isOff = false
    l.pullAway(n.hairClasp, 60, {
      missFree: true,
      moves: () => !isOff,
      taken() {
        isOff = true
        l.setHome(n.hairClasp)
        l.clickMusic()
      },
      gone() {
        l.swap(n.head1, n.head2)
        wear()
      },
    })
    l.prop(n.sunGlass1, {
      onto: n.human,
      grabSound: true,
      done() {
        l.clickMusic()
        l.swap(n.sunGlass1, n.sunGlass2)
        wear()
      },
    })
    l.prop(n.cloth, {
      onto: n.human,
      grabSound: true,
      done() {
        l.clickMusic()
        n.cloth.active = false
        n.head1.frame(1)
        n.head2.frame(1)
        wear()
      },
    })
    l.tapCounts(n.human)

    function wear() {
      if (++worn < 3) return
      l.isEnd = true
      l.clickMusic()
      l.at({
        0.5: () => n.dialog1.run(scaleTo(0, 0.2)),
        1() {
          l.sound('disco')
          n.head2.frame(2)
          n.human.run(l.hop(3, { silent: true }))
        },
        1.5: () => l.pop(n.dialog2, 0.2, 0.2),
        2: () => l.playRightAction(l.root, v(210, -300)),
      })
    }
  },
)
