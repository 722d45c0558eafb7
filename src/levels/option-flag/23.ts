import { bubble, counterPanel, counting, level, OptionFlag, person, pic, place, text, v, wordsOf } from '../kit/index.ts'

/** The sock's opening and three worn places. */
const holes = [v(0, 172), v(54, 42), v(8, -40), v(-38, -92)]

export default level(
  23,
  OptionFlag,
  {
    title: '袜子有几个洞？',
    nodes: {
      room: place('dormitory', { ground: -130 }),
      foot: pic('sock-with-holes', 0, 25, 300),
      numNode: holes.map(({ x, y }, i) =>
        text(String(i + 1), x, y, 50, { colour: '#f4454f', outline: '#ffffff', hidden: true, z: 3 }),
      ),
      boy: person('pangpang', { pose: 'hips', face: 'neutral' }, -232, -22, 240, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('三个，怎么了？', -212, 144, { size: 28, wrong: '熏着你了？' }),
      panel: counterPanel(),
    },
    hint: '要是没有那个洞，脚从哪儿进去？',
    answer: '破洞3个，加上穿脚的袜口1个，一共4个：按到4，再点“确定”。',
    caption: '没有洞的袜子，谁也穿不上。',
    finale: true,
    ...counting(4, 3),
  },
  (l, n) => {
    l.counter(n.resultLabel, 4)
    l.rightPause = 4
    l.onRight = () => {
      wordsOf(n.says).text = '还有一个？'
      n.boy.frame(1)
      l.sound('surprise')
      l.playRightAction(l.root, v(220, 0))
      n.numNode.forEach((number, i) => {
        l.after(0.4 + i * 0.5, () => {
          l.appear(number, 0.5)
          l.clickMusic()
        })
      })
    }
  },
)
