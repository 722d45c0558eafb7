import {
  area,
  bubble,
  level,
  minds,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  TAP_SLOP,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'
export default level(
  879,
  SceneState,
  {
    title: '公主要去郊游，\n该带上什么？',
    nodes: {
      gate: place('castle'),
      girlNode: person('princess', { pose: 'think' }, 0, -115, 310, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      handNode: area(-72, -205, 0, 0),
      words: bubble('好难选呀……', 0, 110, { size: 32 }),
      cameraNode: pic('camera', -245, -170, 125, { children: { videoIcon: pic('video-mark', 44, 44, 46) } }),
      bikiniNode: pic('one-piece-swimsuit', 245, -160, 130),
      torchNode: pic('flashlight', -245, -350, 125),
      bagNode: pic('backpack', 215, -345, 165, { button: ['onBtn', '1'] }),
      rightNode: rightMark(-190, 60),
    },
    hint: '为什么一定要选一样呢？',
    answer: '把相机、泳衣、手电筒都装进书包，再把书包拖给公主。',
    caption: '公主去郊游，书包去负重训练。',
    solve(f, n) {
      for (const thing of [n.cameraNode, n.bikiniNode, n.torchNode]) {
        if (thing.active) f.drag(thing, n.bagNode)
        f.wait(0.4)
      }
      f.drag(n.bagNode, n.girlNode)
    },
    fail: (f, n) => f.drag(n.bagNode, n.girlNode),
  },
  (l, n) => {
    const { girlNode: girl, bagNode: bag, cameraNode: camera, handNode: hand } = n
    const things = [camera, n.bikiniNode, n.torchNode]
    l.staysCalm(girl)
    minds(l, girl, '就背这个出门？')
    const pack = (thing: Node) => ({
      on: bag,
      run() {
        l.clickMusic()
        l.isPlaying = true
        thing.run(par(moveTo(bag.x, bag.y, 0.3), scaleTo(0, 0.3)))
        l.after(0.3, () => {
          l.sound('zipper')
          thing.active = false
          bag.run(l.pulse(1.1, { seconds: 0.2 }))
          l.isPlaying = false
        })
      },
    })
    const askVideo = l.video(camera)
    wantsPull(l, bag, camera)
    for (const thing of things)
      l.setTouch(thing, [pack(thing)], { after: ({ maxDistance }) => thing === camera && maxDistance <= TAP_SLOP && askVideo() })
    l.setTouch(bag, [
      {
        on: girl,
        when: () => things.every(thing => !thing.active),
        run() {
          l.isEnd = true
          l.clickMusic()
          girl.frame(1)
          wordsOf(n.words).text = '全都带上！'
          bag.run(par(moveTo(hand.x, hand.y, 0.1), scaleTo(0.7, 0.1)))
          l.after(0.1, () => {
            girl.run(l.hop(2))
            bag.run(l.hop(2, { silent: true }))
          })
          l.after(0.6, () => l.playRightAction())
        },
      },
      { on: girl, run: () => l.miss(bag) },
    ])
    l.tap(girl, () => l.clickMusic())
  },
)
