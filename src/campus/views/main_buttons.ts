/** The buttons of the teacher's home screen, and up to three exchange offers beside her. */
import { area, pic } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { Cfg, GameData, isUnlocked, MyConstans, StudentData, TeacherData } from '../../data/index.ts'
import { forever, type Node, type NodesOf, scaleTo } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { modeButton } from '../../popups/modeButton.ts'
import { openRoster } from '../../popups/openers.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'

const { msg } = MyConstans
const uiManage = UIManage.GetInstance()
const { popupOtherModelButtonViewByMain, main_studentApplyView } = uiPath.uiName
const offer = { width: 132, height: 128, size: 27, tall: true, colour: 'hint', hidden: true } as const
/** Medals that the player needs before the second exchange offer for a pupil shows. */
const RICH = 200
/** Where the offers stand beside the teacher: the first that is there takes the first place. */
const places = [
  [-290, 150],
  [290, 304],
  [-290, 304],
] as const
/** Seconds after which a hand points at the chapters. */
const HINT_AFTER = 8

const scene = {
  '#low': area(0, -530, 750, 260, {
    setUp: atEdges({ bottom: 44 }),
    children: {
      nodeStart: button('开始上课', -130, 76, { width: 430, height: 120, size: 56 }),
      btnClassRoom: button('继续闯关', 222, 76, { colour: 'restart', width: 246, height: 120, size: 40 }),
      nodeLevel: button('关卡选择', -245, -68, { colour: 'restart', width: 200, height: 112, size: 36 }),
      btnStudent: button('我的学生', -28, -68, { colour: 'hint', width: 200, height: 112, size: 36 }),
      btnOtherMode: { ...modeButton(222, -66), y: -66 },
      nodeLevelHand: pic('guide-hand', -180, -110, 100, { hidden: true }),
    },
  }),
  btnTeacherSkin: button('新老师', ...places[2], { ...offer, icon: 'graduation-cap' }),
  btnApply1: button('入学申请', ...places[0], { ...offer, icon: 'love-letter' }),
  btnApply2: button('入学申请', ...places[1], { ...offer, icon: 'love-letter' }),
}
type Nodes = NodesOf<typeof scene>

/** The rows of the exchange offers for those whom the player lacks: a teacher and two pupils. */
function openOffers() {
  if (!isUnlocked('class')) return {}
  const open = Cfg.StudentApply.rows.filter(({ kind, kindId }) =>
    kind === 1 ? !TeacherData.GetInstance().checkGetTeacherById(kindId) : !StudentData.GetInstance().checkGetStudentById(kindId),
  )
  const [first, second] = open.filter(({ kind }) => kind === 2)
  const isRich = GameData.GetInstance().getMedalCount() >= RICH
  return { btnTeacherSkin: open.find(({ kind }) => kind === 1), btnApply1: first, btnApply2: isRich ? second : undefined }
}

function showOffers(n: Nodes) {
  const offers = openOffers()
  let shown = 0
  for (const name of ['btnApply1', 'btnApply2', 'btnTeacherSkin'] as const) {
    n[name].active = !!offers[name]
    if (!offers[name]) continue
    const [x, y] = places[shown++]!
    n[name].at(x, y)
  }
}

/** Returns a function that lets the start button beat, and after a while has a hand point at the chapters. */
function levelHint(v: baseComponent, { nodeStart, nodeLevel, nodeLevelHand }: Nodes) {
  let stopWaiting = () => {}
  return () => {
    stopWaiting()
    for (const node of [nodeStart, nodeLevel, nodeLevelHand]) {
      node.stop()
      node.set({ scale: 1, angle: 0 })
    }
    nodeLevelHand.active = false
    MyAnimationTool.scaleAnimation_heartbeat(nodeStart)
    stopWaiting = v.node.after(HINT_AFTER, () => {
      MyAnimationTool.shakeAnimation(nodeLevel, 4, 8)
      nodeLevelHand.active = true
      nodeLevelHand.run(forever(scaleTo(1.2, 0.5), scaleTo(1, 0.5)))
    })
  }
}

export default view('main_buttons', scene, (v, n) => {
  const hint = levelHint(v, n)
  function setShowState() {
    showOffers(n)
    if (isUnlocked('class')) hint()
  }
  setShowState()
  v.listen(msg.getTeacher, setShowState)
  v.listen(msg.getStudent, setShowState)
  v.listen(msg.updateAssets, () => showOffers(n))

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
    uiManage.showUI(popupOtherModelButtonViewByMain, v.node.stage!.top, view => view.init(n.btnOtherMode)),
  )
  const openOffer = (name: keyof ReturnType<typeof openOffers>) => {
    const offer = openOffers()[name]
    if (offer) uiManage.showUI(main_studentApplyView, v.node.stage!.top, view => view.initData(offer.id))
  }
  onTap(n.btnTeacherSkin, 'btn015', () => openOffer('btnTeacherSkin'))
  onTap(n.btnApply1, 'btn013', () => openOffer('btnApply1'))
  onTap(n.btnApply2, 'btn014', () => openOffer('btnApply2'))
})
