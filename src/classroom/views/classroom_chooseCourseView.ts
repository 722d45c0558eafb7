/** The courses on their shelf: where every visit to the classroom begins. */
import { INK } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { area, box, drawing, group, pic, text } from '../../art/scene.ts'
import { button, ribbon } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans, StudentData } from '../../data/index.ts'
import type { Node, NodesOf, Shape } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { pages } from '../../engine/ui/pages.ts'
import { common, gameEvents, statsCtl } from '../../framework/index.ts'
import { courseSigns } from '../../popups/chooseCourse.ts'
import { newcomer, newcomerButton } from '../../popups/newcomerButton.ts'
import { openRoster, openTeachers } from '../../popups/openers.ts'
import { pageArrow, showPageArrow } from '../../popups/pageArrow.ts'
import { type VideoGuard, videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { atLeftEdge } from '../../shell/hostEdge.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { followMedals, medalCounter } from '../../shell/views/common_medalNode.ts'
import { sendCourseEvent } from '../courseEvents.ts'
import { headTeacher, TEACHER_FACE_HEIGHT } from '../headTeacher.ts'
import { wayBack } from '../part.ts'
import { CourseBook, courseItem } from '../parts/classroom_chooseCourseItem.ts'
import { classLevel } from '../parts/classroom_classLevel.ts'

const { msg } = MyConstans
const classroom = ClassroomData.GetInstance()
const { popupAnswerWrongResume } = uiPath.uiName
const courseListOrder = [1, 2, 3, 8, 6, 7, 4, 5]
const PER_PAGE = 6
const PAGE = 690
const COLUMN = 218
const pageOf = (course: number) => Math.floor(courseListOrder.indexOf(course) / PER_PAGE)
const tiles = (page: number) =>
  courseListOrder.slice(page * PER_PAGE, (page + 1) * PER_PAGE).map((_, i) => courseItem(((i % 3) - 1) * COLUMN, 0))

const rows = column({
  head: { height: 200 },
  title: { height: 130, grow: 1, max: 180 },
  shelf: { height: 670, grow: 6, max: 930 },
  pager: { height: 80, grow: 1, max: 110 },
  buttons: { height: 124, grow: 1, max: 160 },
  goOn: { height: 130 },
})
/** Space above and below the shelf, together. */
const AIR = 16
/** Height of the upper board, from the shelf's middle. */
const BOARD = 16

const WOOD = { back: '#a9713f', edge: '#cf9f6b', dark: '#8a5a30' }
const shelf = (height: number): Shape[] => {
  const low = -height / 2
  return [
    { box: [-355, low - 8, 710, height + 2], round: 26, fill: INK, alpha: 0.22 },
    { box: [-355, low, 710, height], round: 26, fill: WOOD.edge, stroke: INK, width: 4 },
    { box: [-331, low + 24, 662, height - 48], round: 14, fill: WOOD.back },
    { box: [-331, -low - 44, 662, 20], round: 8, fill: WOOD.dark },
    { box: [-345, BOARD - 26, 690, 26], fill: WOOD.edge },
    { box: [-331, BOARD - 46, 662, 20], fill: WOOD.dark },
  ]
}
/** Places a book on its board, as tall as the shelf allows. */
const placeBook = (book: Node, i: number, shelfHeight: number) => {
  book.height = shelfHeight / 2 - 71
  book.y = (i < PER_PAGE / 2 ? BOARD - 3 : 24 - shelfHeight / 2) + book.height / 2
}

const row = { width: 226, height: 104, size: 34, colour: 'restart', setUp: rows.place('buttons') } as const

const scene = {
  btnClose: wayBack(),
  medalHolder: area(-110, 575, 0, 64, { setUp: atLeftEdge({ top: 60 }), children: { medal: medalCounter(0, 0) } }),
  nodeClassLevel: area(-233, 497, 0, 0, { setUp: atLeftEdge({ top: 170 }) }),
  btnGoOn: button('继续\n闯关', 294, 470, { colour: 'back', width: 118, height: 96, size: 32, setUp: atEdges({ top: 150 }) }),
  '#shelf': drawing([], 0, 0, [0, 0], {
    setUp: rows.place('shelf', (node, { y, height }) => {
      node.y = y
      node.show({ kind: 'shapes', shapes: shelf(height - AIR) })
    }),
  }),
  pageView: area(0, 0, PAGE, 640, {
    mask: {},
    setUp: rows.place('shelf', (node, { y, height }) => {
      node.set({ y, height: height - AIR })
      for (const page of node.part('#content').children)
        for (const [i, book] of page.children.entries()) placeBook(book, i, node.height)
    }),
    children: {
      '#content': group(0, 0, {
        children: {
          '#first': group(0, 0, { children: { first: tiles(0) } }),
          '#second': group(0, 0, { children: { second: tiles(1) } }),
        },
      }),
    },
  }),
  '#title': ribbon('选择课程', 0, 0, { width: 330, size: 48, setUp: rows.place('title') }),
  spritePrevBtn: pageArrow('left', -113, { setUp: rows.place('pager') }),
  spriteNextBtn: pageArrow('right', 113, { setUp: rows.place('pager') }),
  '#number': box(0, 0, 130, 54, {
    fill: '#ffffff',
    line: INK,
    round: 27,
    setUp: rows.place('pager'),
    children: { lbPage: text('1/2', 0, 0, 34) },
  }),
  btnTeacher: button('班主任', -242, 0, {
    ...row,
    shift: [34, 0],
    children: { teacherFace: pic(headArt('lin', 'laugh'), -70, 8, TEACHER_FACE_HEIGHT) },
  }),
  btnStudent: button('换座位', 0, 0, { ...row, icon: 'chair' }),
  btnNew: newcomerButton(242, 0, { width: row.width, height: row.height, setUp: row.setUp }),
  btnContinue: button('继续闯关', 0, 0, { colour: 'back', width: 300, height: 84, size: 40, setUp: rows.place('goOn') }),
  /** For the guide: a copy of the first book, which leads to the warm-up. */
  classroom_chooseCourseItem: { ...courseItem(-COLUMN, 0), options: { hidden: true } },
}
type Nodes = NodesOf<typeof scene>

const screen = view('classroom_chooseCourseView', scene, (v, n) => {
  const video = videoGuard(v)
  followMedals(v, n)
  classLevel.open(n.nodeClassLevel)
  StudentData.GetInstance().addFirstStudents()
  fillShelf(v, n, video)
  followPages(v, n)
  followClass(v, n, video)
  followExits(v, n, video)
  v.onShow(() => UIManage.GetInstance().gotoDestroyUI(popupAnswerWrongResume))
})

function fillShelf(v: baseComponent, n: Nodes, video: VideoGuard) {
  const start = (course: number) => {
    classroom.setCurCourseId(course)
    sendCourseEvent('started', course)
    gameEvents.emit(msg.beginShowClassroomView)
  }
  const books = [...n.first, ...n.second].map(node => new CourseBook(v, node, { video, start }))
  addGuideBook(v, n, video)
  for (const [i, book] of books.entries()) book.initData(courseListOrder[i]!)

  const markCurrent = () => {
    for (const book of books) {
      book.showIfCurrent()
      if (!common.isGuide) book.refreshClickHand()
    }
  }
  markCurrent()
  v.listen(msg.classroomRefreshCourseHand, markCurrent)
}

/** The guide's copy of the first book. */
function addGuideBook(v: baseComponent, { classroom_chooseCourseItem: node }: Nodes, video: VideoGuard) {
  const book = new CourseBook(v, node, {
    video,
    start(course) {
      classroom.setCurCourseId(course)
      gameEvents.emit(msg.showGameBeforeClassView)
      gameEvents.emit(msg.nextGuide)
    },
  })
  book.initData(courseListOrder[0]!)
  // Hidden nodes get no layout updates, so the guide's copy is placed by hand.
  rows.place('shelf', (_, { y, height }) => {
    placeBook(node, 0, height - AIR)
    node.y += y
    book.layOut()
  })(v.node)
}

function followPages(v: baseComponent, n: Nodes) {
  const shelves = pages(n.pageView)
  const showPage = () => {
    const { page, pageCount } = shelves
    n.lbPage.text = `${page + 1}/${pageCount}`
    showPageArrow(n.spritePrevBtn, page > 0)
    showPageArrow(n.spriteNextBtn, page < pageCount - 1)
  }
  shelves.turned = showPage
  shelves.turnTo(pageOf(classroom.getNewCourseId()), 0)
  showPage()
  v.click(n.spritePrevBtn, () => shelves.turnTo(shelves.page - 1), 0.15)
  v.click(n.spriteNextBtn, () => shelves.turnTo(shelves.page + 1), 0.15)
}

/** The buttons that lead to the teachers and pupils, and to new ones. */
function followClass(v: baseComponent, n: Nodes, video: VideoGuard) {
  newcomer(v, n.btnNew, {
    event: 'btn131',
    kinds: ['student', 'teacher'],
    video,
    /** Without an offer of a new pupil or teacher, the other two buttons share its place. */
    shown(kind) {
      n.btnTeacher.x = kind ? -242 : -138
      n.btnStudent.x = kind ? 0 : 138
    },
  })
  const showTeacher = () => n.teacherFace.show(headTeacher().face)
  showTeacher()
  v.listen(msg.changeUseTeacher, showTeacher)
  v.click(n.btnTeacher, () => {
    statsCtl.sendMsg('btn129')
    openTeachers(v)
  })
  v.click(n.btnStudent, () => {
    statsCtl.sendMsg('btn130')
    openRoster(v)
  })
}

/** Three buttons lead back to the levels. */
function followExits(v: baseComponent, n: Nodes, video: VideoGuard) {
  const exits = [
    { node: n.btnClose, event: 'btn060' },
    { node: n.btnContinue, event: 'btn123' },
    { node: n.btnGoOn, event: 'btn124' },
  ]
  for (const { node, event } of exits)
    v.click(node, () => {
      if (video.warnIfAdPending()) return
      statsCtl.sendMsg(event)
      gameEvents.emit(msg.showLevelView)
    })
}

export default {
  ...screen,
  /** With the face of the head teacher in use, or her button would have none at first. */
  get art() {
    return [...screen.art, ...classLevel.art, ...courseSigns, headTeacher().faceArt]
  },
}
