import {
  box,
  bubble,
  counterPanel,
  counting,
  level,
  minds,
  OptionFlag,
  person,
  pic,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

/** The trousers' holes: for the waist and the legs, and two tears through both the front and the back. */
const holes = [v(0, 150), v(-80, -98), v(80, -98), v(-80, 72), v(-16, 28), v(46, 16), v(112, -22)]

export default level(
  22,
  OptionFlag,
  {
    title: '沙滩裤上有几个洞？',
    nodes: {
      beach: place('beach', { ground: -130 }),
      '#line': box(0, 124, 702, 6, { fill: '#8a6a4f' }),
      pant: pic('shorts-with-holes', 0, 30, 300),
      numNode: holes.map(({ x, y }, i) =>
        text(String(i + 1), x, y, 50, { colour: '#f4454f', outline: '#ffffff', hidden: true, z: 3 }),
      ),
      boy: person('lele', { pose: 'hips', face: 'smirk' }, -255, -18, 230, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('两个！', -245, 140),
      panel: counterPanel(),
    },
    hint: '腰要进去，腿要出来。破洞还能看到沙滩呢！',
    answer: '裤腰1个，裤腿2个，两个破洞前后都穿了，是4个。一共7个：按到7，再点“确定”。',
    caption: '夏天嘛，通风最重要。',
    finale: true,
    ...counting(7, 2),
  },
  (l, n) => {
    l.counter(n.resultLabel, 7)
    l.rightPause = 3.8
    minds(l, n.boy, '裤子害羞了！')
    l.onRight = () => {
      wordsOf(n.says).text = '这么多？'
      l.sound('surprise')
      n.boy.frame(1)
      l.playRightAction(l.root, v(230, 20))
      n.numNode.forEach((number, i) => {
        l.after(0.4 + i * 0.5, () => {
          l.appear(number, 0.5)
          l.clickMusic()
        })
      })
    }
  },
)
