/** The chapter list's screen: its background and title. Pages, bars, buttons and the menu are views of their own. */
import type { Art } from '../../art/index.ts'
import { group, pic } from '../../art/scene.ts'
import { ground, ribbon, wavyTop } from '../../art/ui/index.ts'
import { GameData, getNowModel, type Mode } from '../../data/index.ts'
import { downloads, type Spec } from '../../engine/index.ts'
import { keepToEdges } from '../../engine/ui/edges.ts'
import { AudioManager } from '../../framework/index.ts'
import { wideLogo } from '../../shell/logo.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { currentPage } from '../chapterCards.ts'
import { badgesOfPage, coversOfPage, levelItem } from '../levelItem.ts'
import { listRows } from '../listRows.ts'
import { prefetchChapter } from '../play/prefetchChapter.ts'
import levelAssets from './level_assets.ts'
import levelButtons from './level_buttons.ts'
import levelList from './level_list.ts'

const { levelListView, levelAssetsView, levelButtonsView, menuView, popupRewardView, levelStudentView } = uiPath.uiName
const uiManage = UIManage.GetInstance()

/** The title grows with the height of its row. */
const fill = listRows.place('title', (node, { y, height }) => {
  node.y = y
  node.scale = height / 102
})

const modeTitle = (words: string, sign: Art, colour: string) =>
  group(0, 486, {
    hidden: true,
    setUp: fill,
    children: { '#words': ribbon(words, 50, 4, { width: 330, colour, scale: 0.8 }), '#sign': pic(sign, -76, 6, 76) },
  })

const modes: readonly Mode[] = ['default', 'newYear', 'gaoKao']
/** Makes one node with a frame for each mode. */
const inModes = ([first, ...others]: readonly Spec[]): Spec => ({
  ...first!,
  options: { ...first!.options, frames: others.map(({ look }) => look!) },
})

const levelView = view(
  'level_view',
  {
    ground: inModes([ground('list'), ground('newYear'), ground('exam')]),
    wave: inModes([wavyTop(), wavyTop('#f19c88'), wavyTop('#a4d8c0')]),
    spriteLogo: pic(wideLogo, 14, 486, 340, { setUp: fill }),
    newYear: modeTitle('欢度春节', 'lantern-lit', '#e0483e'),
    gaoKao: modeTitle('决战高考', 'graduation-cap', '#4c7fd0'),
  },
  (v, n) => {
    const mode = getNowModel()
    v.hideBanner()
    v.parts(...[levelListView, levelAssetsView, levelButtonsView, menuView].filter(uiManage.isBuilt))
    keepToEdges(n.wave, { top: 0 })
    for (const node of [n.ground, n.wave]) node.frame(modes.indexOf(mode))
    if (mode !== 'default') {
      n.spriteLogo.active = false
      n[mode].active = true
    }

    v.node.attach({
      start() {
        AudioManager.pauseBGM()
        AudioManager.PlayBGM('a_homeBg')
        prefetchChapter()
        const game = GameData.GetInstance()
        if (game.getPreLoadLeveltatus()) return
        game.setPreLoadLevelStatus(true)
        // Prefetches the popups for a chapter's reward.
        void uiManage.prefetch([popupRewardView, levelStudentView], downloads.later)
      },
      onDestroy: () => v.hideBanner(),
    })
  },
)

const parts = [levelList, levelItem, levelAssets, levelButtons].flatMap(({ art }) => art)

export default {
  ...levelView,
  /** The first time, the screen also waits for the covers and badges of its chapters; later they may appear after it. */
  get art() {
    const isFirst = !GameData.GetInstance().getPreLoadLeveltatus()
    const page = currentPage()
    return [...levelView.art, ...parts, ...(isFirst ? [...coversOfPage(page), ...badgesOfPage(page)] : [])]
  },
}
