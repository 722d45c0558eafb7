/** A course that the player has won, or may win with rewarded videos. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, picture, text } from '../../art/scene.ts'
import { button, dim, inset, panel, ribbon, roundButton, setLabel, shine } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, MyConstans } from '../../data/index.ts'
import { forever, type NodesOf, turnBy } from '../../engine/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { view } from '../../shell/view.ts'
import { chooseCourse, courseSigns } from '../chooseCourse.ts'
import { offerDialog } from '../offerDialog.ts'
import { videoButton } from '../videoButton.ts'
import { tellVideosLeft } from '../videoReward.ts'

const { msg } = MyConstans
const courses = ClassroomData.GetInstance()

const SIZE = 190
const looks = courseSigns.map(sign => picture(sign, SIZE))

/** Analytics events by course: for the video, and for the button to the classroom. */
const videoEvents: Record<number, string | undefined> = {
  3: 'rewarde_btn041',
  4: 'rewarde_btn042',
  5: 'rewarde_btn043',
  6: 'rewarde_btn039',
  7: 'rewarde_btn040',
  8: 'rewarde_btn038',
}
const visitEvents: Record<number, string | undefined> = { 3: 'btn029', 4: 'btn033', 5: 'btn030', 6: 'btn032', 7: 'btn031' }

const big = { width: 380, height: 112, size: 46 }
const field = (fill: string) => inset({ y: 106, width: 560, height: 290, fill })
const fields = [field('#ffdfc9'), field('#d6f0d2'), field('#cfe8fb')].map(({ look }) => look!)

const scene = {
  '#dim': dim(),
  nodeContent: panel({
    y: -20,
    width: 620,
    height: 620,
    children: {
      imgBg: { ...field('#ffdfc9'), options: { frames: fields.slice(1) } },
      light: shine(0, 106, 140, '#fff6cf'),
      courseBg: pic('scroll', 0, 106, SIZE),
      ribbon: ribbon('解锁新课程', 0, 313, { width: 390, colour: buttons.ribbon }),
      '#caption': text('解锁新的课程：', -50, -84, 36, { colour: SOFT_INK, outlineWidth: 0 }),
      lbName: text('', 124, -84, 50, { outlineWidth: 0 }),
      btnVideo: videoButton('', 0, -196, big),
      btnGotoClassroom: button('前往教室', 0, -196, big),
      btnClose: roundButton('close', 300, 300, { radius: 34 }),
    },
  }),
}

interface Offer {
  id: number
  /** A chapter offers the course for a single video. */
  isByChapter: boolean
}

const isOwned = ({ id }: Offer) => courses.checkGetCourseById(id)
const videosSeen = ({ id }: Offer) => courses.getWaitGetCourseInfoById(id)?.unlockNum ?? 0
const price = ({ id }: Offer) => Cfg.Course.get(id)!.unlockNum

function showOffer(n: NodesOf<typeof scene>, offer: Offer) {
  const { isByChapter } = offer
  setLabel(n.ribbon, !isOwned(offer) && isByChapter ? '体验新课程' : '解锁新课程')
  setLabel(n.btnVideo, isByChapter ? '马上解锁' : `解锁${videosSeen(offer)}/${price(offer)}`)
  n.btnVideo.active = !isOwned(offer)
  n.btnGotoClassroom.active = isOwned(offer)
}

/** Counts a video for the course, and tells the course list if it is open. */
function addVideo(v: baseComponent, offer: Offer) {
  const { id, isByChapter } = offer
  if (isByChapter) courses.addCourseToGetList(id)
  else courses.addWaitGetCourseById(id, 1)
  chooseCourse.get(id)?.initData(id)
  if (!isOwned(offer)) tellVideosLeft(v, price(offer) - videosSeen(offer))
  else if (chooseCourse.has(id)) gameEvents.emit(msg.classroomRefreshCourseHand)
}

function report(event?: string) {
  if (event) statsCtl.sendMsg(event)
}

export default view('classroom_getCourseView', scene, (v, n) => {
  let offer: Offer = { id: -1, isByChapter: false }
  const { video, close: gotoClose, cheer } = offerDialog(v, n)
  n.light.run(forever(turnBy(360, 16)))

  v.click(n.btnVideo, function btnClick_video() {
    const watched = offer
    // The player may have won the course in another browser tab.
    if (isOwned(watched)) return showOffer(n, watched)
    report(videoEvents[watched.id])
    video.watch(
      () => addVideo(v, watched),
      () => (isOwned(offer) && !offer.isByChapter ? cheer(n.courseBg) : showOffer(n, offer)),
    )
  })
  v.click(n.btnGotoClassroom, function btnClick_gotoClassroom() {
    report(visitEvents[offer.id])
    gameEvents.emit(msg.showClassroomView)
    gotoClose()
  })

  return {
    /** `isByChapter`: a chapter offers the course for a single video. */
    initData(id, isByChapter = false) {
      const row = Cfg.Course.get(id)
      if (!row) return
      offer = { id, isByChapter }
      n.courseBg.look = looks[id - 1]!
      n.lbName.text = row.name
      n.imgBg.frame(row.bg)
      showOffer(n, offer)
    },
  }
})
