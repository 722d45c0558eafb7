import {
  answerButtons,
  bubble,
  distanceFromHome,
  FinishFlag,
  fadeOut,
  isAway,
  level,
  minds,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  850,
  FinishFlag,
  {
    title: '路上碰到一条丑人鱼\n怎么办？',
    nodes: {
      beach: place('beach'),
      boy: person('xiaoming', { pose: 'cold', face: 'shock' }, -215, -85, 270, { frames: [{ pose: 'wave', face: 'happy' }] }),
      mermaid: person('mermaid', { pose: 'wave', face: 'laugh' }, 130, -75, 300, { frames: [{ pose: 'hug', face: 'blush' }] }),
      mask: pic('ogre', 130, -25, 185),
      cloud: pic('storm-cloud', 130, 135, 150),
      words: bubble('你、你好！', -203, 95, { tail: -1, width: 250 }),
      ...answerButtons(['加个好友', '吓跑她', '无视她'], '拨打110'),
    },
    hint: '这张脸，好像能摘下来。',
    answer: '把她脸上的面具拖开。',
    caption: '面具九块九，吓人不退款。',
    solve: (f, n) => f.drag(n.mask, [300, -25]),
    fail: (f, n) => f.drag(n.cloud, [340, 135]),
  },
  (l, n) => {
    const { mask, cloud, mermaid, videoBtnNode } = n
    minds(l, n.boy, '我一下不困了！')
    l.tap(videoBtnNode, l.video(videoBtnNode))
    l.items({
      moves: [mask, cloud],
      right: mask,
      finish(node, _, drop) {
        // Moving the cloud away is wrong: better weather does not change the mermaid's looks.
        if (node === cloud && isAway(l, cloud, drop)) l.wrongOn(cloud)
        return node === mask && distanceFromHome(l, mask) > 40
      },
    })
    l.onRight = () => {
      l.sound('wow')
      cloud.run(fadeOut(0.2))
      mask.run(fadeOut(0.4))
      mermaid.frame(1)
      n.boy.frame(1)
      wordsOf(n.words).text = '哇，你好呀！'
      l.after(0.2, () => l.playRightAction(l.root, v(-25, 40)))
    }
  },
)
