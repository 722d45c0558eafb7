/** A button that offers the next pupil or teacher for rewarded videos: a face, and how many videos were watched. */
import { headArt } from '../art/people/names.ts'
import { pic, picture, text } from '../art/scene.ts'
import { button, setLabel } from '../art/ui/index.ts'
import { MyConstans, personUnlock } from '../data/index.ts'
import type { Node, NodeOptions, Spec } from '../engine/index.ts'
import { common, fw, gameEvents, statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { MyAnimationTool } from '../shell/MyAnimationTool.ts'
import { type CharacterKind, characters, prefetchCharacter, tellProgress } from './characters.ts'
import { type VideoGuard, videoGuard } from './videoReward.ts'

const { msg } = MyConstans
const FACE = 76
const faces = {
  student: characters.student.table.rows.map(({ who }) => picture(headArt(who, 'smile'), FACE)),
  teacher: characters.teacher.table.rows.map(({ who }) => picture(headArt(who, 'smile'), FACE)),
}

/** The face on the button at first: that of the first pupil who can be won with videos. */
const first = headArt(characters.student.table.filter({ unlockKind: personUnlock.videos })[0]!.who, 'smile')

interface Size extends NodeOptions {
  width: number
  height: number
}

export const newcomerButton = (x: number, y: number, { width, height, ...options }: Size): Spec =>
  button('新学生', x, y, {
    colour: 'hint',
    width,
    height,
    size: 30,
    shift: [36, 20],
    hidden: true,
    ...options,
    children: {
      '#face': pic(first, -width / 2 + 48, 4, FACE),
      '#film': pic('video-mark', 8, -24, 34),
      '#count': text('0/2', 56, -24, 28, { outlineWidth: 5 }),
    },
  })

/** Like `newcomerButton`, as a tile among others. */
export const newcomerTile = (x: number, y: number, size: { width: number; height: number; size: number }): Spec =>
  button('新学生', x, y, {
    ...size,
    colour: 'hint',
    tall: true,
    hidden: true,
    children: {
      '#face': pic(first, 0, 22, FACE * 0.88),
      '#film': pic('video-mark', -24, size.height / 2 + 4, 32),
      '#count': text('0/2', 20, size.height / 2 + 4, 28, { outlineWidth: 8 }),
    },
  })

export interface NewcomerRules {
  /** The analytics event of a tap. */
  event: string
  /** Whom to offer, in this order: teachers only once no pupil is left. */
  kinds: readonly CharacterKind[]
  /** The view's guard that lets only one video run at a time. */
  video?: VideoGuard
  /** On hosts that want players to be asked before a video, a tap opens a popup that offers it. */
  mayAskFirst?: boolean
  /** Called with the kind that is offered, or with nothing if there is no offer. */
  shown?(kind?: CharacterKind): void
}

interface Offer {
  kind: CharacterKind
  id: number
}

function nextOffer(kinds: readonly CharacterKind[]): Offer | undefined {
  const offers = kinds.map(kind => ({ kind, id: characters[kind].nextByVideo() }))
  return offers.find(({ id }) => id !== -1)
}

/** Whether the button itself plays a video, as a remote flag says; otherwise it opens the popup that offers one. */
const isFilmed = () => common.getConditionByTag('isGetRoleShowVideo')

function showOffer(node: Node, { kind, id }: Offer) {
  const { progress, table } = characters[kind]
  setLabel(node, kind === 'student' ? '新学生' : '新老师')
  node.part('#face').show(faces[kind][id - 1]!)
  node.part('#film').active = isFilmed()
  node.part('#count').text = `${progress(id)?.unlockNum ?? 0}/${table.get(id)!.unlockNum}`
  node.stop()
  node.angle = 0
  MyAnimationTool.shakeAnimation(node)
}

const popupEvents = { student: msg.showGetStudentView, teacher: msg.showGetTeacherView } as const

export function newcomer(v: baseComponent, node: Node, rules: NewcomerRules) {
  const { event, kinds, video = videoGuard(v), mayAskFirst, shown } = rules
  let offer: Offer | undefined

  function setNewStudentBtnShow() {
    offer = nextOffer(kinds)
    node.active = !!offer
    shown?.(offer?.kind)
    if (!offer) return
    prefetchCharacter(offer.kind, offer.id)
    showOffer(node, offer)
  }

  v.click(node, () => {
    if (!offer || video.warnIfAdPending()) return
    const { kind, id } = offer
    const { isOwned, addVideo } = characters[kind]
    // The player may have won this pupil or teacher in another browser tab.
    if (isOwned(id)) return setNewStudentBtnShow()
    statsCtl.sendMsg(event)
    if (!isFilmed() || (mayAskFirst && fw.can('askBeforeVideos'))) {
      gameEvents.emit(popupEvents[kind], id)
      return
    }
    video.watch(() => {
      addVideo(id, 1)
      if (isOwned(id) && !v.node.removed) gameEvents.emit(popupEvents[kind], id, true, true)
      else tellProgress(v, kind, id)
    }, setNewStudentBtnShow)
  })
  for (const change of [msg.getStudent, msg.changeStudentUnlockNum, msg.changeTeacherUnlockNum, msg.changeUseTeacher])
    v.listen(change, setNewStudentBtnShow)
  setNewStudentBtnShow()
}
