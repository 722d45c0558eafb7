import {
  bubble,
  ClickEvent,
  debounced,
  drawing,
  level,
  type Node,
  onAnyGesture,
  person,
  pic,
  place,
  pushButton,
  TAP_SLOP,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const things = ['dumpling-wrapper', 'minced-pork', 'coin', 'candy', 'salt'] as const
const words = ['面皮', '肉馅', '硬币', '糖', '调料']

export default level(
  1323,
  ClickEvent,
  {
    title: '过年包饺子！\n请选择食材组合。',
    nodes: {
      kitchen: place('plain-orange'),
      choices: things.map((thing, i) =>
        pic(
          thing,
          (i % 3) * 210 - 210 + (i > 2 ? 105 : 0),
          i < 3 ? 85 : -90,
          120,
          // The touch area includes the word below the picture.
          {
            area: [150, 190],
            children: {
              '#word': text(words[i]!, 0, -78, 30),
              '#count': drawing([{ circle: [0, 0, 25], fill: '#43c463', stroke: '#ffffff', width: 5 }], 52, 45, [0, 0], {
                hidden: true,
                children: { '#number': text('', 0, 1, 32, { colour: '#ffffff', outlineWidth: 0 }) },
              }),
            },
          },
        ),
      ),
      taster: person('grandpa', { pose: 'hips' }, -236, -300, 235, {
        frames: [
          { pose: 'eat', hold: 'jiaozi', face: 'bored' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      dumpling: pic('jiaozi', -45, -345, 150, { hidden: true }),
      dialog: bubble('有财气，有甜蜜，有灵魂', 80, -235, { tail: 'left', size: 26, wrong: '我还饿着呢！' }),
      combineButton: pushButton('组合', 170, -370, 220),
    },
    hint: '爷爷一样都不想少。',
    answer: '五样全都点上，再点“组合”：面皮、肉馅、硬币、糖、调料。',
    caption: '牙医：过年期间，请慢点嚼硬币饺子。',
    solve(f, n) {
      f.wait(2)
      for (const node of n.choices) if (!node.part('#count').active) f.tap(node)
      f.tap(n.combineButton)
    },
    fail: (f, n) => f.tap(n.combineButton),
  },
  (l, n) => {
    const { taster, dialog } = n
    const first = wordsOf(dialog).text
    let isTasting = false
    const badge = (node: Node) => node.part('#count')
    const picked = (i: number) => badge(n.choices[i]!).active
    const used = () => n.choices.filter(node => badge(node).active).map(node => wordsOf(badge(node)).text)
    const choose = (node: Node, isChosen: boolean) => {
      const count = badge(node)
      const free = ['1', '2', '3', '4', '5'].find(number => !used().includes(number))
      if (!count.active) wordsOf(count).text = free!
      count.active = isChosen
    }
    for (const node of n.choices) {
      const toggle = debounced(l, () => choose(node, !badge(node).active))
      onAnyGesture(l, node, touch => {
        if (isTasting) return
        l.clickMusic()
        // Dragging one choice onto another chooses both.
        const other = touch.maxDistance > TAP_SLOP && n.choices.find(it => it !== node && it.contains(touch))
        if (other) for (const it of [other, node]) choose(it, true)
        else toggle()
      })
    }
    const clear = () => {
      for (const node of n.choices) badge(node).active = false
    }
    const lack = () => {
      if (picked(2)) return '少了甜蜜'
      return picked(3) ? '少了财气' : '没有灵魂'
    }
    l.tap(n.combineButton, () => {
      if (isTasting) return
      l.clickMusic()
      if (!picked(0) || !picked(1) || !picked(4)) {
        l.wrongOn(n.combineButton)
        return clear()
      }
      if (picked(2) && picked(3)) {
        l.isEnd = true
        l.sound('yummy')
        taster.frame(2)
        l.pop(n.dumpling)
        wordsOf(dialog).text = '这个饺子太好吃了！'
        return l.after(0.6, () => l.playRightAction(l.root, v(262, -115)))
      }
      isTasting = true
      l.sound('noThanks')
      taster.frame(1)
      wordsOf(dialog).text = `这个饺子${lack()}`
      l.after(1.5, () => {
        taster.frame(0)
        wordsOf(dialog).text = first
        isTasting = false
        clear()
      })
    })
  },
)
