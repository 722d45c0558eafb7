import {
  bubble,
  call,
  counterPanel,
  counting,
  drawing,
  FinishFlag,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  471,
  FinishFlag,
  {
    title: '帮忙数数，\n一共有几根手指？',
    nodes: {
      room: place('classroom', { ground: -130 }),
      // The board ends below the question.
      '#boardTop': drawing(
        [
          { box: [-245, 12, 490, 60], fill: '#fff3da' },
          { box: [-239, -4, 478, 17], round: 7, fill: '#cf9f6b' },
        ],
        0,
        190,
        [0, 0],
      ),
      '#hidden': pic('hand-with-fingers-splayed-light', -20, 30, 230, { button: ['clickMusic'] }),
      handNode: pic('hand-with-fingers-splayed-light', 90, 30, 230, { scaleX: -1, button: ['clickMusic'] }),
      questionNode: pic('blackboard', -60, 20, 250, {
        children: { '#mark': text('？', 0, 4, 90, { colour: '#ffffff', outlineWidth: 0 }) },
      }),
      girl: person('xiaomai', { pose: 'think' }, -270, -35, 230, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble('五根？', -254, 125, { size: 28, width: 160, wrong: '手指打结了' }),
      panel: counterPanel(),
    },
    hint: '黑板后面好像还藏着一只手。',
    answer: '把黑板拖开，后面还有一只手，一共10根手指：按到10，再点“确定”。',
    caption: '手指不够用的时候，数学就开始难了。',
    ...counting(10, 5),
  },
  (l, n) => {
    l.counter(n.resultLabel, 10)
    l.drag(n.questionNode)
    l.onRight = answerBox => {
      const aside = call(() => n.handNode.run(moveBy(140, 0, 0.3)))
      l.uncover(n.questionNode, par(moveBy(-180, 0, 0.3), aside), () => {
        n.girl.frame(1)
        l.sound('yeah')
        wordsOf(n.says).text = '十根！'
        l.playRightAction(answerBox, v(0, -100))
      })
    }
  },
)
