import {
  bubble,
  counterPanel,
  counting,
  drawing,
  FinishFlag,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  text,
  v,
  wait,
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
      says: bubble('五根？', -246, 125, { size: 28, width: 180, wrong: '手指打结了' }),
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
      l.uncover(n.questionNode, wait(0.3), () => {
        n.girl.frame(1)
        // The board may lie over her.
        for (const node of [n.girl, n.says]) node.order = 999
        l.sound('yeah')
        wordsOf(n.says).text = '十根！'
        l.playRightAction(answerBox, v(0, -100))
      })
      // Ten fingers side by side: the board goes out of their way, wherever it was put.
      n.questionNode.run(moveTo(-240, 20, 0.3))
      n.handNode.run(moveBy(140, 0, 0.3))
    }
  },
)
