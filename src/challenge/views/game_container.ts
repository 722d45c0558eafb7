/** Opens the level host of the chapter challenge, with the four racers' cards. */
import { MyConstans } from '../../data/index.ts'
import { AudioManager, common, fw } from '../../framework/index.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { WRONG_ANSWER } from '../../sound/index.ts'
import { hostScene } from '../play/hostScene.ts'
import { LevelHost } from '../play/LevelHost.ts'
import { headOf } from '../play/racers.ts'

const { msg } = MyConstans
const { popupAddLove2View, popupEditNameView } = uiPath.uiName

const containerView = view('game_container', hostScene, (v, n) => {
  const host = new LevelHost(v, n)
  const { mistakes } = host
  common.gameScene = host

  const events = {
    game_success1: () => host.success(),
    game_success2: () => host.success2(),
    game_initLevel: () => host.againLevel(),
    [msg.againLevel]: () => host.againLevel(),
    [msg.nextLevel]: () => host.nextLevel(),
    [msg.skipLevel]: () => host.skipLevel(),
    [msg.updateTouchMask]: () => mistakes.updateTouchMask(),
    [msg.updateUserInfo]: () => host.updateUserInfo(),
  }
  for (const [event, call] of Object.entries(events)) v.listen(event as keyof typeof events, call)
  const stopListening = common.listenToEffects(clip => clip === WRONG_ANSWER && host.fail())
  n.nodeContainer.on('end', ({ x, y }) => (mistakes.lastTouchPoint = { x, y }), 'capture')

  v.node.attach({
    start() {
      host.start()
      AudioManager.pauseBGM()
      AudioManager.PlayBGM('a_normalBg')
    },
    onDisable: () => host.leave(),
    onDestroy: stopListening,
  })

  const open = (path: ViewPath) => UIManage.GetInstance().showUI(path, v.node.stage!.top)
  const addLoveHandle = () => open(popupAddLove2View)
  for (const node of [n.nodeMore, n.nodeAround]) v.click(node, addLoveHandle)
  v.click(n.nodeGetAnswer, function getAnswerHandle() {
    host.getAnswerHandle()
  })
  v.click(n.nodeDebugShake, () => fw.sdk.finishAccelerometerEvent())
  return {
    editNameHandle() {
      // The switch may come only after the card was drawn.
      if (common.getConditionByTag('isAuditing')) return
      v.baseBtnClick()
      UIManage.GetInstance().answerTap(() => open(popupEditNameView))
    },
  }
})

/** The player's card shows his face at once. */
export default { ...containerView, art: [...containerView.art, headOf(0)] }
