/** The end of a chapter: the podium, what comes next, a key for a video, and the way back to the chapters. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { group, pic, text, wideDrawing } from '../../art/scene.ts'
import { button, card, confetti, popIn, ribbon, setLabel, shine } from '../../art/ui/index.ts'
import { chapterOf, DateData, GameData, getNowModel, getPassLevel, leaveFinishedMode, MyConstans } from '../../data/index.ts'
import { forever, moveBy, type Node, sineInOut, turnBy } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { AudioManager, common, fw, gameEvents, statsCtl } from '../../framework/index.ts'
import { pressStamp } from '../../popups/pressStamp.ts'
import { twoLines } from '../../popups/twoLines.ts'
import { giveKey, watchVideo } from '../../popups/videoReward.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { captionOfLevel } from '../play/chapterRun.ts'
import { Podium } from '../play/finishPlayer.ts'
import { keyButton } from '../play/keyButton.ts'
import { rank } from '../play/podium.ts'
import { teaser } from '../play/teaser.ts'

const game = GameData.GetInstance()
const { popupRankView, gameAssetsView } = uiPath.uiName
const dayEvents: { readonly [day: number]: string } = {
  2: 'btn066',
  3: 'btn068',
  4: 'btn070',
  5: 'btn072',
  6: 'btn074',
  7: 'btn076',
}
/** Positions (x) of the button for a key and of the big button. */
const places = { usual: [-183, 143], swapped: [207, -120], alone: [0, 0] } as const

const PODIUM = 500
const rows = column(
  {
    head: { height: 470, grow: 1 },
    podium: { height: PODIUM, grow: 5, max: 860 },
    reward: { height: 140, grow: 1 },
    buttons: { height: 224 },
  },
  { aboveBanner: true },
)
/** The podium stands on the horizon. */
const onFloor = rows.place('podium', (node, { bottom }) => void (node.y = bottom + 303))

const low = { setUp: atEdges({ bottom: 56, aboveBanner: true }) }
const small = { width: 150, height: 64, size: 28, round: 26, hidden: true } as const

/** An interstitial after every few chapters, as set by the remote configuration. */
function initInsertAd(show: () => void) {
  const chapter = chapterOf(getPassLevel())
  const [start, space] = ['startWinFullScreenAd', 'spaceWinFullScreenAd'].map(common.getConditionValueByType)
  if (start === undefined || !space || !common.getConditionByTag('fullScreenAd')) return
  if (chapter >= start + 1 && chapter % space === 0) show()
}

export default view(
  'game_finish',
  {
    '#ground': wideDrawing([{ box: [-375, -1000, 750, 2000], fill: '#ffdc8c' }], 0, 0, [750, 2000], { blocks: true }),
    nodeLight: { ...shine(0, 60, 2000, '#ffe9b4'), options: {} },
    '#floor': wideDrawing([{ oval: [0, -1390, 1500, 1140], fill: '#ffc982' }], 0, 0, [0, 0], { setUp: onFloor }),
    nodeContent: group(0, 0, {
      '#head': group(
        0,
        0,
        {
          nodeCrow: pic('crown', 0, 64, 92),
          '#title': ribbon('挑战成功', 0, -23, { width: 470, colour: buttons.skip, size: 66 }),
          labelLevel: text('', 0, -116, 42),
          labelTips: text('', 0, -182, 32, { colour: SOFT_INK, outline: '#ffe9b4', wrap: 425, lineHeight: 38, align: 'center' }),
          nodeFinish: pic('stamp-passed', 283, -170, 128),
          nodeMoreGame: button('', -270, 54, { ...small, colour: 'restart' }),
          nodeRank: button('排行榜', 275, 54, { ...small, colour: 'hint' }),
        },
        { setUp: rows.place('head') },
      ),
      nodePlayers: group(0, 0, {}),
      reward: card(
        { width: 632, height: 94 },
        {
          '#gift': pic('wrapped-gift', -264, 8, 96, { angle: -8 }),
          labelReward: text('', 36, 0, 30, { outlineWidth: 0, wrap: 470, align: 'center' }),
        },
        { fill: '#fff6dc', round: 34, setUp: rows.place('reward') },
      ),
    }),
    nodeAddKey: keyButton('免费获得', '看视频 +1', -183, -541, { ...low, width: 266 }),
    nodeShare: keyButton('上热门', '分享 +1', -183, -541, { ...low, width: 266, hidden: true }),
    nodeBack: button('下一关', 143, -539, { ...low, width: 346, height: 146, size: 66 }),
    nodeEffect: confetti(),
  },
  (v, n) => {
    const podium = new Podium(n.nodePlayers)
    let isBack = false
    onFloor(n.nodePlayers)
    rows.place('podium', (_, { height }) => podium.grow(height - PODIUM))(n.nodePlayers)
    // With a banner, small screens have no room for the reward.
    v.node.attach({
      update() {
        n.reward.active = !v.node.stage!.bannerHeight || !n.reward.meets(n.nodeBack)
      },
    })
    const put = ([key, back]: readonly [number, number]) => {
      n.nodeAddKey.x = n.nodeShare.x = key
      n.nodeBack.x = back
    }

    function initPodium() {
      const players = podium.enter(rank(game.getPlayerGameRecord()))
      for (const player of players) {
        for (const node of player.nodes) v.click(node, () => v.showTipsUI(player.words), 0.3)
        if (!player.racer.isPlayer) continue
        statsCtl.sendMsg(`rank00${player.realOrder}`)
        player.runHandle(players)
      }
    }

    function initButtons() {
      const isChanged = common.getConditionByTag('winbtnchange')
      if (fw.can('publishClips')) {
        const isShared = !!fw.cls.screenTap?.checkReaward() && !common.gameScene?.isShare
        const offer = () => {
          n.nodeShare.active = true
          put(places.usual)
        }
        n.nodeAddKey.active = false
        put(places.alone)
        if (isShared && isChanged) v.node.after(0.7, offer)
        else if (isShared) offer()
      } else if (isChanged) {
        put(places[game.getWinBtnChange() ? 'swapped' : 'usual'])
        game.setWinBtnChange(!game.getWinBtnChange())
      }
      const more = common.getConditionByTag('isAuditing') ? undefined : fw.sdk.moreGames
      n.nodeRank.active = fw.can('rankFriends')
      if (!more) return
      setLabel(n.nodeMoreGame, more.caption)
      more.offer(() => {
        n.nodeMoreGame.active = true
      })
      v.click(n.nodeMoreGame, function addDesktopHandle() {
        more.use(() => {
          n.nodeMoreGame.active = false
          v.showTipsUI('图标已经添加到桌面')
        })
      })
    }

    v.onShow(() => {
      const played = game.getChallengePlayLevels()
      popIn(n.nodeContent)
      n.nodeLight.run(forever(turnBy(-180, 3), turnBy(-180, 3)))
      n.nodeCrow.run(forever(moveBy(0, -5, 0.5, sineInOut), moveBy(0, 5, 0.5, sineInOut)))
      pressStamp(n.nodeFinish)
      AudioManager.pauseBGM()
      AudioManager.PlayBGM('a_passBg')
      n.labelLevel.text = `第${played + 1}关`
      n.labelTips.text = twoLines(captionOfLevel(), 13)
      n.labelReward.text = twoLines(teaser(), 16)
      // Raises the bar with hearts and keys above this view, so that the player sees new keys arrive.
      const bar = UIManage.GetInstance().nodeOf(gameAssetsView)
      if (bar) bar.z = v.node.z + 1
      initPodium()
      initButtons()
      initInsertAd(() => v.showInsertAd())
      v.showBanner()
    })

    /** Gives the key, then removes its button and centres the big one. */
    function earn(from: Node) {
      giveKey(v, from)
      from.active = false
      put(places.alone)
    }
    v.click(n.nodeAddKey, function getKeyHandle() {
      watchVideo(v, () => earn(n.nodeAddKey))
      statsCtl.sendMsg('rewarde_btn004')
    })
    v.click(n.nodeShare, function shareHandle() {
      fw.cls.screenTap?.share(code => {
        if (code === 1) earn(n.nodeShare)
      })
    })
    v.click(n.nodeBack, function backHandle() {
      if (isBack) return
      isBack = true
      const event = dayEvents[DateData.GetInstance().getLoginDay()]
      statsCtl.sendMsg('btn042')
      if (event && getNowModel() === 'default') statsCtl.sendMsg(event)
      leaveFinishedMode()
      gameEvents.emit(MyConstans.msg.showLevelView, false)
    })
    v.click(n.nodeRank, function openRankHandle() {
      UIManage.GetInstance().showUI(popupRankView, v.node.stage!.top, ({ node }) => {
        node.opacity = 255
      })
    })
    v.click(n.reward, () => v.showTipsUI(n.labelReward.text.replace('\n', '')))
  },
)
