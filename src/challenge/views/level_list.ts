/** The chapter list: its pages are swiped, or turned with the arrows. What was won since the last visit is shown first. */
import { headArt } from '../../art/people/names.ts'
import { area, picture, text } from '../../art/scene.ts'
import { card, popIn } from '../../art/ui/index.ts'
import { Cfg, MyConstans, personUnlock } from '../../data/index.ts'
import { call, moveTo, Node, type NodesOf, removeSelf, type Touch } from '../../engine/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { afterGifts } from '../../popups/afterGifts.ts'
import { pageArrow } from '../../popups/pageArrow.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { ChapterPages, PAGE_WIDTH } from '../ChapterPages.ts'
import { chapterJustWon, type Starter } from '../chapterRewards.ts'
import { celebrate } from '../chapterWon.ts'
import { checkReward } from '../checkReward.ts'
import { listRows } from '../listRows.ts'
import { isCovered, MOMENT, whenSeen } from '../whenSeen.ts'

const { msg } = MyConstans
/** A swipe longer than this turns the page. */
const SWIPE = 100
const faces = Cfg.Student.rows.map(({ who }) => picture(headArt(who, 'laugh'), 92))

const inPager = listRows.place('pager')

/** Turns the page, also if the swipe begins on a card, which then does not open. */
function swipe(container: Node, touch: Touch) {
  const offset = touch.x - touch.startX
  if (Math.abs(offset) <= SWIPE) return
  touch.claim(container)
  gameEvents.emit(offset > 0 ? msg.prevLevelList : msg.nextLevelList)
}

/** A pupil flies from his chapter's card to the button of the classroom. */
function flyToClass(v: baseComponent, { id, seconds }: Starter, { from, to }: { from: Node; to: Node }) {
  const icon = v.node.parent!.add(new Node('student', faces[id - 1]!).set({ width: 92, height: 92, z: 99 }))
  icon.pos = v.node.fromWorld(from.toWorld())
  const arrive = call(() => gameEvents.emit(msg.updateNewStudentCount))
  popIn(icon, moveTo(to.x, to.y, seconds), arrive, removeSelf)
  v.showTipsUI('恭喜获得一名学生')
}

/** Opens the popup for a pupil just won; pupils of the first chapters have none. */
function greet(list: Node, id: number) {
  if (Cfg.Student.get(id)?.unlockKind === personUnlock.play) return
  afterGifts(list.stage!.top, () => {
    if (!list.removed) UIManage.GetInstance().showUI(uiPath.uiName.levelStudentView, list.parent!, view => view.initData(id))
  })
}

const scene = {
  nodeContainer: area(0, 0, PAGE_WIDTH, 0),
  spritePrevBtn: pageArrow('left', -113, { setUp: inPager }),
  spriteNextBtn: pageArrow('right', 113, { setUp: inPager }),
  pageNumber: card({ width: 130, height: 54, round: 27, setUp: inPager, children: { labelNumberPage: text('1/1', 0, 0, 34) } }),
  nodeClassBtn: area(-240, -567, 0, 0, { setUp: listRows.place('buttons') }),
}

class ChapterList {
  private pages: ChapterPages

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
  ) {
    n.nodeContainer.name = 'Node Container'
    this.pages = new ChapterPages(n)
    this.followPager()
    v.listen(msg.updateLevelList, () => this.refresh())
    // New cards would lose the tap of a finger that is down, so they are built only if audit mode has changed the chapters.
    v.onConfig(() => {
      if (this.pages.isOutdated) this.refresh()
    })
  }

  refresh() {
    this.pages.refresh()
  }

  private followPager() {
    const { v, n, pages } = this
    const prevHandle = () => pages.turn(-1) && statsCtl.sendMsg('btn021')
    const nextHandle = () => pages.turn(1) && statsCtl.sendMsg('btn020')
    v.click(n.spritePrevBtn, prevHandle, 0.4)
    v.click(n.spriteNextBtn, nextHandle, 0.4)
    v.listen(msg.prevLevelList, prevHandle)
    v.listen(msg.nextLevelList, nextHandle)
    n.nodeContainer.on('start', () => {}, 'through')
    n.nodeContainer.on('move', touch => swipe(n.nodeContainer, touch), 'capture')
  }

  /** Shows what was won since the last visit. */
  start() {
    const { v } = this
    const won = chapterJustWon()
    const tell = checkReward(v.node.stage!.top, starter => whenSeen(v.node, () => this.sendToClass(starter)))
    if (won) this.celebrate(won, tell)
    else tell()
    v.listen(msg.getStudent, id => greet(v.node, id))
  }

  private sendToClass(starter: Starter) {
    const from = this.pages.cardOf(starter.chapter)?.node ?? this.n.nodeContainer
    flyToClass(this.v, starter, { from, to: this.n.nodeClassBtn })
  }

  /** Any touch skips the celebration. If the tap opens another screen, the popups for rewards wait for the next visit. */
  private celebrate(order: number, goOn: () => void) {
    const { v, pages } = this
    const skipped = () => {
      pages.refresh()
      v.node.after(MOMENT, () => isCovered() || goOn())
    }
    celebrate(v.node, { won: pages.cardOf(order), next: pages.cardOf(order + 1) }, { skipped, ended: goOn })
  }
}

export default view('level_list', scene, (v, n) => {
  const list = new ChapterList(v, n)
  v.node.attach({ onLoad: () => list.refresh(), start: () => list.start() })
})
