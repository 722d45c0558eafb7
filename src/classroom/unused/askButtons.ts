/**
 * Buttons by which the teacher begins a topic: she asks the class, or hears the pupil at her desk. Our topics begin by
 * themselves; one that waits for these buttons leaves out `beginTopic` in `lesson.ts`.
 */
import { pic } from '../../art/scene.ts'
import { button, sheet } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { classroomState } from '../classroomState.ts'
import { flows } from '../flows.ts'
import { comesToDesk, currentKind } from '../kinds.ts'
import { aboveEdge, part, withFrontRow } from '../part.ts'

const { state, setClassroomState } = classroomState
const HEIGHT = 234
const big = { width: 360, height: 112, size: 52 }

export const askButtons = part(
  {
    imgAskBgNode1: sheet(aboveEdge(HEIGHT), {
      setUp: withFrontRow,
      children: {
        btnAsk: button('开始提问', 0, -HEIGHT / 2, big),
        btnAcceptAsk: button('接受提问', 0, -HEIGHT / 2, big),
        imgHand: pic('guide-hand', 150, -HEIGHT / 2 - 38, 100),
      },
    }),
  },
  (v, n) => {
    const isAtDesk = comesToDesk(currentKind())
    n.btnAsk.active = !isAtDesk
    n.btnAcceptAsk.active = isAtDesk
    MyAnimationTool.fingerScaleAnimation(n.imgHand)
    const hide = () => {
      n.imgAskBgNode1.active = false
    }
    v.click(n.btnAsk, function btnClick_ask() {
      statsCtl.sendMsg('btn061')
      hide()
      setClassroomState(state.checkAllDone)
    })
    v.click(n.btnAcceptAsk, function btnClick_acceptAsk() {
      if (GameData.GetInstance().getLoveCount() <= 0) return gameEvents.emit(MyConstans.msg.showNotEnoughLoveView)
      hide()
      // A pupil brings a level, a riddle or homework; each opens a screen of its own.
      setClassroomState(flows[currentKind()]?.start ?? state.showLevelView)
    })
  },
)
