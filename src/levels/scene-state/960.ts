import {
  area,
  bubble,
  fadeOut,
  group,
  isTap,
  jumpTo,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  place,
  pushButton,
  rightMark,
  SceneState,
  text,
  type Vec,
  wordsOf,
} from '../kit/index.ts'

const SCROLL_WIDTH = 240
const ASKS = '站哪儿最好看呢？'

export default level(
  960,
  SceneState,
  {
    title: '找到最适合拍照的地方！',
    nodes: {
      // The touch area includes the sand that tall phones show below the scene.
      touchNode: area(0, -205, 702, 1090),
      bgNode: group(0, 0, {
        children: {
          '#here': place('beach'),
          '#right': group(702, 0, { children: { '#mirrored': place('beach', { scaleX: -1 }) } }),
          '#palm': pic('palm-tree', 610, -40, 360),
          '#arch': pic('umbrella-on-ground', 175, -95, 190),
          '#trail': [20, 125, 235, 345].map((x, i) => pic('footprints', x, -235 - (i % 2) * 22, 48, { angle: 80, opacity: 120 })),
          '#sign': pic('sign-post', 380, -200, 190, {
            children: { '#words': text('最美\n打卡点', 0, 44, 22, { lineHeight: 26, outlineWidth: 0 }) },
          }),
          feet: pic('footprints', 500, -290, 90),
          spotNode: area(440, -225, 300, 270),
        },
      }),
      posNode: area(500, -290, 0, 0),
      redStringNode: pic('red-ring', 0, 0, 130, { hidden: true }),
      girl: person('lady', { pose: 'phone' }, -207, -260, 280, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble(ASKS, -130, -75, { size: 28 }),
      okBtn: pushButton('确定', 40, -385, 200, { button: ['onOKBtn'] }),
      rightNode: rightMark(265, -290),
    },
    hint: '跟着沙滩上的脚印，走到画面外面去看看。',
    answer: '把画面往左拖，点一下地上的脚印，再点“确定”。',
    caption: '排队拍照的人：后面还有三百位。',
    solve(f, n) {
      for (let i = 0; i < 4 && n.posNode.x > 280; i++) f.swipe(n.touchNode, -SCROLL_WIDTH, 0)
      f.tap(n.touchNode)
      f.draw(n.touchNode, [
        [n.posNode.x, n.posNode.y],
        [n.posNode.x, n.posNode.y],
      ])
      f.tap(n.okBtn)
    },
    fail(f, n) {
      f.tap(n.touchNode)
      f.tap(n.okBtn)
    },
  },
  (l, n) => {
    const { bgNode: bg, girl, posNode: spot, redStringNode: ring, touchNode: touchArea } = n
    for (const node of [touchArea, girl]) {
      node.on('move', ({ dx }) => {
        if (l.isEnd || l.isHeld(girl)) return
        // Dragging the girl along the footprints scrolls the scene in her direction.
        const offset = node === girl ? -Math.abs(dx) : dx
        bg.x = Math.max(-SCROLL_WIDTH, Math.min(0, bg.x + offset))
        spot.x = 500 + bg.x
      })
      // Chooses the place where the finger lifts, also after scrolling.
      node.on('up', touch => {
        if (!l.ignoresTouches && (isTap(touch) || !l.isHeld(girl))) choose(l.root.fromWorld(touch))
      })
    }
    // Once the right place is in sight, dragging the girl there chooses it. The button still has to confirm the choice.
    l.drag(girl, {
      gate: () => bg.x < -SCROLL_WIDTH + 40,
      drop({ nudged }) {
        if (!nudged && liesOn(girl, n.spotNode)) choose(spot.pos)
        l.goHome(girl)
      },
    })
    l.onWrong(() => l.after(1.8, () => l.isEnd || wordsOf(n.says).set({ text: ASKS })))
    function choose(place: Vec) {
      l.clickMusic()
      ring.active = true
      ring.pos = place
      wordsOf(n.says).text = ASKS
    }
    return {
      onOKBtn() {
        if (l.ignoresTouches) return
        l.clickMusic()
        if (!ring.active) {
          wordsOf(n.says).text = '先点个位置呀！'
          return l.wrongOn(n.okBtn)
        }
        // The right place includes the sign, the sand before it and the footprints beside it.
        const isInSight = bg.x < -60
        if (!isInSight || !n.spotNode.contains(ring.toWorld())) {
          l.playWrongAction(l.root, ring.pos)
          wordsOf(n.says).text = '这儿太普通啦！'
          ring.active = false
          return
        }
        l.isEnd = true
        l.sound('camera')
        n.girl.frame(1)
        ring.active = false
        // The scene goes on a little, so that sign, footprints and girl all fit into the photo.
        bg.run(moveTo(-340, 0, 0.3))
        n.girl.run(jumpTo(160, -155, 0.3, { height: 60 }))
        // Below her shoes they would look like boots.
        n.feet.run(fadeOut(0.3))
        wordsOf(n.says).text = '就是这里！'
        l.playRightAction()
      },
    }
  },
)
