/** The special modes to choose from, in a bubble over the button that opens it. Two screens have such a button. */
import { CREAM, INK } from '../art/palette.ts'
import { area, drawing, group, pic } from '../art/scene.ts'
import { button, dim } from '../art/ui/index.ts'
import { GameData, isUnlocked, type SpecialMode } from '../data/index.ts'
import { backOut, call, downloads, moveBy, type Shape, scaleTo, wait } from '../engine/index.ts'
import { statsCtl } from '../framework/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewMethods } from '../shell/uiPath.ts'
import { view } from '../shell/view.ts'
import { playMode } from './playMode.ts'

const { levelView, popupUnLockModeView } = uiPath.uiName
const uiManage = UIManage.GetInstance()

export const modeButton = (x: number, y: number) =>
  button('往期回顾', x, y, {
    colour: 'ribbon',
    width: 260,
    height: 132,
    size: 36,
    shift: [0, -32],
    children: { '#envelope': pic('red-envelope', -30, 24, 64, { angle: -6 }), '#cap': pic('graduation-cap', 36, 24, 66) },
  })

const bubble: Shape[] = [
  { box: [-145, -140, 290, 290], round: 36, fill: INK, opacity: 0.22 },
  {
    path: 'M-109,-150 H109 Q145,-150 145,-114 V104 Q145,140 109,140 H24 L0,172 L-24,140 H-109 Q-145,140 -145,104 V-114 Q-145,-150 -109,-150 Z',
    fill: CREAM,
    stroke: INK,
    width: 4,
  },
]

/** Analytics events: from the chapter list, from elsewhere, and of the popup for a mode that is locked. */
const events = {
  newYear: { list: ['btn026', 'btn077'], home: ['btn007'], locked: 'page012' },
  gaoKao: { list: ['btn025', 'btn079'], home: ['btn006'], locked: 'page015' },
}

export const otherModeButton = (name: string) =>
  view(
    name,
    {
      nodeBeside: dim(0.35),
      corner: area(
        217,
        -567,
        260,
        132,
        {},
        {
          nodeModels: group(0, 250, {
            '#bubble': drawing(bubble, 0, 0, [290, 290], { blocks: true }),
            nodeYear: button('欢度春节', 0, 70, {
              colour: '#e0483e',
              width: 250,
              height: 108,
              size: 34,
              shift: [34, 0],
              children: { '#sign': pic('lantern-lit', -84, 4, 76) },
            }),
            nodeGaoKao: button('决战高考', 0, -62, {
              colour: '#4c7fd0',
              width: 250,
              height: 108,
              size: 34,
              shift: [34, 0],
              children: { '#sign': pic('graduation-cap', -84, 4, 70) },
            }),
          }),
          nodeBack: modeButton(0, 0),
        },
      ),
    },
    (v, n) => {
      const close = () => v.close()
      const opacity = (value: number) =>
        call(node => {
          node.opacity = value
        })

      v.onShow(() => {
        void uiManage.prefetch([popupUnLockModeView], downloads.soon)
        n.nodeModels.opacity = 0
        n.nodeModels.run(moveBy(0, -300, 0), opacity(255), moveBy(0, 300, 0.1))
        for (const [i, node] of [n.nodeYear, n.nodeGaoKao].entries()) {
          node.scale = 0
          node.run(wait(0.05 * i), scaleTo(1, 0.2, 1, backOut))
        }
      })

      function choose(mode: SpecialMode) {
        const { list, home, locked } = events[mode]
        for (const event of uiManage.nodeOf(levelView) ? list : home) statsCtl.sendMsg(event)
        if (!isUnlocked(mode)) {
          // Until the popup has loaded, the button shows a spinner.
          uiManage.showUI(popupUnLockModeView, v.node.stage!.top, view => {
            view.init(mode)
            close()
          })
          statsCtl.sendMsg(locked)
          return
        }
        if (GameData.GetInstance().getModelInfo().playing === mode) {
          v.showTipsUI('已经在此模式中!')
          return
        }
        playMode(mode)
        close()
      }
      v.click(n.nodeYear, function clickYearHandle() {
        choose('newYear')
      })
      v.click(n.nodeGaoKao, function clickGaoKaoHandle() {
        choose('gaoKao')
      })
      function backHandle() {
        // Cancels the popup if it is still loading.
        uiManage.hideUI(popupUnLockModeView)
        n.nodeModels.run(moveBy(0, -300, 0.1), opacity(0), call(close))
      }
      for (const node of [n.nodeBack, n.nodeBeside]) v.click(node, backHandle)

      return {
        /** Keeps this view's copy of the button exactly over `button`, the one that was tapped. */
        init(button) {
          const follow = () => {
            if (button.gone) return
            const { x, y } = v.node.fromWorld(button.toWorld())
            n.corner.at(x, y)
          }
          follow()
          n.corner.attach({ onResize: follow, update: follow })
        },
      } satisfies ViewMethods['popup/popup_otherModeButtonByLevel']
    },
  )
