/** The buttons under the chapter list: to the classroom and to the special modes. */
import { area, pic } from '../../art/scene.ts'
import { button, rattle } from '../../art/ui/index.ts'
import { isUnlocked, MyConstans, StudentData } from '../../data/index.ts'
import { common, gameEvents, statsCtl } from '../../framework/index.ts'
import { modeButton } from '../../popups/modeButton.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { listRows } from '../listRows.ts'

const { popupUnLockModeView, popupOtherModelButtonViewByLevel } = uiPath.uiName
const { msg } = MyConstans
const uiManage = UIManage.GetInstance()

export default view(
  'level_buttons',
  {
    nodeButtons: area(0, -567, 750, 132, {
      setUp: listRows.place('buttons'),
      children: {
        buttonClass: button('我的教室', -139, 0, {
          width: 416,
          height: 132,
          size: 42,
          shift: [92, 0],
          children: { '#class': pic('scene/bust/class-button', -102, 25, 208) },
        }),
        buttonMode: modeButton(217, 0),
      },
    }),
  },
  (v, n) => {
    n.buttonClass.name = 'Button Class'
    n.buttonMode.name = 'Button Mode'
    const canvas = () => v.node.stage!.top

    v.click(n.buttonClass, function openClassHandle() {
      if (isUnlocked('class')) {
        statsCtl.sendMsg('btn023')
        StudentData.GetInstance().addFirstStudents()
        gameEvents.emit(msg.showClassroomView)
        gameEvents.emit(msg.nextGuide)
        return
      }
      statsCtl.sendMsg('btn022')
      uiManage.showUI(popupUnLockModeView, canvas(), view => view.init('class'))
      statsCtl.sendMsg('page077')
    })
    v.click(n.buttonMode, function openOtherModeHandle() {
      statsCtl.sendMsg('btn024')
      uiManage.showUI(popupOtherModelButtonViewByLevel, canvas(), view => view.init(n.buttonMode))
    })
    v.listen(msg.updateNewStudentCount, () => {
      common.playEffect('pop')
      n.buttonClass.run(rattle(4, 2))
    })
  },
)
