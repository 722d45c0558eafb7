/** The class: six desks above, everybody's card below. Pupils are dragged from card to desk and from desk to desk. */
import { CREAM, INK, SOFT_INK } from '../../art/palette.ts'
import { artOfFigure } from '../../art/people/skeleton.ts'
import { area, drawing, pic, text } from '../../art/scene.ts'
import { pageDots, roundButton, wavyTop } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, GameData, MyConstans, StudentData } from '../../data/index.ts'
import { forever, moveTo, pictures, putAt, scaleTo, wait } from '../../engine/index.ts'
import { deskPupil, PUPIL, pupilAt } from '../../popups/deskPupil.ts'
import { characters } from '../../popups/newCharacter.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { MyPageView } from '../../shell/MyPageView.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { artOfCards, pupilCard, rosterOrder } from '../roster/cards.ts'
import { rosterDrag } from '../roster/drag.ts'
import { followListHead, listHead } from '../roster/listHead.ts'

const { msg } = MyConstans
const { empty } = ClassroomConstans.studentSeatState
const DESK = 0.86
const seats = [121, -123].flatMap(y => [-245, 0, 245].map(x => [x, y] as const))
const places = [96, -96].flatMap(y => [-194, 0, 194].map(x => [x, y] as const))

const roster = view(
  'main_studentListView',
  {
    '#room': drawing(
      [
        { box: [-375, -1100, 750, 2200], fill: '#fdf0cf' },
        { box: [-375, -1100, 750, 1420], fill: '#cfe8de' },
        { box: [-375, 320, 750, 40], fill: '#f9dfb4' },
        ...[200, 40, -120].map(y => ({ box: [-375, y, 750, 4] as const, fill: '#bfdccf' })),
      ],
      0,
      0,
      [750, 2200],
      { blocks: true },
    ),
    '#wave': wavyTop(),
    '#board': pic('blackboard', -28, 416, 346),
    '#words': text('今天谁来上课？', -28, 428, 34, { colour: '#fdfcf0', outlineWidth: 0 }),
    desks: seats.map(([x, y], i) => deskPupil(x, y, { number: i + 1, scale: DESK })),
    roster: drawing(
      [
        { box: [-375, -1000, 750, 1000], round: 40, fill: INK, opacity: 0.2 },
        { box: [-375, -1006, 750, 1000], round: 40, fill: CREAM, stroke: INK, width: 5 },
      ],
      0,
      -187,
      [750, 1000],
      { anchor: [0.5, 1], blocks: true },
    ),
    '#caption': text('*拖动学生可以交换位置', 0, -212, 26, { colour: SOFT_INK, outlineWidth: 0 }),
    myPageView: area(0, -440, 600, 420),
    btnLeft: roundButton('left', -336, -440),
    btnRight: roundButton('right', 336, -440),
    pagePointLayoutNode: area(0, -652, 0, 0),
    ...listHead('学生档案'),
    ghost: area(0, 0, 166, PUPIL, { hidden: true }),
    nodeHand: pic('guide-hand', 0, -330, 110, { hidden: true }),
  },
  (v, n) => {
    const students = StudentData.GetInstance()
    const video = followListHead(v, n, uiPath.uiName.main_studentListView, true)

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
        if (pupil !== empty) grab(touch, pupil, desk.child('#figure')!, PUPIL * DESK)
      })
    }

    const file = pupilCard({ video, grab: (touch, pupil, face) => grab(touch, pupil, face, PUPIL * DESK) })
    const pageView = new MyPageView<number>(n.myPageView, file, { places })
    pageView.setData(rosterOrder())
    // Badges stand on the cards' upper edges.
    n.myPageView.mask = { shapes: [{ box: [-300, -210, 600, 440] }] }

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
      v.hear(event, refresh)

    // Under the finger at once: the figures of all who can be taken.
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
      const home = n.nodeHand.pos
      n.nodeHand.run(
        forever(
          scaleTo(1.2, 0.3),
          scaleTo(1, 0.3),
          scaleTo(1.2, 0.3),
          scaleTo(1, 0.3),
          moveTo(250, -60, 1),
          wait(0.3),
          putAt(home.x, home.y),
        ),
      )
      v.node.on('start', () => void (n.nodeHand.active = false), 'capture')
    }
  },
)

export default { ...roster, art: [...roster.art, ...artOfCards] }
