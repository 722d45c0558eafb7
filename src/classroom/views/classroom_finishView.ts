/** The end of a lesson: the medals it earned, twice as many for a video, hearts, and offers of what comes next. */
import { buttons, INSET, SOFT_INK } from '../../art/palette.ts'
import { breakingHeart } from '../../art/people/animatedEffects.ts'
import { useFigure } from '../../art/people/skeleton.ts'
import { area, box, group, pic, text } from '../../art/scene.ts'
import {
  button,
  checkBox,
  confetti,
  ground,
  lettersOn,
  panel,
  setLabel,
  shine,
  speech,
  speechBubble,
  stamp,
} from '../../art/ui/index.ts'
import { Cfg, ClassroomData, MyConstans, StudentData, TeacherData } from '../../data/index.ts'
import { forever, type Node, type NodesOf, scaleTo, timed, turnBy, wait } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { ignoreEarlyTaps, type Toggle, toggle } from '../../engine/ui/controls.ts'
import { AudioManager, common, gameEvents, statsCtl } from '../../framework/index.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { characters } from '../../popups/characters.ts'
import { newcomer, newcomerTile } from '../../popups/newcomerButton.ts'
import { openArchives, openRoster, openTeachers } from '../../popups/openers.ts'
import { pressStamp } from '../../popups/pressStamp.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { giveHearts, HEARTS, type VideoGuard, videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { atLeftEdge } from '../../shell/hostEdge.ts'
import { loadSkeleton } from '../../shell/loadSkeleton.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { view } from '../../shell/view.ts'
import { bookMedals, medalEvents } from '../classMedals.ts'
import { classroomState } from '../classroomState.ts'
import { sendCourseEvent } from '../courseEvents.ts'
import { classLevel } from '../parts/classroom_classLevel.ts'
import { progressBarNode } from '../parts/classroom_progressBarNode.ts'

const { msg, flyGoldKind } = MyConstans
const { state, setClassroomState } = classroomState
const classroom = ClassroomData.GetInstance()
useFigure(breakingHeart, 70)
const progress = progressBarNode('afterLesson')
const SIDE = 168
const big = { width: 316, height: 140, size: 56 }
const low = { width: 134, height: 146, size: 32, tall: true, iconSize: 70 } as const

/** The least height for the teacher and pupils, who look over the panel. */
const PEOPLE = 376
const rows = column({
  bars: { height: 190 },
  people: { height: PEOPLE, grow: 5 },
  panel: { height: 520 },
  ways: { height: 248, grow: 2 },
})
/** The most by which teacher and pupils, who look over the panel's edge, grow on tall screens. */
const MAX_GROWTH = { teacher: 0.35, pupil: 0.2 }
const overPanel = (who: keyof typeof MAX_GROWTH, put: (node: Node, bottom: number, size: number) => void) =>
  rows.place('people', (node, { bottom, height }) =>
    put(node, bottom, 1 + MAX_GROWTH[who] * Math.min(1, (height - PEOPLE) / 260)),
  )
const behindPanel = (who: keyof typeof MAX_GROWTH, rise: number) =>
  overPanel(who, (node, bottom, size) => void node.set({ y: bottom + rise * size, scale: size }))
const atTeachersFace = overPanel('teacher', (node, bottom, size) => void node.at(100 * size, bottom + 229 * size))

const scene = {
  '#ground': ground('play'),
  light: shine(0, 240, 1300, '#a6e0f8'),
  game_assets: group(0, 0, { children: assetsBar({ onlyShowLove: true }) }),
  nodeClassLevel: area(-233, 472, 0, 0, { setUp: atLeftEdge({ top: 195 }) }),
  nodeContent: group(0, 0, {
    children: {
      pupils: [-236, 236].map(x => area(x, 0, 150, 230, { setUp: behindPanel('pupil', 15) })),
      teacherNode: area(0, 0, 200, 380, { setUp: behindPanel('teacher', 95) }),
      btnTouchTeacher: area(0, 0, 240, 300, { setUp: behindPanel('teacher', 139) }),
      nodeTeacherTalk: speechBubble(0, 0, { setUp: atTeachersFace }),
      imgBg: panel({
        width: 680,
        height: 520,
        setUp: rows.place('panel'),
        children: {
          progressHolder: area(0, 260, 0, 0),
          lbName: text('', 0, 186, 30, { colour: SOFT_INK, outlineWidth: 0 }),
          earned: group(0, 0, {
            children: {
              '#field': box(0, 80, 590, 140, { fill: INSET, round: 26 }),
              '#caption': text('恭喜获得：', -160, 80, 40, { outlineWidth: 0 }),
              '#medal': pic('sports-medal', 20, 80, 112),
              lbMedal: text('0', 134, 80, 74, { colour: '#e2632f' }),
            },
          }),
          imgFinishNode: stamp('完成', 262, 160, { size: 118 }),
          toggle: checkBox('看视频双倍领取', 0, -32),
          btnVideo: videoButton(`+${HEARTS}`, -SIDE, -150, {
            width: 282,
            height: 140,
            size: 50,
            shift: [30, 20],
            children: {
              '#heart': pic('red-heart', -86, 6, 86),
              '#how': text('视频领取', 40, -34, 28, lettersOn(buttons.video, 28)),
            },
          }),
          btnGet: button('继续课程', SIDE - 17, -150, big),
          btnOK: button('继续课程', SIDE - 17, -150, big),
        },
      }),
    },
  }),
  '#low': area(0, -566, 750, low.height, {
    setUp: atLeftEdge({ bottom: 34 }),
    children: {
      btnClose: button('返回', -292, 0, { ...low, colour: 'back', icon: 'classroom-door-open' }),
      btnStudentArchives: button('学生档案', -146, 0, { ...low, colour: 'hint', icon: 'card-index-dividers' }),
      btnTeacherArchives: button('教师档案', 0, 0, { ...low, colour: 'hint', icon: 'identification-card' }),
      btnSeats: button('换座位', 146, 0, { ...low, colour: 'restart', icon: 'chair' }),
      btnNew: newcomerTile(292, 0, low),
    },
  }),
  nodeEffect: confetti(),
}
type Nodes = NodesOf<typeof scene>

/** The count rises from nothing to what was earned. */
const countUp = (medals: number) => timed(0.9, label => progress => label.set({ text: String(Math.round(medals * progress)) }))

/** The end of a topic: the lesson's next one follows, or after the last the list of courses. */
class TopicEnd {
  private isLessonOver = classroom.checkTopicAllDone()
  private medals = classroom.getCurGetMedal()
  /** Key of the saved medals: a player who leaves without taking them gets them when he comes back to class. */
  private offer = classroom.storeOfferedMedals()
  private video: VideoGuard
  private doubling: Toggle
  /** The player has taken or declined the medals: further taps are ignored. */
  private isClosing = false

  constructor(
    private v: baseComponent,
    private n: Nodes,
  ) {
    this.video = videoGuard(v)
    this.doubling = toggle(n.toggle, true, () => v.baseBtnClick())
    const mouth = speech(n.nodeTeacherTalk, { size: 36, wrap: 150, beside: 'left' })
    if (this.isLessonOver) {
      countLesson(v)
      mouth.hold('同学们下课了！', 5)
    }
    this.showMedals()
    this.placeButtons()
    followVideoIcon(v, n.btnVideo)
    this.followButtons()
  }

  private showMedals() {
    const { n, medals, isLessonOver } = this
    n.lbMedal.text = '0'
    n.lbMedal.run(wait(0.35), countUp(medals), scaleTo(1.3, 0.1), scaleTo(1, 0.2))
    n.nodeEffect.active = isLessonOver && medals > 0
    n.imgFinishNode.active = isLessonOver
    // At a lesson's end without medals, the "finished" sign takes the place of their count, and is larger.
    n.earned.active = medals > 0 || !isLessonOver
    if (medals <= 0) n.imgFinishNode.at(0, 42).set({ scale: 1.4 })
    if (isLessonOver) pressStamp(n.imgFinishNode)
    n.toggle.active = medals > 0 && common.getConditionByTag('isVideoSelect')
    if (!n.toggle.active) n.earned.y = -28
  }

  private placeButtons() {
    const { n, medals } = this
    for (const node of [n.btnGet, n.btnOK]) setLabel(node, this.isLessonOver ? '继续课程' : '继续答题')
    n.btnGet.active = medals > 0
    n.btnOK.active = medals <= 0
    const lessons = classroom.getDoneCourseCount()
    const isSwapped = common.getConditionByTag('winbtnchange') && lessons !== 0 && lessons % 3 === 0
    const side = isSwapped ? -1 : 1
    n.btnVideo.x = -SIDE * side
    n.btnGet.x = n.btnOK.x = (SIDE - 17) * side
  }

  private followButtons() {
    const { v, n, video } = this
    const isBusy = () => this.isClosing || video.warnIfAdPending()
    const click = (node: Node, call: () => void) =>
      v.click(node, () => {
        if (!isBusy()) call()
      })
    click(n.btnOK, () => {
      sendCourseEvent(this.isLessonOver ? 'ok' : 'okTopic')
      this.goOn()
    })
    click(n.btnGet, () => this.collect())
    click(n.btnClose, () => this.leave())
    click(n.btnVideo, () => this.watchForHearts())
    click(n.btnTouchTeacher, () => {
      statsCtl.sendMsg('btn016')
      openTeachers(v)
    })
    click(n.btnStudentArchives, () => openArchives(v, 'pupils'))
    click(n.btnTeacherArchives, () => openArchives(v, 'teachers'))
    click(n.btnSeats, () => openRoster(v))
    newcomer(v, n.btnNew, { event: 'btn134', kinds: ['student', 'teacher'], video: { ...video, warnIfAdPending: isBusy } })
  }

  // What the buttons do

  private collect() {
    if (this.isLessonOver) statsCtl.sendMsg('btn064')
    if (this.n.toggle.active && this.doubling.checked) {
      this.video.watch(() => this.collectDouble())
      return
    }
    sendCourseEvent(this.isLessonOver ? 'collect' : 'collectTopic')
    this.pay()
  }

  /** The video may end after the player has left the screen. */
  private collectDouble() {
    if (this.v.node.removed) bookMedals(this.claim() + this.medals)
    else this.pay(this.medals)
  }

  /** `extra`: medals on top of those that are saved. */
  private pay(extra = 0) {
    if (this.isClosing) return
    this.goOn(2)
    gameEvents.emit(medalEvents.add, this.claim() + extra)
    RootCtl.GetInstance().showFlayGoldView([flyGoldKind.gold], [20])
  }

  private claim() {
    return classroom.claimOfferedMedals([this.offer])
  }

  private watchForHearts() {
    const { v, n } = this
    statsCtl.sendMsg('rewarde_btn036')
    this.video.watch(() => {
      giveHearts(v, n.btnVideo)
      n.btnVideo.active = false
      for (const button of [n.btnGet, n.btnOK]) {
        button.x = 0
        // It comes to stand where a double tap has just pressed the other one.
        ignoreEarlyTaps(button)
      }
    })
  }

  // What follows

  private goOn(seconds = 0) {
    if (this.isLessonOver) {
      this.close(seconds, () => {
        gameEvents.emit(msg.showChooseCourseView)
        offerNewcomer()
      })
      return
    }
    gameEvents.emit(msg.updateClassroomSeat)
    this.close(seconds, () => setClassroomState(state.showNextLesson))
  }

  private leave() {
    this.claim()
    if (this.isLessonOver) this.goOn()
    else this.close(0, () => gameEvents.emit(msg.showChooseCourseView))
  }

  private close(seconds: number, follow: () => void) {
    this.isClosing = true
    this.v.node.after(seconds, () => {
      follow()
      this.v.close()
    })
  }
}

function countLesson(v: baseComponent) {
  classroom.addDoneCourseCount(1)
  // The remote setting is a number: an interstitial shows after every so many lessons.
  const every = common.getConditionValueByType('CourseFullScreenAd')
  if (every && classroom.getDoneCourseCount() % every === 0) v.showInsertAd()
}

/** After the third, fifth, seventh ... lesson since the game started: offers the next course, pupil or teacher. */
function offerNewcomer() {
  const lessons = classroom.getDoneCourseCount()
  if (lessons < 3 || lessons % 2 === 0) return
  const offers = [
    { event: msg.showGetCourseView, id: classroom.getVideoNotGetCourseId() },
    { event: msg.showGetStudentView, id: StudentData.GetInstance().getVideoNotGetStudentId() },
    { event: msg.showGetTeacherView, id: TeacherData.GetInstance().getVideoNotGetTeacherId() },
  ]
  const offer = offers.find(({ id }) => id !== -1)
  if (offer) gameEvents.emit(offer.event, offer.id)
}

function showTeacher({ lbName, teacherNode }: Nodes) {
  const { id } = TeacherData.GetInstance().getCurTeacherInfo()
  const name = Cfg.Teacher.get(id)?.name
  if (name) lbName.text = `班主任:${name}`
  const figure = characters.teacher.figures[id - 1]
  if (figure) loadSkeleton(teacherNode, figure).then(teacher => teacher?.play('x_yes', Infinity))
}

function showPupils({ pupils }: Nodes) {
  const seated = StudentData.GetInstance().getStudentSeatIndexArr()
  const figures = seated.flatMap(id => characters.student.figures[id - 1] ?? [])
  for (const [i, node] of pupils.entries())
    if (figures[i]) loadSkeleton(node, figures[i]).then(pupil => pupil?.play('yes', Infinity))
}

const screen = view('classroom_finishView', scene, (v, n) => {
  followAssets(v, n, { events: { key: 'btn045', love: 'btn046' } })
  progress.open(n.progressHolder)
  classLevel.open(n.nodeClassLevel)
  n.light.run(forever(turnBy(360, 30)))
  MyAnimationTool.showViewAnimation(n.nodeContent)
  AudioManager.PlayEffect('a_gift2')
  showTeacher(n)
  v.listen(msg.changeUseTeacher, () => showTeacher(n))
  showPupils(n)
  new TopicEnd(v, n)
})

export default { ...screen, art: [...screen.art, ...progress.art, ...classLevel.art] }
