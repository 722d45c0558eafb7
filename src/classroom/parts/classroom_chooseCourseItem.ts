/** A course as a book on the shelf: open, or locked until a chapter is finished or enough videos are watched. */
import { BADGE, buttons, INK, PAPER } from '../../art/palette.ts'
import { area, box, drawing, pic, picture, text } from '../../art/scene.ts'
import { padlock } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, courseUnlock, getChapterCfg, MyConstans, rewardType } from '../../data/index.ts'
import type { Node, Shape, Spec } from '../../engine/index.ts'
import { whenResized } from '../../engine/ui/column.ts'
import { gameEvents } from '../../framework/index.ts'
import { chooseCourse, courseSigns } from '../../popups/chooseCourse.ts'
import { tellVideosLeft, type VideoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { sendCourseEvent } from '../courseEvents.ts'

const { msg } = MyConstans
const classroom = ClassroomData.GetInstance()
/** The book's size on the lowest screens; it is taller on others. */
const BOOK = { width: 196, height: 256 }
const covers = ['#f2697c', '#8db4dd', '#c3a3dc', '#7fc7c2', '#e2a06a', '#86c49d', '#f7a36f', '#f5c65a']
const spines = ['#cf4a5f', '#6a93c0', '#a482c4', '#5ba8a3', '#c17f49', '#62a57c', '#dd8147', '#dba63a']
const SIGN = 92
const signs = courseSigns.map(sign => picture(sign, SIGN))

const left = -BOOK.width / 2
/** Scale of the sign on a book's cover, and of its disc: larger on taller books. */
const signScale = (height: number) => Math.min(1.24, height / BOOK.height)
const cover = (i: number, height: number): Shape[] => [
  { box: [left + 6, -height / 2 - 8, BOOK.width, height], round: 14, fill: INK, alpha: 0.22 },
  { box: [left, -height / 2, BOOK.width, height], round: 14, fill: covers[i]!, stroke: INK, width: 4 },
  { box: [left + 2, -height / 2 + 2, 24, height - 4], round: 10, fill: spines[i]! },
  { circle: [12, 0, 62 * signScale(height)], fill: '#fff6dc', alpha: 0.65 },
]
/** The frame around the course that comes next: bright, to stand out from the dark shelf. */
const frame = (height: number): Shape => ({
  box: [left - 13, -height / 2 - 13, BOOK.width + 26, height + 26],
  round: 26,
  fill: '#ffe45c',
  stroke: INK,
  width: 4,
})

export const courseItem = (x: number, y: number): Spec =>
  area(x, y, BOOK.width, BOOK.height, {
    children: {
      '#current': drawing([], 0, 0, [0, 0], { hidden: true }),
      '#book': drawing([], 0, 0, [0, 0]),
      '#icon': pic('scroll', 12, 0, SIGN),
      '#name': box(12, 88, 134, 52, {
        fill: '#fff6dc',
        round: 12,
        children: { '#words': text('', 0, 0, 36, { outlineWidth: 0 }) },
      }),
      '#lock': padlock(70, -50, 60, { hidden: true }),
      '#level': box(8, -98, 184, 42, {
        fill: BADGE,
        line: INK,
        lineWidth: 3,
        round: 21,
        hidden: true,
        children: { '#words': text('', 0, 0, 26, { outlineWidth: 0 }) },
      }),
      '#video': box(8, -98, 150, 42, {
        fill: buttons.video,
        line: INK,
        lineWidth: 3,
        round: 21,
        hidden: true,
        children: {
          '#film': pic('video-mark', -38, 0, 32),
          '#words': text('', 22, 0, 28, { colour: PAPER, outline: '#5c4ba0', outlineWidth: 5 }),
        },
      }),
      '#hand': pic('guide-hand', 52, -86, 104, { hidden: true }),
    },
  })

interface CourseRules {
  video: VideoGuard
  /** Called for a tap on a course that the player owns. */
  start(course: number): void
}

export class CourseBook {
  private id = -1

  constructor(
    private v: baseComponent,
    private node: Node,
    private rules: CourseRules,
  ) {
    whenResized(node, () => {
      if (this.id > 0) this.layOut()
    })
    v.click(node, () => this.open(), 0.5)
    node.attach({
      onDestroy: () => {
        if (chooseCourse.get(this.id) === this) chooseCourse.delete(this.id)
      },
    })
  }

  initData(id: number) {
    this.id = id
    const row = Cfg.Course.get(id)
    if (!row) return
    this.layOut()
    this.part('#icon').show(signs[id - 1]!)
    this.write('#name', row.name)
    const isOwned = classroom.checkGetCourseById(id)
    this.part('#lock').active = !isOwned
    this.part('#level').active = this.part('#video').active = false
    if (!isOwned && row.unlockKind === courseUnlock.chapter) this.write('#level', `完成第${chapterOf(id)}章`)
    if (!isOwned && row.unlockKind === courseUnlock.videos) this.write('#video', `${videosSeen(id)}/${row.unlockNum}`)
    chooseCourse.set(id, this)
  }

  private part(name: string) {
    return this.node.part(name)
  }
  private write(name: string, words: string) {
    const plate = this.part(name)
    plate.active = true
    plate.part('#words').text = words
  }

  /** Draws the book as tall as its node, and moves what is aligned to its ends. */
  layOut() {
    const { height } = this.node
    const more = (height - BOOK.height) / 2
    this.part('#current').show({ kind: 'shapes', shapes: [frame(height)] })
    this.part('#book').show({ kind: 'shapes', shapes: cover(this.id - 1, height) })
    this.part('#icon').scale = signScale(height)
    this.part('#name').y = 88 + more
    this.part('#lock').y = -50 - more
    for (const name of ['#level', '#video']) this.part(name).y = -98 - more
    this.part('#hand').y = -86 - more
  }

  /** The frame is on the newest course until it was taught once, then on the last one that was taught. */
  showIfCurrent() {
    const newest = classroom.getNewCourseId()
    this.part('#current').active = this.id === (isUntried(newest) ? newest : classroom.getCurCourseId())
  }

  /** The hand points at the newest course until it was taught once. */
  refreshClickHand() {
    const hand = this.part('#hand')
    hand.stop()
    hand.scale = 1
    hand.active = this.id === classroom.getNewCourseId() && isUntried(this.id)
    if (hand.active) MyAnimationTool.scaleAnimation_continue(hand, 0.2, 0.2, 0.3)
  }

  private open() {
    const { id, v, rules } = this
    const row = Cfg.Course.get(id)
    if (!row || rules.video.warnIfAdPending()) return
    if (classroom.checkGetCourseById(id)) rules.start(id)
    else if (row.unlockKind === courseUnlock.chapter) v.showTipsUI(`完成主线第${chapterOf(id)}章`)
    else this.watchVideo(id, row.unlockNum)
  }

  private watchVideo(id: number, unlockNum: number) {
    sendCourseEvent('video', id)
    this.rules.video.watch(() => {
      classroom.addWaitGetCourseById(id, 1)
      // This book may be gone by now, and the list open anew.
      chooseCourse.get(id)?.initData(id)
      gameEvents.emit(msg.classroomRefreshCourseHand)
      if (!classroom.checkGetCourseById(id)) tellVideosLeft(this.v, unlockNum - videosSeen(id))
    })
  }
}

/** The chapter that has the course as its reward. */
const chapterOf = (id: number) => getChapterCfg().find({ RewardType: rewardType.course, RewardData: String(id) })?.id
const videosSeen = (id: number) => classroom.getWaitGetCourseInfoById(id)?.unlockNum ?? 0
const isUntried = (id: number) => classroom.getCoursePlayTime(id) === 0
