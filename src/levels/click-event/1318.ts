import { bubble, ClickEvent, level, minds, person, pic, place, text, v, wantsTap, wordsOf } from '../kit/index.ts'

export default level(
  1318,
  ClickEvent,
  {
    title: '小美唱歌紧张怎么办？',
    nodes: {
      hall: place('stage'),
      banner: text('跨年晚会', 0, 165, 46, { colour: '#ffe38a', outline: '#8f2f3f' }),
      human2: person('qiang', { pose: 'wave' }, 182, -195, 250),
      human1: person('xiaomei', { pose: 'sing', face: 'worried' }, -60, -145, 300, { frames: [{ face: 'sing' }] }),
      sunglasses2: pic('sunglasses', -60, -104, 112, { hidden: true }),
      dialog: bubble('别那么紧张么！', 195, 8),
      sunglasses1: pic('sunglasses', -230, -385, 130),
      water: pic('cup-with-straw', 120, -385, 120),
    },
    hint: '看不见台下的人，就不紧张了。',
    answer: '把墨镜拖给小美戴上。',
    caption: '墨镜一戴，台下坐的都是大西瓜。',
    solve: (f, n) => f.drag(n.sunglasses1, n.human1),
    fail: (f, n) => f.drag(n.water, n.human1),
  },
  (l, n) => {
    l.staysCalm(n.human1)
    l.tapWrong(n.human1, n.human2)
    minds(l, n.human1, '腿抖出节奏了！')
    wantsTap(l, n.human2)
    l.prop(n.water)
    l.prop(n.sunglasses1, {
      onto: n.human1,
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        l.swap(n.sunglasses1, n.sunglasses2)
        n.human1.frame(1)
        l.at({
          0: () => l.sound('disco'),
          0.3: () => (wordsOf(n.dialog).text = '好听，再来！'),
          0.8: () => {
            n.human1.run(l.hop(2, { silent: true }))
            n.sunglasses2.run(l.hop(2, { silent: true }))
          },
          1.3: () => l.playRightAction(l.root, v(55, -272)),
        })
      },
    })
    l.tapCounts(n.human1)
  },
)
