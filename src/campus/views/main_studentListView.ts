/** The class: six desks above, everybody's card below. Pupils are dragged from card to desk and from desk to desk. */
import { CREAM, INK, SOFT_INK } from '../../art/palette.ts'
import { artOfFigure } from '../../art/people/skeleton.ts'
import { area, drawing, pic, text, wideDrawing } from '../../art/scene.ts'
import { pageDots, roundButton, wavyTop } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, GameData, MyConstans, StudentData } from '../../data/index.ts'
import { forever, moveTo, type Node, type NodesOf, pictures, putAt, scaleTo, wait } from '../../engine/index.ts'
import { column, type Slot } from '../../engine/ui/column.ts'
import { characters } from '../../popups/characters.ts'
import { deskPupil, PUPIL, type Pupil, pupilAt } from '../../popups/deskPupil.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { MyPageView } from '../../shell/MyPageView.ts'
import { view } from '../../shell/view.ts'
import { artOfCards, pupilCard, rosterOrder } from '../roster/cards.ts'
import { RosterDrag } from '../roster/drag.ts'
import { followListHead, listHead } from '../roster/listHead.ts'

const { msg } = MyConstans
const { empty } = ClassroomConstans.studentSeatState
const rows = column({
  bar: { height: 128 },
  board: { height: 190, grow: 2 },
  back: { height: 228, grow: 2, max: 290 },
  front: { height: 234, grow: 2, max: 300 },
  /** The sheet with everybody's card. */
  cards: { height: 554, grow: 4, max: 680 },
})
const COLUMN = 245
/** Distance of a desk's feet from the lower end of its row, and the desk's scale for each unit of the row's height. */
const FEET = 4
const DESK = 0.86 / 234
/** Measures of the sheet: above and below its cards, the gap between two cards, and the distance of their columns. */
const SHEET = { above: 99, below: 35, gap: 28, column: 194 }

const desk = (i: number) =>
  deskPupil(((i % 3) - 1) * COLUMN, 0, {
    number: i + 1,
    setUp: rows.place(i < 3 ? 'back' : 'front', (node, { bottom, height }) => {
      node.y = bottom + FEET
      node.scale = Math.min(1.04, Math.max(0.86, height * DESK))
    }),
  })

/** The distance between the two rows of cards, and the y halfway between them. */
const cardsOf = ({ height, bottom }: Slot) => {
  const pitch = (height - SHEET.above - SHEET.below) / 2
  return { pitch, y: bottom + SHEET.below + pitch }
}
const betweenCards = rows.place('cards', (node, slot) => node.set({ y: cardsOf(slot).y }))

const scene = {
  '#room': wideDrawing(
    [
      { box: [-375, -1100, 750, 2200], fill: '#fdf0cf' },
      { box: [-375, -1100, 750, 1420], fill: '#cfe8de' },
      { box: [-375, 320, 750, 40], fill: '#f9dfb4' },
      ...[200, 40, -120].map(y => ({ box: [-375, y, 750, 4] as const, fill: '#bfdccf' })),
    ],
    0,
    0,
    [750, 2200],
    { blocks: true, setUp: rows.place('board', (node, { bottom }) => node.set({ y: bottom - 329 })) },
  ),
  '#wave': wavyTop(),
  '#board': pic('blackboard', -28, 0, 346, {
    setUp: rows.place('board', (node, { bottom, height }) => {
      node.y = bottom + 87
      node.scale = Math.min(1.3, height / 210)
    }),
    children: { '#words': text('今天谁来上课？', 0, 12, 34, { colour: '#fdfcf0', outlineWidth: 0 }) },
  }),
  desks: Array.from({ length: 6 }, (_, i) => desk(i)),
  roster: drawing(
    [
      { box: [-375, -1000, 750, 1000], round: 40, fill: INK, alpha: 0.2 },
      { box: [-375, -1006, 750, 1000], round: 40, fill: CREAM, stroke: INK, width: 5 },
    ],
    0,
    0,
    [750, 1000],
    { anchor: [0.5, 1], blocks: true, setUp: rows.place('cards', (node, { top }) => node.set({ y: top - 38 })) },
  ),
  '#caption': text('*拖动学生可以交换位置', 0, 0, 26, {
    colour: SOFT_INK,
    outlineWidth: 0,
    setUp: rows.place('cards', (node, { top }) => node.set({ y: top - 63 })),
  }),
  myPageView: area(0, 0, 600, 420),
  btnLeft: roundButton('left', -336, 0, { setUp: betweenCards }),
  btnRight: roundButton('right', 336, 0, { setUp: betweenCards }),
  pagePointLayoutNode: area(0, 0, 0, 0, { setUp: rows.place('cards', (node, { bottom }) => node.set({ y: bottom + 18 })) }),
  ...listHead('学生档案'),
  ghost: area(0, 0, 166, PUPIL, { hidden: true }),
  nodeHand: pic('guide-hand', 0, 0, 110, { hidden: true }),
}
type Nodes = NodesOf<typeof scene>

const students = StudentData.GetInstance()

function showDesks(pupils: readonly Pupil[]) {
  for (const [i, pupil] of pupils.entries()) {
    const id = students.getStudentSeatIndexArr()[i] ?? empty
    if (pupil.id !== id) pupil.seat(id)
  }
}

/** Keeps the pages' cards in two rows, as high as the sheet allows. */
function layPages(window: Node, pages: MyPageView<number>) {
  rows.place('cards', (node, slot) => {
    const { pitch, y } = cardsOf(slot)
    const places = [1, -1].flatMap(side => [-1, 0, 1].map(x => [x * SHEET.column, (side * pitch) / 2] as const))
    node.y = y
    pages.place(places, pitch - SHEET.gap)
    // The mask leaves room for the labels on the cards' upper edges.
    node.mask = { shapes: [{ box: [-300, -pitch - 18, 600, 2 * pitch + 56] }] }
  })(window)
}

/** The arrows turn the pages, and the dots tell which one is shown. */
function followArrows(v: baseComponent, n: Nodes, pages: MyPageView<number>) {
  function setPageBtnShow() {
    const page = pages.getCurPage()
    const pageCount = pages.getPageCount()
    n.btnLeft.active = page > 1
    n.btnRight.active = page < pageCount
    n.pagePointLayoutNode.show(pageDots(pageCount, page - 1))
  }
  const turns = (arrow: Node, turn: () => void) =>
    v.click(
      arrow,
      () => {
        turn()
        setPageBtnShow()
      },
      0.3,
    )
  turns(n.btnLeft, () => pages.gotoPrevious())
  turns(n.btnRight, () => pages.gotoNext())
  setPageBtnShow()
}

/** Loads the figures of all pupils that can be dragged, and keeps them, so that they show at once under the finger. */
function keepFigures(room: Node) {
  const arts = Cfg.Student.rows
    .filter(({ id }) => students.checkGetStudentById(id))
    .flatMap(({ id }) => artOfFigure(characters.student.figures[id - 1]!))
  for (const art of arts) pictures.use(art)
  room.attach({ onDestroy: () => pictures.releaseAll(arts) })
}

/** At the first visit a hand shows how to drag a pupil to a desk, until the first touch. */
function showFirstDrag(room: Node, hand: Node) {
  const game = GameData.GetInstance()
  if (game.getGuideData().includes('student')) return
  game.setGuideData([...game.getGuideData(), 'student'])
  const { cards, front } = rows.at(room.stage!)
  const home = { x: 0, y: cards.top - 180 }
  const press = [scaleTo(1.2, 0.3), scaleTo(1, 0.3)]
  const drag = [moveTo(COLUMN, front.bottom + FEET + 63, 1), wait(0.3), putAt(home.x, home.y)]
  hand.set({ active: true, pos: home })
  hand.run(forever(...press, ...press, ...drag))
  room.on('start', () => hand.set({ active: false }), 'capture')
}

const roster = view('main_studentListView', scene, (v, n) => {
  const video = followListHead(v, n, 'pupils')
  const pupils = n.desks.map(pupilAt)
  const drag = new RosterDrag({ room: v.node, ghost: n.ghost, desks: n.desks, pupils, roster: n.roster })
  for (const [i, desk] of n.desks.entries()) {
    desk.on('start', touch => {
      const pupil = pupils[i]!.id
      if (pupil !== empty) drag.begin(touch, { pupil, from: desk.part('#figure'), height: PUPIL * desk.scale })
    })
  }

  const card = pupilCard({
    video,
    grab: (touch, pupil, face) => drag.begin(touch, { pupil, from: face, height: PUPIL * n.desks[0]!.scale }),
  })
  const pages = new MyPageView<number>(n.myPageView, card, { places: Array(6).fill([0, 0]) })
  pages.setData(rosterOrder())
  layPages(n.myPageView, pages)
  followArrows(v, n, pages)

  const refresh = () => {
    showDesks(pupils)
    pages.updateView()
  }
  showDesks(pupils)
  for (const event of [msg.studentSitDown, msg.studentLeaveSeat, msg.studentExchangeSeat, msg.getStudent, msg.updateAssets])
    v.listen(event, refresh)
  v.listen(msg.getStudent, id => pupils[students.checkInSeatByStudentId(id)]?.celebrate())

  keepFigures(v.node)
  v.node.attach({ onDestroy: () => students.saveData() })
  MyAnimationTool.shakeAnimation(n.btnArchives)
  showFirstDrag(v.node, n.nodeHand)
})

/** Those who sit in class now: read at each opening, so that no desk stands empty at first. */
const artOfClass = () => {
  const pupils = students.getStudentSeatIndexArr().flatMap(id => characters.student.figures[id - 1] ?? [])
  return pupils.flatMap(artOfFigure)
}

export default {
  ...roster,
  get art() {
    return [...roster.art, ...artOfCards, ...artOfClass()]
  },
}
