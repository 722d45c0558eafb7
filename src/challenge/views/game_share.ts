/** A picture of the chapter's last moment, to be shared for a key. Whatever the player does, the finish screen follows. */
import { INK, PAPER } from '../../art/palette.ts'
import { area, box, group, pic } from '../../art/scene.ts'
import { button, checkBox, dim, panel, popIn, ribbon, roundButton, setLabel } from '../../art/ui/index.ts'
import { backOut, moveTo, random } from '../../engine/index.ts'
import { toggle } from '../../engine/ui/controls.ts'
import { common, fw } from '../../framework/index.ts'
import { giveKey } from '../../popups/videoReward.ts'
import { isIphoneX } from '../../shell/longScreen.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'

const { gameFinishView } = uiPath.uiName
const uiManage = UIManage.GetInstance()
const WIDTH = 640
const PHOTO = 440
/** The panel's height with one button and a checkbox, and with two buttons. */
const HEIGHTS = { box: 650, buttons: 917 }
const [UPPER, LOWER] = [-240, -370]
/** Chance that the checkbox "share on closing" starts ticked, if a remote flag allows it. */
const TICKED = 0.3

export default view(
  'game_share',
  {
    '#dim': dim(),
    nodeContent: group(0, 30, {
      nodePanel: panel({ width: WIDTH, height: HEIGHTS.box }),
      nodeHead: group(0, HEIGHTS.box / 2, {
        '#title': ribbon('高光时刻', 0, 5, { width: 400, size: 58 }),
        '#photo': box(
          0,
          -265,
          PHOTO + 22,
          PHOTO + 22,
          { fill: PAPER, line: INK, round: 18, angle: -3 },
          {
            sprite: area(0, 0, PHOTO, PHOTO),
            '#camera': pic('camera-with-flash', 214, -204, 104, { angle: 15 }),
          },
        ),
        nodeClose: roundButton('close', WIDTH / 2 - 10, -10, { radius: 34 }),
      }),
      nodeCancel: button('继续游戏', 0, LOWER, { width: 330, size: 46 }),
      nodeShare: button('分享群友', 0, UPPER, {
        colour: 'video',
        width: 330,
        size: 46,
        children: { nodeShareIcon: pic('fire', -90, 6, 64) },
      }),
      nodeChooseBox: checkBox('默认分享获得钥匙', 0, LOWER - 10, { size: 34, ground: '#fff6dc' }),
    }),
  },
  (v, n) => {
    const isOn = (tag: string) => common.getConditionByTag(tag)
    const isChat = fw.can('chat')
    const choose = toggle(n.nodeChooseBox, false, () => v.baseBtnClick())
    let isLeft = false

    function leave() {
      if (isLeft) return
      isLeft = true
      uiManage.showUI(gameFinishView, v.node.parent!)
      v.hide()
    }
    function share() {
      const answer = (isShared: boolean) => {
        if (isShared) {
          giveKey(v, n.nodeShare)
          if (common.gameScene) common.gameScene.isShare = true
        }
        leave()
      }
      if (isChat) v.share(3, reason => answer(!reason))
      else if (fw.cls.screenTap) fw.cls.screenTap.share(code => answer(code === 1))
      else leave()
    }

    /** Takes the picture without this panel, which would hide the scene. */
    function captureTexture() {
      const stage = v.node.stage!
      const height = isIphoneX(stage) ? 890 : 750
      v.node.opacity = 0
      n.sprite.show(stage.snapshot(stage.width, height))
      n.sprite.width = (PHOTO * stage.width) / height
      v.node.opacity = 255
    }

    /** Two buttons, the second of which comes later; or one button, and a checkbox that makes closing the panel share, too. */
    function initLayout() {
      const hasTwo = isOn('isShare1To2')
      const height = HEIGHTS[hasTwo ? 'buttons' : 'box']
      n.nodePanel.show(panel({ width: WIDTH, height }).look)
      n.nodeHead.y = height / 2
      n.nodeClose.active = false
      n.nodeCancel.active = hasTwo
      n.nodeShare.active = n.nodeChooseBox.active = !hasTwo
      choose.checked = !hasTwo && isOn('isShareSelect') && random.next() > 1 - TICKED
      if (!hasTwo) {
        v.showLater(n.nodeClose)
        return
      }
      v.node.after(1, () => {
        n.nodeCancel.run(moveTo(0, UPPER, 0.2, backOut))
        n.nodeShare.y = LOWER
        n.nodeShare.active = true
      })
    }

    v.onShow(() => {
      captureTexture()
      initLayout()
      setLabel(n.nodeShare, isChat ? '分享群友' : '上热门')
      n.nodeShare.child('nodeShareIcon')!.active = !isChat
      n.nodeShare.child('#label')!.x = isChat ? 0 : 34
      popIn(n.nodeContent)
    })
    v.click(n.nodeShare, function shareHandle() {
      share()
    })
    v.click(n.nodeCancel, function cancelHandle() {
      leave()
    })
    v.click(n.nodeClose, function closeHandle() {
      if (choose.checked) share()
      else leave()
    })
  },
)
