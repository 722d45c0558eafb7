/** A pupil's card in the roster: at which desk he sits, or what it takes to win him. */
import { BADGE, buttons, INK, PAPER } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { area, box, pic, picture, text } from '../../art/scene.ts'
import { padlock, portraitCard, resizePortrait, setLabel } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, GameData, getChapterCfg, pay, personUnlock, rewardType, StudentData } from '../../data/index.ts'
import type { StudentCfg } from '../../data/tables/people.ts'
import type { Node, NodesOf, Touch } from '../../engine/index.ts'
import { whenResized } from '../../engine/ui/column.ts'
import { tellVideosLeft, type VideoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { item } from '../../shell/item.ts'

const { empty } = ClassroomConstans.studentSeatState
const SIZE = 178
const FACE = 118
/** The largest size of a face, on the tallest cards. */
const LARGE = 130
/** Card height that the name and the label take. */
const AROUND = 74
/** The fraction of the rest that a face fills, so that a hair bun fits above it. */
const UNDER_BUN = 0.85
const { rows } = Cfg.Student
export const artOfCards = rows.map(({ who }) => headArt(who, 'smile'))
const faces = artOfCards.map(head => picture(head, FACE))

const students = StudentData.GetInstance()

/** All pupils' ids, the player's own pupils first. A new pupil keeps his place until the roster is opened again. */
export function rosterOrder() {
  const rank = (id: number) => (students.checkGetStudentById(id) ? 0 : 1)
  return rows.map(({ id }) => id).sort((a, b) => rank(a) - rank(b) || a - b)
}

/** A label on the card's upper edge; a touch on it counts as one on the card. */
const pill = <const K>(fill: string, width: number, children: K) =>
  box(0, SIZE / 2, width, 40, {
    fill,
    line: INK,
    lineWidth: 3,
    round: 20,
    hidden: true,
    blocks: true,
    area: [width, 40],
    children,
  })
const words = (x = 0) => text('', x, 0, 26, { outlineWidth: 0 })

const scene = {
  card: portraitCard('', {
    width: SIZE,
    height: SIZE,
    children: { '#face': area(0, 20, FACE, FACE), '#lock': padlock(62, -26, 54, { hidden: true }) },
  }),
  seatIndexNode: pill(BADGE, 172, { '#words': words() }),
  levelNode: pill('#e8d9c3', 184, { '#words': words() }),
  videoNode: pill(buttons.video, 168, {
    '#film': pic('video-mark', -60, 0, 30),
    '#words': text('', 16, 0, 26, { colour: PAPER, outline: '#5c4ba0', outlineWidth: 5 }),
  }),
  medalNode: pill('#ffc76b', 160, { '#icon': pic('sports-medal', -58, 0, 34), '#words': words(16) }),
}
const pills = ['seatIndexNode', 'levelNode', 'videoNode', 'medalNode'] as const

const videosWatched = (id: number) => students.getWaitGetStudentListById(id)?.unlockNum ?? 0

/** The pill that a pupil's card shows, and its words: his desk, or what it takes to win him. */
function pillOf({ id, unlockKind, unlockNum }: StudentCfg): { shown?: (typeof pills)[number]; words?: string } {
  if (students.checkGetStudentById(id)) {
    const seat = students.checkInSeatByStudentId(id)
    return seat === empty ? {} : { shown: 'seatIndexNode', words: `已坐${seat + 1}号桌` }
  }
  if (unlockKind === personUnlock.play) {
    const chapter = getChapterCfg().find({ RewardType: rewardType.student, RewardData: String(id) })?.id
    return { shown: 'levelNode', words: chapter ? `完成通过${chapter}章` : '上课时加入' }
  }
  if (unlockKind === personUnlock.videos) return { shown: 'videoNode', words: `领取${videosWatched(id)}/${unlockNum}` }
  return { shown: 'medalNode', words: `${GameData.GetInstance().getMedalCount()}/${unlockNum}` }
}

export interface CardRules {
  video: VideoGuard
  /** Called when a finger touches the face of a pupil that the player has. */
  grab(touch: Touch, pupil: number, face: Node): void
}

class PupilCard {
  private id: number = empty
  private face: Node
  private lock: Node

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
    private rules: CardRules,
  ) {
    this.face = n.card.part('#face')
    this.lock = n.card.part('#lock')
    whenResized(v.node, height => this.lay(height))
    v.node.on('start', touch => {
      if (students.checkGetStudentById(this.id)) rules.grab(touch, this.id, this.face)
    })
    v.click(v.node, () => this.tapped(), 0.1)
  }

  show(id: number) {
    this.id = id
    this.setShowByState()
  }

  /** Taller cards have larger faces. */
  private lay(height: number) {
    const { n, face, lock } = this
    resizePortrait(n.card, height)
    face.width = face.height = Math.min(LARGE, (height - AROUND) * UNDER_BUN)
    face.y = 50 - height / 2 + face.height / 2
    lock.y = 63 - height / 2
    for (const name of pills) n[name].y = height / 2
  }

  private setShowByState() {
    const { n, id, face, lock } = this
    const row = Cfg.Student.get(id)
    if (!row) return
    setLabel(n.card, row.name)
    face.show(faces[id - 1]!)
    face.opacity = students.checkInSeatByStudentId(id) === empty ? 255 : 150
    lock.active = !students.checkGetStudentById(id)
    const { shown, words = '' } = pillOf(row)
    for (const name of pills) n[name].active = name === shown
    if (shown) n[shown].part('#words').text = words
  }

  /** A tap wins a pupil, or tells what it takes. */
  private tapped() {
    const row = Cfg.Student.get(this.id)
    if (!row || students.checkGetStudentById(row.id) || this.rules.video.warnIfAdPending()) return
    if (row.unlockKind === personUnlock.play) this.v.showTipsUI(`完成主线第${row.unlockNum}关`)
    else if (row.unlockKind === personUnlock.videos) this.watchVideo(row)
    else this.buy(row)
  }

  private watchVideo({ id, unlockNum }: StudentCfg) {
    this.rules.video.watch(() => {
      students.addWaitGetStudentInfoById(id, 1)
      if (!students.checkGetStudentById(id)) tellVideosLeft(this.v, unlockNum - videosWatched(id))
      this.setShowByState()
    })
  }

  private buy({ id, unlockNum }: StudentCfg) {
    if (!pay({ medals: unlockNum })) {
      this.v.showTipsUI('奖章不足，可通过教室上课获得')
      return
    }
    students.addStudentToGetList(id)
    this.setShowByState()
  }
}

export const pupilCard = (rules: CardRules) =>
  item([SIZE, SIZE], scene, (v, n) => {
    const card = new PupilCard(v, n, rules)
    return (id: number) => card.show(id)
  })
