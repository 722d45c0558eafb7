/** The end of a lesson: the medals it earned, twice as many for a video, hearts, and offers of what comes next. */
import { buttons, INSET, SOFT_INK } from '../../art/palette.ts'
import { useFigure } from '../../art/people/skeleton.ts'
import { breakingHeart } from '../../art/people/sparks.ts'
import { area, box, group, pic, text } from '../../art/scene.ts'
import { button, checkBox, ground, lettersOn, panel, setLabel, shine, speech, speechBubble, stamp } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, MyConstans, StudentData, TeacherData } from '../../data/index.ts'
import { forever, type Node, turnBy } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { toggle } from '../../engine/ui/controls.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { AudioManager, common, gameEvents, statsCtl } from '../../framework/index.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { characters } from '../../popups/newCharacter.ts'
import { newcomer, newcomerTile } from '../../popups/newcomerButton.ts'
import { openArchives, openRoster, openTeachers } from '../../popups/openers.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { giveHearts, HEARTS, videoGuard } from '../../popups/videoReward.ts'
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
useFigure(breakingHeart, 70)
const progress = progressBarNode(false)
const SIDE = 168
const big = { width: 316, height: 140, size: 56 }
const low = { width: 132, height: 132, size: 26, tall: true, iconSize: 66 } as const
const on = (tag: string) => common.getConditionByTag(tag)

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

const screen = view(
  'classroom_finishView',
  {
    '#ground': ground('play'),
    light: shine(0, 240, 1300, '#a6e0f8'),
    game_assets: group(0, 0, assetsBar({ onlyShowLove: true })),
    nodeClassLevel: area(-233, 472, 0, 0, { setUp: atEdges({ top: 195 }) }),
    nodeContent: group(0, 0, {
      pupils: [-236, 236].map(x => area(x, 0, 150, 230, { setUp: behindPanel('pupil', 15) })),
      teacherNode: area(0, 0, 200, 380, { setUp: behindPanel('teacher', 95) }),
      btnTouchTeacher: area(0, 0, 240, 300, { setUp: behindPanel('teacher', 139) }),
      nodeTeacherTalk: speechBubble(0, 0, { setUp: atTeachersFace }),
      imgBg: panel(
        { width: 680, height: 520 },
        {
          progressHolder: area(0, 260, 0, 0),
          lbName: text('', 0, 186, 30, { colour: SOFT_INK, outlineWidth: 0 }),
          earned: group(0, 0, {
            '#field': box(0, 80, 590, 140, { fill: INSET, round: 26 }),
            '#caption': text('恭喜获得：', -160, 80, 40, { outlineWidth: 0 }),
            '#medal': pic('sports-medal', 20, 80, 112),
            lbMedal: text('0', 134, 80, 74, { colour: '#e2632f' }),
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
        { setUp: rows.place('panel') },
      ),
    }),
    '#low': area(
      0,
      -566,
      750,
      130,
      { setUp: atEdges({ bottom: 34 }) },
      {
        btnClose: button('返回', -290, 0, { ...low, colour: 'back', icon: 'classroom-door-open' }),
        btnStudentArchives: button('学生档案', -145, 0, { ...low, colour: 'hint', icon: 'card-index-dividers' }),
        btnTeacherArchives: button('教师档案', 0, 0, { ...low, colour: 'hint', icon: 'identification-card' }),
        btnSeats: button('换座位', 145, 0, { ...low, colour: 'restart', icon: 'chair' }),
        btnNew: newcomerTile(290, 0, low),
      },
    ),
  },
  (v, n) => {
    const classroom = ClassroomData.GetInstance()
    const video = videoGuard(v)
    /** The player has taken or declined the reward: further taps are ignored. */
    let isClosing = false

    followAssets(v, n, { events: { key: 'btn045', love: 'btn046' } })
    progress.open(n.progressHolder)
    classLevel.open(n.nodeClassLevel)
    n.light.run(forever(turnBy(360, 30)))
    MyAnimationTool.showViewAnimation(n.nodeContent)
    AudioManager.PlayEffect('a_gift2')

    const isAllDone = classroom.checkTopicAllDone()
    if (isAllDone) {
      classroom.addDoneCourseCount(1)
      // The remote setting is a number: an interstitial shows after every so many lessons.
      const every = common.getConditionValueByType('CourseFullScreenAd')
      if (every && classroom.getDoneCourseCount() % every === 0) v.showInsertAd()
    }
    const lessons = classroom.getDoneCourseCount()
    n.imgFinishNode.active = isAllDone
    for (const node of [n.btnGet, n.btnOK]) setLabel(node, isAllDone ? '继续课程' : '继续答题')

    const mouth = speech(n.nodeTeacherTalk, { size: 36, wrap: 150, beside: 'left' })
    if (isAllDone) mouth.hold('同学们下课了！', 5)
    const showTeacher = () => {
      const { id } = TeacherData.GetInstance().getCurTeacherInfo()
      const name = Cfg.Teacher.get(id)?.name
      if (name) n.lbName.text = `班主任:${name}`
      const figure = characters.teacher.figures[id - 1]
      if (figure) loadSkeleton(n.teacherNode, figure).then(teacher => teacher?.play('x_yes', 0))
    }
    showTeacher()
    v.listen(msg.changeUseTeacher, showTeacher)

    const cheering = StudentData.GetInstance()
      .getStudentSeatIndexArr()
      .flatMap(id => characters.student.figures[id - 1] ?? [])
    for (const [i, place] of n.pupils.entries())
      if (cheering[i]) loadSkeleton(place, cheering[i]).then(pupil => pupil?.play('yes', 0))

    const earned = classroom.getCurGetMedal()
    // If the player leaves without taking the medals, he gets them when he comes back to class.
    const offer = classroom.storeOfferedMedals()
    n.lbMedal.text = String(earned)
    // At a lesson's end without medals, the "finished" sign takes the place of their count, and is larger.
    n.earned.active = earned > 0 || !isAllDone
    if (earned <= 0) n.imgFinishNode.at(0, 42).set({ scale: 1.4 })
    n.btnGet.active = earned > 0
    n.btnOK.active = earned <= 0
    const box = toggle(n.toggle, true, () => v.baseBtnClick())
    n.toggle.active = earned > 0 && on('isVideoSelect')
    if (!n.toggle.active) n.earned.y = -28
    const isSwapped = on('winbtnchange') && lessons !== 0 && lessons % 3 === 0
    const side = isSwapped ? -1 : 1
    n.btnVideo.x = -SIDE * side
    n.btnGet.x = n.btnOK.x = (SIDE - 17) * side
    followVideoIcon(v, n.btnVideo)

    /** After the third, fifth, seventh ... lesson since the game started: offers the next course, pupil or teacher. */
    function offerNext() {
      if (!isAllDone || lessons < 3 || lessons % 2 === 0) return
      const offers = [
        [msg.showGetCourseView, classroom.getVideoNotGetCourseId()],
        [msg.showGetStudentView, StudentData.GetInstance().getVideoNotGetStudentId()],
        [msg.showGetTeacherView, TeacherData.GetInstance().getVideoNotGetTeacherId()],
      ] as const
      const offer = offers.find(([, id]) => id !== -1)
      if (offer) gameEvents.emit(offer[0], offer[1], false, false)
    }
    function close(seconds: number, leaves = false) {
      isClosing = true
      if (!isAllDone && !leaves) gameEvents.emit(msg.updateClassroomSeat)
      v.node.after(seconds, () => {
        if (isAllDone || leaves) {
          gameEvents.emit(msg.showChooseCourseView)
          offerNext()
        } else classroomState.setClassroomState(classroomState.state.showNextLesson)
        v.close()
      })
    }
    /** `times` is 2 after a watched video. */
    const take = (times: number) => classroom.claimOfferedMedals([offer]) + (times - 1) * earned
    function give(times: number) {
      if (isClosing) return
      close(2)
      gameEvents.emit(medalEvents.add, take(times))
      RootCtl.GetInstance().showFlayGoldView([flyGoldKind.gold], [20])
    }
    const isBusy = () => isClosing || video.warnIfAdPending()

    v.click(n.btnOK, () => {
      if (isBusy()) return
      sendCourseEvent(isAllDone ? 'ok' : 'okTopic')
      close(0)
    })
    v.click(n.btnGet, () => {
      if (isBusy()) return
      if (isAllDone) statsCtl.sendMsg('btn064')
      if (n.toggle.active && box.checked) {
        video.watch(() => (v.node.gone ? bookMedals(take(2)) : give(2)))
        return
      }
      sendCourseEvent(isAllDone ? 'collect' : 'collectTopic')
      give(1)
    })
    v.click(n.btnClose, () => {
      if (isBusy()) return
      classroom.claimOfferedMedals([offer])
      close(0, true)
    })
    v.click(n.btnVideo, () => {
      if (isBusy()) return
      statsCtl.sendMsg('rewarde_btn036')
      video.watch(() => {
        giveHearts(v, n.btnVideo)
        n.btnVideo.active = false
        n.btnGet.x = n.btnOK.x = 0
      })
    })
    newcomer(v, n.btnNew, { event: 'btn134', kinds: ['student', 'teacher'], video: { ...video, warnIfAdPending: isBusy } })

    const opens = (open: () => void) => () => {
      if (!isBusy()) open()
    }
    v.click(
      n.btnTouchTeacher,
      opens(() => {
        statsCtl.sendMsg('btn016')
        openTeachers(v)
      }),
    )
    v.click(
      n.btnStudentArchives,
      opens(() => openArchives(v, true)),
    )
    v.click(
      n.btnTeacherArchives,
      opens(() => openArchives(v, false)),
    )
    v.click(
      n.btnSeats,
      opens(() => openRoster(v)),
    )
  },
)

export default { ...screen, art: [...screen.art, ...progress.art, ...classLevel.art] }
