/** A pupil's card in the roster: at which desk he sits, or what it takes to win him. */
import { BADGE, buttons, INK, PAPER } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { area, box, pic, picture, text } from '../../art/scene.ts'
import { padlock, portraitCard, resizePortrait } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, GameData, getChapterCfg, pay, rewardType, StudentData } from '../../data/index.ts'
import type { Node, Touch } from '../../engine/index.ts'
import { whenResized } from '../../engine/ui/column.ts'
import { tellVideosLeft, type VideoGuard } from '../../popups/videoReward.ts'
import { item } from '../../shell/item.ts'

const { empty } = ClassroomConstans.studentSeatState
const SIZE = 178
const FACE = 118
/** The largest size of a face, on the tallest cards. */
const LARGE = 130
/** Card height that the name and the label take; the fraction of the rest that a face fills, so that a hair bun fits above it. */
const [AROUND, UNDER_BUN] = [74, 0.85]
const rows = Cfg.Student.filter({})
export const artOfCards = rows.map(({ who }) => headArt(who, 'smile'))
const faces = artOfCards.map(head => picture(head, FACE))

/** All pupils' ids, the player's own pupils first. A new pupil keeps his place until the roster is opened again. */
export function rosterOrder() {
  const rank = (id: number) => (StudentData.GetInstance().checkGetStudentById(id) ? 0 : 1)
  return rows.map(({ id }) => id).sort((a, b) => rank(a) - rank(b) || a - b)
}

/** A label on the card's upper edge; a touch on it counts as one on the card. */
const pill = <const K>(fill: string, width: number, kids: K) =>
  box(0, SIZE / 2, width, 40, { fill, line: INK, lineWidth: 3, round: 20, hidden: true, blocks: true, area: [width, 40] }, kids)
const words = (x = 0) => text('', x, 0, 26, { outlineWidth: 0 })

export interface CardRules {
  video: VideoGuard
  /** Called when a finger touches the face of a pupil that the player has. */
  grab(touch: Touch, pupil: number, face: Node): void
}

export const pupilCard = ({ video, grab }: CardRules) =>
  item(
    [SIZE, SIZE],
    {
      card: portraitCard(
        '',
        { width: SIZE, height: SIZE },
        {
          children: { '#face': area(0, 20, FACE, FACE), '#lock': padlock(62, -26, 54, { hidden: true }) },
        },
      ),
      seatIndexNode: pill(BADGE, 172, { '#words': words() }),
      levelNode: pill('#e8d9c3', 184, { '#words': words() }),
      videoNode: pill(buttons.video, 168, {
        '#film': pic('video-mark', -60, 0, 30),
        '#words': text('', 16, 0, 26, { colour: PAPER, outline: '#5c4ba0', outlineWidth: 5 }),
      }),
      medalNode: pill('#ffc76b', 160, { '#icon': pic('sports-medal', -58, 0, 34), '#words': words(16) }),
    },
    (v, n) => {
      const students = StudentData.GetInstance()
      const face = n.card.child('#face')!
      const lock = n.card.child('#lock')!
      let id: number = empty

      /** Taller cards have larger faces. */
      whenResized(v.node, height => {
        resizePortrait(n.card, height)
        face.width = face.height = Math.min(LARGE, (height - AROUND) * UNDER_BUN)
        face.y = 50 - height / 2 + face.height / 2
        lock.y = 63 - height / 2
        for (const node of [n.seatIndexNode, n.levelNode, n.videoNode, n.medalNode]) node.y = height / 2
      })
      const seen = () => students.getWaitGetStudentListById(id)?.unlockNum ?? 0
      const tell = (node: Node, words: string) => {
        node.active = true
        node.child('#words')!.text = words
      }

      function setShowByState() {
        const row = Cfg.Student.get(id)
        if (!row) return
        const isOwned = students.checkGetStudentById(id)
        const seat = students.checkInSeatByStudentId(id)
        for (const node of [n.seatIndexNode, n.levelNode, n.videoNode, n.medalNode]) node.active = false
        n.card.child('#label')!.text = row.name
        face.show(faces[id - 1]!)
        face.opacity = isOwned && seat !== empty ? 150 : 255
        lock.active = !isOwned
        if (isOwned) {
          if (seat !== empty) tell(n.seatIndexNode, `已坐${seat + 1}号桌`)
        } else if (row.unlockKind === 1) {
          const chapter = getChapterCfg().find({ RewardType: rewardType.student, RewardData: String(id) })?.id
          tell(n.levelNode, chapter ? `完成通过${chapter}章` : '上课时加入')
        } else if (row.unlockKind === 2) tell(n.videoNode, `领取${seen()}/${row.unlockNum}`)
        else tell(n.medalNode, `${GameData.GetInstance().getMedalCount()}/${row.unlockNum}`)
      }

      v.node.on('start', touch => {
        if (students.checkGetStudentById(id)) grab(touch, id, face)
      })
      v.click(
        v.node,
        () => {
          const row = Cfg.Student.get(id)
          if (!row || students.checkGetStudentById(id) || video.warnIfAdPending()) return
          if (row.unlockKind === 1) v.showTipsUI(`完成主线第${row.unlockNum}关`)
          if (row.unlockKind === 2) {
            const pupil = id
            video.watch(() => {
              students.addWaitGetStudentInfoById(pupil, 1)
              const watched = students.getWaitGetStudentListById(pupil)?.unlockNum ?? 0
              if (!students.checkGetStudentById(pupil)) tellVideosLeft(v, row.unlockNum - watched)
              setShowByState()
            })
          }
          if (row.unlockKind === 3) {
            if (!pay({ medals: row.unlockNum })) {
              v.showTipsUI('奖章不足，可通过教室上课获得')
              return
            }
            students.addStudentToGetList(id)
            setShowByState()
          }
        },
        0.1,
      )
      return (pupil: number) => {
        id = pupil
        setShowByState()
      }
    },
  )
