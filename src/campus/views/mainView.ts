/** The teacher's home screen. No button of the game leads here yet; developers can open it. */
import { SOFT_INK } from '../../art/palette.ts'
import { pic, text, wideDrawing } from '../../art/scene.ts'
import { wavyTop } from '../../art/ui/index.ts'
import { isUnlocked } from '../../data/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { AudioManager, statsCtl, versionNumber } from '../../framework/index.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'

const { main_assets, main_buttons, main_teacherNode, menuView } = uiPath.uiName
const uiManage = UIManage.GetInstance()

export default view(
  'mainView',
  {
    '#room': wideDrawing(
      [
        { box: [-375, -1100, 750, 2200], fill: '#fdf0cf' },
        { box: [-375, -1100, 750, 930], fill: '#e9c08a' },
        { box: [-375, -186, 750, 16], fill: '#d29f63' },
      ],
      0,
      0,
      [750, 2200],
      { blocks: true },
    ),
    '#wave': wavyTop(),
    '#board': pic('blackboard', 0, 190, 560),
    lbVersion: text('', 290, -640, 26, {
      colour: SOFT_INK,
      outlineWidth: 0,
      setUp: atEdges({ bottom: 12 }),
    }),
  },
  (v, n) => {
    n.lbVersion.text = `v${versionNumber()}`
    v.parts(main_assets, main_buttons, menuView)
    v.onShow(() => {
      // The teacher appears once the classroom is unlocked, even if the guide to it was never finished.
      uiManage.showUI(main_teacherNode, v.node, ({ node }) => {
        node.active = isUnlocked('class')
      })
      statsCtl.sendMsg('page075')
    })
    v.onHide(() => uiManage.gotoDestroyUI(main_teacherNode))
    v.node.attach({
      start() {
        AudioManager.pauseBGM()
        AudioManager.PlayBGM('a_homeBg')
      },
    })
  },
)
