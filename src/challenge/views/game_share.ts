/** A picture of the chapter's last moment, to be shared for a key. Whatever the player does, the finish screen follows. */
import { INK, PAPER } from '../../art/palette.ts'
import { area, box, group, pic } from '../../art/scene.ts'
import { button, checkBox, dim, panel, popIn, ribbon, roundButton, setLabel } from '../../art/ui/index.ts'
import { backOut, moveTo, type Node, type NodesOf, once, random } from '../../engine/index.ts'
import { type Toggle, toggle } from '../../engine/ui/controls.ts'
import { common, fw, SHARE_POSITION } from '../../framework/index.ts'
import { giveKey } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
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
/** Heights (y) of the rows of buttons. */
const UPPER = -240
const LOWER = -370
/** Chance that the checkbox "share on closing" starts ticked, if a remote flag allows it. */
const TICKED = 0.3

const scene = {
  '#dim': dim(),
  nodeContent: group(0, 30, {
    children: {
      nodePanel: panel({ width: WIDTH, height: HEIGHTS.box }),
      nodeHead: group(0, HEIGHTS.box / 2, {
        children: {
          '#title': ribbon('高光时刻', 0, 5, { width: 400, size: 58 }),
          '#photo': box(0, -265, PHOTO + 22, PHOTO + 22, {
            fill: PAPER,
            line: INK,
            round: 18,
            angle: -3,
            children: {
              sprite: area(0, 0, PHOTO, PHOTO),
              '#camera': pic('camera-with-flash', 214, -204, 104, { angle: 15 }),
            },
          }),
          nodeClose: roundButton('close', WIDTH / 2 - 10, -10, { radius: 34 }),
        },
      }),
      nodeCancel: button('继续游戏', 0, LOWER, { width: 330, size: 46 }),
      nodeShare: button('分享群友', 0, UPPER, {
        colour: 'video',
        width: 330,
        size: 46,
        children: { nodeShareIcon: pic('fire', -90, 6, 64) },
      }),
      nodeChooseBox: checkBox('默认分享获得钥匙', 0, LOWER - 10, { size: 34, ground: '#fff6dc' }),
    },
  }),
}
type Nodes = NodesOf<typeof scene>

/** Takes the picture without this panel, which would hide the scene. */
function captureTexture(panel: Node, photo: Node) {
  const stage = panel.stage!
  const height = isIphoneX(stage) ? 890 : 750
  panel.opacity = 0
  photo.show(stage.snapshot(stage.width, height))
  photo.width = (PHOTO * stage.width) / height
  panel.opacity = 255
}

function setHeight(n: Nodes, height: number) {
  n.nodePanel.show(panel({ width: WIDTH, height }).look)
  n.nodeHead.y = height / 2
}

/** One button, and a checkbox that makes closing the panel share, too. */
function offerBox(v: baseComponent, n: Nodes, box: Toggle) {
  setHeight(n, HEIGHTS.box)
  n.nodeCancel.active = false
  n.nodeShare.active = n.nodeChooseBox.active = true
  box.checked = common.getConditionByTag('isShareSelect') && random.next() > 1 - TICKED
  v.showLater(n.nodeClose)
}

/** Two buttons, the second of which comes later. */
function offerButtons(v: baseComponent, n: Nodes) {
  setHeight(n, HEIGHTS.buttons)
  n.nodeCancel.active = true
  n.nodeShare.active = n.nodeChooseBox.active = n.nodeClose.active = false
  v.node.after(1, () => {
    n.nodeCancel.run(moveTo(0, UPPER, 0.2, backOut))
    n.nodeShare.y = LOWER
    n.nodeShare.active = true
  })
}

/** On some hosts the player shares the picture with friends, on others the recording of his play. */
function share(v: baseComponent, answered: (isShared: boolean) => void) {
  if (fw.can('chat')) v.share(SHARE_POSITION, failure => answered(!failure))
  else if (fw.cls.screenTap) fw.cls.screenTap.share(isShared => answered(isShared === 1))
  else answered(false)
}

export default view('game_share', scene, (v, n) => {
  const box = toggle(n.nodeChooseBox, false, () => v.baseBtnClick())
  const isChat = fw.can('chat')
  setLabel(n.nodeShare, isChat ? '分享群友' : '上热门')
  n.nodeShareIcon.active = !isChat
  n.nodeShare.part('#label').x = isChat ? 0 : 34

  v.onShow(() => {
    captureTexture(v.node, n.sprite)
    if (common.getConditionByTag('isShare1To2')) offerButtons(v, n)
    else offerBox(v, n, box)
    popIn(n.nodeContent)
  })

  const leave = once(() => {
    uiManage.showUI(gameFinishView, v.node.parent!)
    v.hide()
  })
  const shareHandle = () =>
    share(v, isShared => {
      if (isShared) {
        giveKey(v, n.nodeShare)
        if (common.gameScene) common.gameScene.isShare = true
      }
      leave()
    })
  v.click(n.nodeShare, shareHandle)
  v.click(n.nodeCancel, function cancelHandle() {
    leave()
  })
  v.click(n.nodeClose, function closeHandle() {
    if (box.checked) shareHandle()
    else leave()
  })
})
