/** The class: six desks above, everybody's card below. Pupils are dragged from card to desk and from desk to desk. */
import { CREAM, INK, SOFT_INK } from '../../art/palette.ts'
import { artOfFigure } from '../../art/people/skeleton.ts'
import { area, drawing, pic, text, wideDrawing } from '../../art/scene.ts'
import { pageDots, roundButton, wavyTop } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, GameData, MyConstans, StudentData } from '../../data/index.ts'
import { forever, moveTo, pictures, putAt, scaleTo, wait } from '../../engine/index.ts'
import { column, type Slot } from '../../engine/ui/column.ts'
import { deskPupil, PUPIL, pupilAt } from '../../popups/deskPupil.ts'
import { characters } from '../../popups/newCharacter.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { MyPageView } from '../../shell/MyPageView.ts'
import { view } from '../../shell/view.ts'
import { artOfCards, pupilCard, rosterOrder } from '../roster/cards.ts'
import { rosterDrag } from '../roster/drag.ts'
import { followListHead, listHead } from '../roster/listHead.ts'

const { msg } = MyConstans
const { empty } = ClassroomConstans.studentSeatState
const rows = column({
  bar: { height: 128 },
  board: { height: 190, grow: 2 },
  front: { height: 228, grow: 2, max: 290 },
  back: { height: 234, grow: 2, max: 300 },
  /** The sheet with everybody's card. */
  cards: { height: 554, grow: 4, max: 680 },
})
const COLUMN = 245
/** Distance of a desk's feet from the lower end of its row, and the desk's scale for each unit of the row's height. */
const FEET = 4
const DESK = 0.86 / 234
/** Measures of the sheet: above and below its cards, the gap between two cards, and the distance of their columns. */
const SHEET = { above: 99, below: 35, gap: 14, column: 194 }

const desk = (i: number) =>
  deskPupil(((i % 3) - 1) * COLUMN, 0, {
    number: i + 1,
    setUp: rows.place(i < 3 ? 'front' : 'back', (node, { bottom, height }) => {
      node.y = bottom + FEET
      node.scale = Math.min(1.04, Math.max(0.86, height * DESK))
    }),
  })

/** The distance between the two rows of cards, and the y halfway between them. */
const cardsOf = ({ height, bottom }: Slot) => {
  const pitch = (height - SHEET.above - SHEET.below) / 2
  return { pitch, y: bottom + SHEET.below + pitch }
}
const betweenCards = rows.place('cards', (node, slot) => void (node.y = cardsOf(slot).y))

const roster = view(
  'main_studentListView',
  {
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
      { blocks: true, setUp: rows.place('board', (node, { bottom }) => void (node.y = bottom - 329)) },
    ),
    '#wave': wavyTop(),
    '#board': pic(
      'blackboard',
      -28,
      0,
      346,
      {
        setUp: rows.place('board', (node, { bottom, height }) => {
          node.y = bottom + 87
          node.scale = Math.min(1.3, height / 210)
        }),
      },
      { '#words': text('今天谁来上课？', 0, 12, 34, { colour: '#fdfcf0', outlineWidth: 0 }) },
    ),
    desks: Array.from({ length: 6 }, (_, i) => desk(i)),
    roster: drawing(
      [
        { box: [-375, -1000, 750, 1000], round: 40, fill: INK, opacity: 0.2 },
        { box: [-375, -1006, 750, 1000], round: 40, fill: CREAM, stroke: INK, width: 5 },
      ],
      0,
      0,
      [750, 1000],
      { anchor: [0.5, 1], blocks: true, setUp: rows.place('cards', (node, { top }) => void (node.y = top - 38)) },
    ),
    '#caption': text('*拖动学生可以交换位置', 0, 0, 26, {
      colour: SOFT_INK,
      outlineWidth: 0,
      setUp: rows.place('cards', (node, { top }) => void (node.y = top - 63)),
    }),
    myPageView: area(0, 0, 600, 420),
    btnLeft: roundButton('left', -336, 0, { setUp: betweenCards }),
    btnRight: roundButton('right', 336, 0, { setUp: betweenCards }),
    pagePointLayoutNode: area(0, 0, 0, 0, { setUp: rows.place('cards', (node, { bottom }) => void (node.y = bottom + 18)) }),
    ...listHead('学生档案'),
    ghost: area(0, 0, 166, PUPIL, { hidden: true }),
    nodeHand: pic('guide-hand', 0, 0, 110, { hidden: true }),
  },
  (v, n) => {
    const students = StudentData.GetInstance()
    const video = followListHead(v, n, true)

    const pupils = n.desks.map(pupilAt)
    const showDesks = () => {
      for (const [i, pupil] of pupils.entries()) {
        const id = students.getStudentSeatIndexArr()[i] ?? empty
        if (pupil.id !== id) pupil.seat(id)
      }
    }
    const grab = rosterDrag({ room: v.node, ghost: n.ghost, desks: n.desks, pupils, roster: n.roster })
    for (const [i, desk] of n.desks.entries()) {
      desk.on('start', touch => {
        const pupil = pupils[i]!.id
        if (pupil !== empty) grab(touch, pupil, desk.child('#figure')!, PUPIL * desk.scale)
      })
    }

    const file = pupilCard({ video, grab: (touch, pupil, face) => grab(touch, pupil, face, PUPIL * n.desks[0]!.scale) })
    const pageView = new MyPageView<number>(n.myPageView, file, { places: Array(6).fill([0, 0]) })
    pageView.setData(rosterOrder())
    rows.place('cards', (node, slot) => {
      const { pitch, y } = cardsOf(slot)
      const places = [1, -1].flatMap(side => [-1, 0, 1].map(x => [x * SHEET.column, (side * pitch) / 2] as const))
      node.y = y
      pageView.place(places, pitch - SHEET.gap)
      // The mask leaves room for the labels on the cards' upper edges.
      node.mask = { shapes: [{ box: [-300, -pitch - 18, 600, 2 * pitch + 56] }] }
    })(n.myPageView)

    function setPageBtnShow() {
      const [page, pageCount] = [pageView.getCurPage(), pageView.getPageCount()]
      n.btnLeft.active = page > 1
      n.btnRight.active = page < pageCount
      n.pagePointLayoutNode.show(pageDots(pageCount, page - 1))
    }
    setPageBtnShow()
    v.click(
      n.btnLeft,
      () => {
        pageView.gotoPrevious()
        setPageBtnShow()
      },
      0.3,
    )
    v.click(
      n.btnRight,
      () => {
        pageView.gotoNext()
        setPageBtnShow()
      },
      0.3,
    )

    const refresh = () => {
      showDesks()
      pageView.updateView()
    }
    showDesks()
    for (const event of [msg.studentSitDown, msg.studentLeaveSeat, msg.studentExchangeSeat, msg.getStudent, msg.updateAssets])
      v.listen(event, refresh)

    // Prefetches the figures of all pupils that can be dragged, and keeps them, so that they show at once under the finger.
    const arts = Cfg.Student.filter({})
      .filter(({ id }) => students.checkGetStudentById(id))
      .flatMap(({ id }) => artOfFigure(characters.student.figures[id - 1]!))
    for (const art of arts) pictures.use(art)
    v.node.attach({
      onDestroy() {
        pictures.releaseAll(arts)
        students.saveData()
      },
    })

    MyAnimationTool.shakeAnimation(n.btnArchives)

    const game = GameData.GetInstance()
    if (!game.getGuideData().includes('student')) {
      game.setGuideData([...game.getGuideData(), 'student'])
      n.nodeHand.active = true
      const { cards, back } = rows.at(v.node.stage!)
      const home = { x: 0, y: cards.top - 180 }
      n.nodeHand.pos = home
      n.nodeHand.run(
        forever(
          scaleTo(1.2, 0.3),
          scaleTo(1, 0.3),
          scaleTo(1.2, 0.3),
          scaleTo(1, 0.3),
          moveTo(COLUMN, back.bottom + FEET + 63, 1),
          wait(0.3),
          putAt(home.x, home.y),
        ),
      )
      v.node.on('start', () => void (n.nodeHand.active = false), 'capture')
    }
  },
)

export default { ...roster, art: [...roster.art, ...artOfCards] }
