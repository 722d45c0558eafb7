/** The special modes to choose from, in a bubble over the button that opens it. */
import { CREAM, INK } from '../art/palette.ts'
import { area, drawing, group, pic } from '../art/scene.ts'
import { button, dim } from '../art/ui/index.ts'
import { GameData, isUnlocked, type SpecialMode } from '../data/index.ts'
import { backOut, call, downloads, moveBy, type NodesOf, type Shape, scaleTo, wait } from '../engine/index.ts'
import { statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { view } from '../shell/view.ts'
import { modeButton } from './modeButton.ts'
import { playMode } from './playMode.ts'

const { levelView, popupUnLockModeView } = uiPath.uiName
const uiManage = UIManage.GetInstance()

const bubble: Shape[] = [
  { box: [-145, -140, 290, 290], round: 36, fill: INK, alpha: 0.22 },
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

const scene = {
  nodeBeside: dim(0.35),
  corner: area(217, -567, 260, 132, {
    children: {
      nodeModels: group(0, 250, {
        children: {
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
        },
      }),
      nodeBack: modeButton(0, 0),
    },
  }),
}

const setOpacity = (opacity: number) =>
  call(node => {
    node.opacity = opacity
  })

/** The bubble rises from behind the button, then its two buttons pop up. */
function rise({ nodeModels, nodeYear, nodeGaoKao }: NodesOf<typeof scene>) {
  nodeModels.opacity = 0
  nodeModels.run(moveBy(0, -300, 0), setOpacity(255), moveBy(0, 300, 0.1))
  for (const [i, node] of [nodeYear, nodeGaoKao].entries()) {
    node.scale = 0
    node.run(wait(0.05 * i), scaleTo(1, 0.2, backOut))
  }
}

function choose(v: baseComponent, mode: SpecialMode) {
  const { list, home, locked } = events[mode]
  for (const event of uiManage.nodeOf(levelView) ? list : home) statsCtl.sendMsg(event)
  if (!isUnlocked(mode)) {
    // Until the popup has loaded, the button shows a spinner.
    uiManage.showUI(popupUnLockModeView, v.node.stage!.top, view => {
      view.init(mode)
      v.close()
    })
    statsCtl.sendMsg(locked)
    return
  }
  if (GameData.GetInstance().getModelInfo().playing === mode) {
    v.showTipsUI('已经在此模式中!')
    return
  }
  playMode(mode)
  v.close()
}

export const otherModeButton = (name: `popup_otherModeButtonBy${'Level' | 'Main'}`) =>
  view(name, scene, (v, n) => {
    v.onShow(() => {
      void uiManage.prefetch([popupUnLockModeView], downloads.soon)
      rise(n)
    })
    v.click(n.nodeYear, function clickYearHandle() {
      choose(v, 'newYear')
    })
    v.click(n.nodeGaoKao, function clickGaoKaoHandle() {
      choose(v, 'gaoKao')
    })
    function backHandle() {
      // Cancels the popup if it is still loading.
      uiManage.hideUI(popupUnLockModeView)
      const close = call(() => v.close())
      n.nodeModels.run(moveBy(0, -300, 0.1), setOpacity(0), close)
    }
    for (const node of [n.nodeBack, n.nodeBeside]) v.click(node, backHandle)

    return {
      /** Keeps this view's copy of the button exactly over `button`, the one that was tapped. */
      init(button) {
        const follow = () => {
          if (button.removed) return
          const { x, y } = v.node.fromWorld(button.toWorld())
          n.corner.at(x, y)
        }
        follow()
        n.corner.attach({ onResize: follow, update: follow })
      },
    }
  })
