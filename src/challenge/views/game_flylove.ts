/** A balloon with hearts for a video: it drifts over the level while the player has next to none. */
import { PAPER } from '../../art/palette.ts'
import { area, drawing, group, pic, text } from '../../art/scene.ts'
import { rimOf } from '../../art/ui/index.ts'
import { GameData } from '../../data/index.ts'
import { forever, moveBy, sineInOut } from '../../engine/index.ts'
import { fw, statsCtl } from '../../framework/index.ts'
import { giveHearts, HEARTS, watchVideo } from '../../popups/videoReward.ts'
import { view } from '../../shell/view.ts'
import { drift } from '../play/drift.ts'

const game = GameData.GetInstance()
const RED = '#e23a4e'
const white = { colour: PAPER, outline: rimOf(RED), outlineWidth: 7 }

export default view(
  'game_flylove',
  {
    nodeBalloon: group(-260, 200, {
      children: {
        nodeBox: area(0, 0, 150, 210, {
          children: {
            '#balloon': pic('balloon', 0, 0, 210),
            // Red on red, the heart would not be seen.
            '#light': drawing([{ circle: [0, 0, 48], fill: PAPER }], 13, 42, [96, 96]),
            '#heart': pic('red-heart', 13, 52, 66),
            '#count': text(`+${HEARTS}`, 13, 22, 36, white),
            '#get': text('领取', 13, -18, 30, white),
            nodeVideoIcon: pic('video-mark', 52, 78, 46),
            nodeVideoIconTT: pic('video-mark', 52, 78, 46),
          },
        }),
      },
    }),
  },
  (v, n) => {
    const move = drift()
    n.nodeBox.run(forever(moveBy(0, 12, 0.9, sineInOut), moveBy(0, -12, 0.9, sineInOut)))
    v.node.attach({
      update(seconds) {
        n.nodeBalloon.pos = move(n.nodeBalloon.pos, seconds)
        // Without hearts, the note over the level offers the same.
        n.nodeBalloon.visible = game.getLoveCount() > 0
      },
    })
    v.onShow(() => {
      n.nodeVideoIcon.active = !fw.can('markVideos')
      n.nodeVideoIconTT.active = fw.can('markVideos')
    })
    v.click(n.nodeBox, function watchHandle() {
      statsCtl.sendMsg('rewarde_btn013')
      watchVideo(v, () => giveHearts(v, n.nodeBox))
    })
  },
)
