import {
  bubble,
  level,
  liesOn,
  moveTo,
  OptionFlag,
  onWord,
  par,
  person,
  pic,
  place,
  scaleTo,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  16,
  OptionFlag,
  {
    title: '把　　拖到相框内。',
    nodes: {
      room: place('classroom-back'),
      teacher: person('meizi', { pose: 'point' }, -204, -255, 300, { frames: [{ pose: 'cheer', face: 'stars' }] }),
      says: bubble('这里缺一幅字', 15, -28, { by: 'teacher', size: 32, wrong: '风景看腻啦！' }),
      photoFrameNode: pic('picture-frame', 120, -205, 290),
      photo2: pic('photo', -215, 70, 150, { angle: -6 }),
      photo1: onWord('　　', text('照片', 0, 0, 50, { z: 6 })),
    },
    hint: '题目说的“照片”，真的是那张照片吗？',
    answer: '把题目里的“照片”两个字拖进相框。',
    caption: '字面意思，装裱一下。',
    solve: (f, n) => f.drag(n.photo1, n.photoFrameNode),
    fail: (f, n) => f.drag(n.photo2, n.photoFrameNode),
  },
  (l, n) => {
    const { photo1: word, photo2: photo, photoFrameNode: frame } = n
    const hang = () => {
      l.isEnd = true
      l.clickMusic()
      l.goHome(photo, 0.2)
      word.run(par(moveTo(frame.x, frame.y, 0.2), scaleTo(1.6, 0.2)))
      n.teacher.frame(1)
      l.sound('wow')
      wordsOf(n.says).text = '好一幅书法！'
      l.after(0.8, () => l.playRightAction(l.root, v(-40, -390)))
    }
    l.drag(word, { drop: () => liesOn(word, frame) && hang() })
    l.bothWays(word, frame, hang)
    // The refused photo goes home by itself. Put into the frame again on its way, it costs nothing more.
    let isRefused = false
    const goBack = () => {
      l.release(photo)
      l.goHome(photo, 0.5)
    }
    l.drag(photo, {
      drop() {
        if (!liesOn(photo, frame)) return
        if (isRefused) return goBack()
        isRefused = true
        l.wrongOn(photo)
        l.at({ 0.6: goBack, 1.1: () => (isRefused = false) })
      },
    })
  },
)
