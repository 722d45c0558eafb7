/** The pages of the chapter list: swiped, or turned with the arrows. */
import { buttons } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { area, picture, text } from '../../art/scene.ts'
import { card, popIn, roundButton } from '../../art/ui/index.ts'
import { Cfg, getChapterCfg, MyConstans } from '../../data/index.ts'
import { build, call, type Look, moveTo, Node, removeSelf, sineInOut, type Touch, wait } from '../../engine/index.ts'
import { followHeight } from '../../engine/ui/column.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { afterGifts } from '../../popups/afterGifts.ts'
import type { Item } from '../../shell/item.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { type ChapterCard, cardsOfPage, currentPage, pageCount } from '../chapterCards.ts'
import { chapterJustWon, type Starter } from '../chapterRewards.ts'
import { type CardShown, showBefore, showWon } from '../chapterWon.ts'
import { checkReward } from '../checkReward.ts'
import { levelItem } from '../levelItem.ts'
import { listRows } from '../listRows.ts'

const { msg } = MyConstans
const { levelStudentView, loading } = uiPath.uiName
const uiManage = UIManage.GetInstance()

/** The y at which a page rests. */
const HOME = 45
/** From a page's middle to the middle of a card, and the gap between two cards. */
const COLUMN = 180
const GAP = 18
const PAGE_WIDTH = 750
/** A swipe longer than this turns the page. */
const SWIPE = 100
/** Seconds between two checks whether another screen covers the list, and the wait after a tap that may open one. */
const MOMENT = 0.25
/** Seconds in which a student flies from each card to the classroom. */
const flights = [0.9, 0.9, 0.7, 0.7, 0.4, 0.5]
const faces = Cfg.Student.filter({}).map(({ who }) => picture(headArt(who, 'laugh'), 92))

const inPager = listRows.place('pager')

type Side = 'left' | 'right'
const arrow = (side: Side, x: number) => {
  const make = (colour: string) => roundButton(side, x, 0, { colour, setUp: inPager })
  const [off, on] = [make('#cbbba4'), make(buttons.ribbon)]
  return { ...off, options: { ...off.options, frames: [on.look as Look] } }
}

export default view(
  'level_list',
  {
    nodeContainer: area(0, 0, PAGE_WIDTH, 0),
    spritePrevBtn: arrow('left', -113),
    spriteNextBtn: arrow('right', 113),
    '#number': card({ width: 130, height: 54 }, { labelNumberPage: text('1/1', 0, 0, 34) }, { round: 27, setUp: inPager }),
    nodeClassBtn: area(-240, -567, 0, 0, { setUp: listRows.place('buttons') }),
  },
  (v, n) => {
    n.nodeContainer.name = 'Node Container'
    let curPage = 0
    let isMoving = false
    /** The table of the chapters that are shown. */
    let chapters = getChapterCfg()
    let items: Item<ChapterCard>[] = []

    /** Spreads the cards over the available height. */
    function lay(page: Node) {
      const { cards, pager } = listRows.at(v.node.stage!)
      const pitch = cards.height / 3
      for (const [i, card] of page.children.filter(({ name }) => name === 'Node Level').entries()) {
        card.height = pitch - GAP
        card.at(i % 2 ? COLUMN : -COLUMN, cards.top - (Math.floor(i / 2) + 0.5) * pitch - HOME)
      }
      page.child('Label Page')!.y = pager.y - HOME
    }

    function showPage(page: number) {
      const node = n.nodeContainer.add(new Node('Node Levels')).at(0, HOME)
      items = cardsOfPage(page).map((data, i) => {
        const item = levelItem.make(node)
        item.node.name = 'Node Level'
        item.updateItem(i, data)
        return item
      })
      // With several pages, the pager shows the page number instead of this label.
      const isOnly = pageCount() === 1
      build({ 'Label Page': text(`- ${page} -`, 0, 0, 30, { outlineWidth: 0, hidden: !isOnly }) }, node)
      for (const part of [n.spritePrevBtn, n.spriteNextBtn, v.node.child('#number')!]) part.active = !isOnly
      lay(node)
      curPage = page
      n.labelNumberPage.text = `${page}/${pageCount()}`
      n.spritePrevBtn.frame(page > 1 ? 1 : 0)
      n.spriteNextBtn.frame(page < pageCount() ? 1 : 0)
      return node
    }

    function updateLevelList() {
      isMoving = false
      n.nodeContainer.removeChildren()
      chapters = getChapterCfg()
      showPage(currentPage())
    }

    function turn(way: 1 | -1, event: string) {
      const page = curPage + way
      if (isMoving || page < 1 || page > pageCount()) return
      isMoving = true
      const land = call(() => {
        isMoving = false
      })
      n.nodeContainer.children[0]!.run(wait(0.05), moveTo(-way * PAGE_WIDTH, HOME, 0.4, sineInOut), land, removeSelf)
      showPage(page)
        .at(way * PAGE_WIDTH, HOME)
        .run(wait(0.05), moveTo(0, HOME, 0.4, sineInOut))
      statsCtl.sendMsg(event)
    }
    const prevHandle = () => turn(-1, 'btn021')
    const nextHandle = () => turn(1, 'btn020')
    v.click(n.spritePrevBtn, prevHandle, 0.4)
    v.click(n.spriteNextBtn, nextHandle, 0.4)
    v.listen(msg.prevLevelList, prevHandle)
    v.listen(msg.nextLevelList, nextHandle)
    v.listen(msg.updateLevelList, updateLevelList)
    // New cards would lose the tap of a finger that is down, so they are built only if audit mode has changed the chapters.
    v.onConfig(() => {
      if (getChapterCfg() !== chapters) updateLevelList()
    })

    /** Turns the page, also if the swipe begins on a card, which then does not open. */
    function swipe(touch: Touch) {
      const way = touch.x - touch.startX
      if (Math.abs(way) <= SWIPE) return
      touch.claim(n.nodeContainer)
      gameEvents.emit(way > 0 ? msg.prevLevelList : msg.nextLevelList)
    }
    n.nodeContainer.on('start', () => {}, 'through')
    n.nodeContainer.on('move', swipe, 'capture')

    const isCovered = () => !!uiManage.nodeOf(loading)?.active
    function whenSeen(then: () => void) {
      v.node.after(MOMENT, () => (isCovered() ? whenSeen(then) : then()))
    }

    const cardOf = (order: number): CardShown | undefined => {
      const data = cardsOfPage(curPage)
      const i = data.findIndex(one => one.order === order)
      return items[i] && { node: items[i].node, show: state => items[i]!.updateItem(i, { ...data[i]!, state }) }
    }

    /** Shows that the chapter is won, then goes on. Any touch skips the rest. */
    function celebrate(order: number, goOn: () => void) {
      const { onPointerDown: fingerWatchers } = v.node.stage!
      const cards = { won: cardOf(order), next: cardOf(order + 1) }
      const end = () => fingerWatchers.delete(hurry)
      const hurry = () => {
        if (isCovered()) return
        end()
        stop()
        updateLevelList()
        // The tap may open another screen: then the popups for rewards wait for the next visit.
        v.node.after(MOMENT, () => isCovered() || goOn())
      }
      let stop = () => {}
      fingerWatchers.add(hurry)
      v.onHide(end)
      showBefore(cards)
      whenSeen(() => {
        if (!fingerWatchers.has(hurry)) return
        stop = v.node.after(showWon(cards), () => {
          end()
          goOn()
        })
      })
    }

    function addStudent({ id, slot }: Starter) {
      whenSeen(() => {
        const icon = v.node.parent!.add(new Node('student', faces[id - 1]!).set({ width: 92, height: 92, z: 99 }))
        icon.pos = v.node.fromWorld(n.nodeContainer.children[0]!.children[slot]!.toWorld())
        const { x, y } = n.nodeClassBtn
        const arrive = call(() => gameEvents.emit(msg.updateNewStudentCount))
        popIn(icon, moveTo(x, y, flights[slot]!), arrive, removeSelf)
        v.showTipsUI('恭喜获得一名学生')
      })
    }

    /** Opens the popup for a student just won; students of the first chapters have none. */
    function greet(id: number) {
      if (Cfg.Student.get(id)?.unlockKind === 1) return
      afterGifts(v.node.stage!.top, () => {
        if (!v.node.gone) uiManage.showUI(levelStudentView, v.node.parent!, view => view.initData(id))
      })
    }

    followHeight((container, heights) => {
      container.height = 2 * listRows.at(heights).cards.top
      for (const page of container.children) lay(page)
    })(n.nodeContainer)
    v.node.attach({
      onLoad: updateLevelList,
      start() {
        const won = chapterJustWon()
        const tell = checkReward(v.node.stage!.top, addStudent)
        if (won) celebrate(won, tell)
        else tell()
        v.listen(msg.getStudent, greet)
      },
    })
  },
)
