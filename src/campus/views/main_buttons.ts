/** The buttons of the teacher's home screen, and up to three exchange offers beside her. */
import { area, pic } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { Cfg, GameData, isUnlocked, MyConstans, StudentData, TeacherData } from '../../data/index.ts'
import { forever, type Node, scaleTo } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { openRoster } from '../../popups/openers.ts'
import { modeButton } from '../../popups/otherModeButton.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'

const { msg } = MyConstans
const { popupOtherModelButtonViewByMain, main_studentApplyView } = uiPath.uiName
const offer = { width: 132, height: 128, size: 27, tall: true, colour: 'hint', hidden: true } as const
/** Medals that the player needs before the second exchange offer for a pupil shows. */
const RICH = 200
const LOW = [-290, 150] as const
const RIGHT = [290, 304] as const
const LEFT = [-290, 304] as const

export default view(
  'main_buttons',
  {
    '#low': area(
      0,
      -530,
      750,
      260,
      { setUp: atEdges({ bottom: 44 }) },
      {
        nodeStart: button('开始上课', -130, 76, { width: 430, height: 120, size: 56 }),
        btnClassRoom: button('继续闯关', 222, 76, { colour: 'restart', width: 246, height: 120, size: 40 }),
        nodeLevel: button('关卡选择', -245, -68, { colour: 'restart', width: 200, height: 112, size: 36 }),
        btnStudent: button('我的学生', -28, -68, { colour: 'hint', width: 200, height: 112, size: 36 }),
        btnOtherMode: { ...modeButton(222, -66), y: -66 },
        nodeLevelHand: pic('guide-hand', -180, -110, 100, { hidden: true }),
      },
    ),
    btnTeacherSkin: button('新老师', ...LEFT, { ...offer, icon: 'graduation-cap' }),
    btnApply1: button('入学申请', ...LOW, { ...offer, icon: 'love-letter' }),
    btnApply2: button('入学申请', ...RIGHT, { ...offer, icon: 'love-letter' }),
  },
  (v, n) => {
    const students = StudentData.GetInstance()
    const teachers = TeacherData.GetInstance()
    const keys = { skin: -1, first: -1, second: -1 }

    /** Places the visible offers beside the teacher, without gaps. */
    function place() {
      n.btnApply2.active = isUnlocked('class') && keys.second !== -1 && GameData.GetInstance().getMedalCount() >= RICH
      const [first, second] = [n.btnApply1.active, n.btnApply2.active]
      const put = (node: Node, [x, y]: readonly [number, number]) => node.at(x, y)
      put(n.btnApply1, LOW)
      put(n.btnApply2, first ? RIGHT : LOW)
      put(n.btnTeacherSkin, first && second ? LEFT : first || second ? RIGHT : LOW)
    }
    function setShowState() {
      const open = Cfg.StudentApply.filter({}).filter(({ kind, kindId }) =>
        kind === 1 ? !teachers.checkGetTeacherById(kindId) : !students.checkGetStudentById(kindId),
      )
      const pupils = open.filter(({ kind }) => kind === 2)
      keys.skin = open.find(({ kind }) => kind === 1)?.id ?? -1
      keys.first = pupils[0]?.id ?? -1
      keys.second = pupils[1]?.id ?? -1
      const isOpen = isUnlocked('class')
      n.btnTeacherSkin.active = isOpen && keys.skin !== -1
      n.btnApply1.active = isOpen && keys.first !== -1
      place()
      if (isOpen) pointAtLevels()
    }

    let stopWaiting = () => {}
    function pointAtLevels() {
      stopWaiting()
      for (const node of [n.nodeStart, n.nodeLevel, n.nodeLevelHand]) {
        node.stop()
        node.set({ scale: 1, angle: 0 })
      }
      n.nodeLevelHand.active = false
      MyAnimationTool.scaleAnimation_heartbeat(n.nodeStart)
      stopWaiting = v.node.after(8, () => {
        MyAnimationTool.shakeAnimation(n.nodeLevel, 4, 8)
        n.nodeLevelHand.active = true
        n.nodeLevelHand.run(forever(scaleTo(1.2, 0.5), scaleTo(1, 0.5)))
      })
    }
    setShowState()
    v.listen(msg.getTeacher, setShowState)
    v.listen(msg.getStudent, setShowState)
    v.listen(msg.updateAssets, place)

    const onTap = (node: Node, event: string, act: () => void) =>
      v.click(node, () => {
        statsCtl.sendMsg(event)
        act()
      })
    onTap(n.nodeStart, 'btn125', () => {
      gameEvents.emit(msg.showClassroomView)
      gameEvents.emit(msg.nextGuide)
    })
    onTap(n.btnClassRoom, 'btn126', () => gameEvents.emit(msg.showLevelView))
    onTap(n.nodeLevel, 'btn002', () => gameEvents.emit(msg.showLevelView))
    onTap(n.btnStudent, 'btn012', () => openRoster(v))
    onTap(n.btnOtherMode, 'btn005', () =>
      UIManage.GetInstance().showUI(popupOtherModelButtonViewByMain, v.node.stage!.top, view => view.init(n.btnOtherMode)),
    )
    const offers = (node: Node, event: string, key: keyof typeof keys) =>
      v.click(node, () => {
        if (keys[key] === -1) return
        statsCtl.sendMsg(event)
        UIManage.GetInstance().showUI(main_studentApplyView, v.node.stage!.top, view => view.initData(keys[key]))
      })
    offers(n.btnTeacherSkin, 'btn015', 'skin')
    offers(n.btnApply1, 'btn013', 'first')
    offers(n.btnApply2, 'btn014', 'second')
  },
)
