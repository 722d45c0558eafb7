/** The end of a chapter: the podium, what comes next, a key for a video, and the way back to the chapters. */
import { buttons } from '../../art/palette.ts'
import { group, pic, text, wideDrawing } from '../../art/scene.ts'
import { button, card, confetti, popIn, ribbon, setLabel, shine } from '../../art/ui/index.ts'
import { chapterOf, GameData, lastPassLevel, leaveFinishedMode, MyConstans } from '../../data/index.ts'
import { forever, moveBy, type Node, type NodesOf, once, sineInOut, turnBy } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { AudioManager, common, fw, gameEvents, statsCtl } from '../../framework/index.ts'
import { pressStamp } from '../../popups/pressStamp.ts'
import { giveKey, watchVideo } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { twoLines } from '../../shell/twoLines.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { captionOfLevel, levelNumber, reportDay } from '../play/chapterRun.ts'
import { Podium } from '../play/finishPlayer.ts'
import { keyButton } from '../play/keyButton.ts'
import { rank } from '../play/podium.ts'
import { teaser } from '../play/teaser.ts'

const game = GameData.GetInstance()
const uiManage = UIManage.GetInstance()
const { popupRankView, gameAssetsView } = uiPath.uiName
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
const onFloor = rows.place('podium', (node, { bottom }) => node.set({ y: bottom + 303 }))

const low = { setUp: atEdges({ bottom: 56, aboveBanner: true }) }
const small = { width: 150, height: 64, size: 28, round: 26, hidden: true } as const

const scene = {
  '#ground': wideDrawing([{ box: [-375, -1000, 750, 2000], fill: '#ffdc8c' }], 0, 0, [750, 2000], { blocks: true }),
  nodeLight: { ...shine(0, 60, 2000, '#ffe9b4'), options: {} },
  '#floor': wideDrawing([{ oval: [0, -1390, 1500, 1140], fill: '#ffc982' }], 0, 0, [0, 0], { setUp: onFloor }),
  nodeContent: group(0, 0, {
    children: {
      '#head': group(0, 0, {
        setUp: rows.place('head'),
        children: {
          nodeCrow: pic('crown', 0, 64, 92),
          '#title': ribbon('挑战成功', 0, -23, { width: 470, colour: buttons.skip, size: 66 }),
          labelLevel: text('', 0, -116, 42),
          labelTips: text('', 0, -182, 32, { outline: '#ffe9b4', wrap: 425, lineHeight: 38, align: 'center' }),
          nodeFinish: pic('stamp-passed', 283, -170, 128),
          nodeMoreGame: button('', -270, 54, { ...small, colour: 'restart' }),
          nodeRank: button('排行榜', 275, 54, { ...small, colour: 'hint' }),
        },
      }),
      nodePlayers: group(0, 0),
      reward: card({
        width: 632,
        height: 94,
        fill: '#fff6dc',
        round: 34,
        setUp: rows.place('reward'),
        children: {
          '#gift': pic('wrapped-gift', -264, 8, 96, { angle: -8 }),
          labelReward: text('', 36, 0, 30, { outlineWidth: 0, wrap: 470, align: 'center' }),
        },
      }),
    },
  }),
  nodeAddKey: keyButton('免费获得', -183, -541, { ...low, how: '看视频 +1', width: 266 }),
  nodeShare: keyButton('上热门', -183, -541, { ...low, how: '分享 +1', width: 266, hidden: true }),
  nodeBack: button('下一关', 143, -539, { ...low, width: 346, height: 146, size: 66 }),
  nodeEffect: confetti(),
}
type Nodes = NodesOf<typeof scene>

function animate(n: Nodes) {
  popIn(n.nodeContent)
  n.nodeLight.run(forever(turnBy(-180, 3), turnBy(-180, 3)))
  n.nodeCrow.run(forever(moveBy(0, -5, 0.5, sineInOut), moveBy(0, 5, 0.5, sineInOut)))
  pressStamp(n.nodeFinish)
}

function showTexts(n: Nodes) {
  n.labelLevel.text = `第${levelNumber()}关`
  n.labelTips.text = twoLines(captionOfLevel(), 13)
  n.labelReward.text = twoLines(teaser(), 16)
}

function enterPodium(v: baseComponent, podium: Podium) {
  const players = podium.enter(rank(game.getPlayerGameRecord()))
  for (const player of players) {
    for (const node of player.nodes) v.click(node, () => v.showTipsUI(player.words), 0.3)
    if (!player.racer.isPlayer) continue
    statsCtl.sendMsg(`rank00${player.realOrder}`)
    player.runHandle(players)
  }
}

function placeButtons(n: Nodes, place: keyof typeof places) {
  const [key, back] = places[place]
  n.nodeAddKey.x = n.nodeShare.x = key
  n.nodeBack.x = back
}

/** On hosts whose players share clips, a share earns the key. A remote flag lets its button come later. */
function offerShare(v: baseComponent, n: Nodes) {
  n.nodeAddKey.active = false
  placeButtons(n, 'alone')
  if (!fw.cls.screenTap?.checkReaward() || common.gameScene?.isShare) return
  const offer = () => {
    n.nodeShare.active = true
    placeButtons(n, 'usual')
  }
  if (common.getConditionByTag('winbtnchange')) v.node.after(0.7, offer)
  else offer()
}

/** A remote flag lets the two buttons swap places after every other chapter. */
function offerVideo(n: Nodes) {
  if (!common.getConditionByTag('winbtnchange')) return
  placeButtons(n, game.getWinBtnChange() ? 'swapped' : 'usual')
  game.setWinBtnChange(!game.getWinBtnChange())
}

/** The host's own way to more games, if it has one. */
function offerMoreGames(v: baseComponent, button: Node) {
  const { moreGames } = fw.sdk
  if (!moreGames || common.getConditionByTag('isAuditing')) return
  setLabel(button, moreGames.caption)
  moreGames.offer(() => {
    button.active = true
  })
  v.click(button, function addDesktopHandle() {
    moreGames.use(() => {
      button.active = false
      v.showTipsUI('图标已经添加到桌面')
    })
  })
}

/** An interstitial after every few chapters, as set by the remote configuration. */
function initInsertAd(v: baseComponent) {
  const chapter = chapterOf(lastPassLevel())
  const [start, space] = ['startWinFullScreenAd', 'spaceWinFullScreenAd'].map(common.getConditionValueByType)
  if (start === undefined || !space || !common.getConditionByTag('fullScreenAd')) return
  if (chapter >= start + 1 && chapter % space === 0) v.showInsertAd()
}

/** Raises the bar with hearts and keys above this view, so that the player sees new keys arrive. */
function raiseAssets(view: Node) {
  const bar = uiManage.nodeOf(gameAssetsView)
  if (bar) bar.z = view.z + 1
}

/** Gives the key, then removes its button and centres the big one, which the second tap of a double tap must not press. */
function earnKey(v: baseComponent, n: Nodes, button: Node) {
  giveKey(v, button)
  button.active = false
  placeButtons(n, 'alone')
  ignoreEarlyTaps(n.nodeBack)
}

function backToChapters() {
  statsCtl.sendMsg('btn042')
  reportDay('chapter')
  leaveFinishedMode()
  gameEvents.emit(MyConstans.msg.showLevelView, false)
}

export default view('game_finish', scene, (v, n) => {
  const podium = new Podium(n.nodePlayers)
  onFloor(n.nodePlayers)
  rows.place('podium', (_, { height }) => podium.grow(height - PODIUM))(n.nodePlayers)
  // With a banner, small screens have no room for the reward.
  v.node.attach({
    update() {
      n.reward.active = !v.node.stage!.bannerHeight || !n.reward.meets(n.nodeBack)
    },
  })

  v.onShow(() => {
    animate(n)
    AudioManager.pauseBGM()
    AudioManager.PlayBGM('a_passBg')
    showTexts(n)
    raiseAssets(v.node)
    enterPodium(v, podium)
    if (fw.can('publishClips')) offerShare(v, n)
    else offerVideo(n)
    n.nodeRank.active = fw.can('rankFriends')
    offerMoreGames(v, n.nodeMoreGame)
    initInsertAd(v)
    v.showBanner()
  })

  v.click(n.nodeAddKey, function getKeyHandle() {
    watchVideo(v, () => earnKey(v, n, n.nodeAddKey))
    statsCtl.sendMsg('rewarde_btn004')
  })
  v.click(n.nodeShare, function shareHandle() {
    fw.cls.screenTap?.share(isShared => {
      if (isShared) earnKey(v, n, n.nodeShare)
    })
  })
  v.click(n.nodeBack, once(backToChapters))
  v.click(n.nodeRank, function openRankHandle() {
    uiManage.showUI(popupRankView, v.node.stage!.top, ({ node }) => {
      node.opacity = 255
    })
  })
  v.click(n.reward, () => v.showTipsUI(n.labelReward.text.replace('\n', '')))
})
