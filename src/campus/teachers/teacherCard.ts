/** A head teacher's card. Its button shows whether she is in use, owned, or how to win her; a tap chooses or wins her. */
import { INK } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { box, group, pic, picture, text } from '../../art/scene.ts'
import { button, card, cardLook, colourButton, padlock, setLabel } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, GameData, MyConstans, pay, personUnlock, TeacherData } from '../../data/index.ts'
import type { TeacherCfg } from '../../data/tables/people.ts'
import type { Node, NodeOptions, Spec } from '../../engine/index.ts'
import { whenResized } from '../../engine/ui/column.ts'
import { lockButton } from '../../engine/ui/controls.ts'
import { gameEvents } from '../../framework/index.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { tellVideosLeft, type VideoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'

const WIDTH = 682
const HEIGHT = 212
const FACE = 150
/** Seconds for which buying is locked after the list has opened, against an accidental second tap. */
const THOUGHT = 1.2
const fields = ['#c8ecd3', '#ffd4de', '#d5d3f5']
const faces = Cfg.Teacher.rows.map(({ who }) => picture(headArt(who, 'smile'), FACE))
const FIELD = 166
/** The teacher in use has a green frame. */
const ground = (height: number, isInUse: boolean) =>
  cardLook({ width: WIDTH, height, ...(isInUse && { fill: '#fff3c4', line: '#2fa35a', lineWidth: 8 }) })

export const teacherCard = (i: number, options: NodeOptions): Spec => ({
  ...card({
    width: WIDTH,
    height: HEIGHT,
    children: {
      '#portrait': group(0, 0, {
        children: {
          '#field': box(0, 0, FIELD, FIELD, { fill: fields[i % fields.length]!, line: INK, lineWidth: 3, round: 22 }),
          '#face': { ...pic('graduation-cap', 0, 0, FACE), look: faces[i]! },
          '#lock': padlock(70, 62, 56),
        },
      }),
      '#name': text('', 0, 0, 44, { anchor: [0, 0.5], outlineWidth: 0 }),
      '#act': button('使用', 198, 0, { width: 226, height: 92, size: 36 }),
      '#video': videoButton('', 198, 0, { width: 226, height: 92, size: 34 }),
      '#medal': pic('sports-medal', 116, 4, 56),
    },
  }),
  options,
})

/** In use, owned, to be won by class hours, videos or medals, or won but not yet handed over. */
type State = 'using' | 'use' | 'classHour' | 'video' | 'medal' | 'upgrade'
/** Colours of the button; the one for videos has its own. */
const colours = { using: '#9ed8ae', use: 'go', classHour: 'back', medal: 'hint', upgrade: 'go' } as const

const teachers = TeacherData.GetInstance()
const videosWatched = (id: number) => teachers.getWaitGetTeacherListById(id)?.unlockNum ?? 0

function stateOf({ id, unlockKind, unlockNum }: TeacherCfg): State {
  if (teachers.checkGetTeacherById(id)) return teachers.getCurTeacherInfo().id === id ? 'using' : 'use'
  if (unlockKind === personUnlock.play)
    return ClassroomData.GetInstance().getClassHourCount() >= unlockNum ? 'upgrade' : 'classHour'
  if (unlockKind === personUnlock.videos) return videosWatched(id) >= unlockNum ? 'upgrade' : 'video'
  return 'medal'
}

function buttonWords(state: State, { id, unlockNum }: TeacherCfg) {
  switch (state) {
    case 'using':
      return '使用中'
    case 'use':
      return '使用'
    case 'classHour':
      return `完成${unlockNum}课时`
    case 'video':
      return `领取${videosWatched(id)}/${unlockNum}`
    case 'medal':
      return `${GameData.GetInstance().getMedalCount()}/${unlockNum}`
    case 'upgrade':
      return '升级'
  }
}

/** Brings the card of one teacher to life. */
export class TeacherCard {
  private row: TeacherCfg
  private video: VideoGuard
  private portrait: Node
  private act: Node
  private film: Node

  constructor(
    private v: baseComponent,
    private node: Node,
    { row, video }: { row: TeacherCfg; video: VideoGuard },
  ) {
    this.row = row
    this.video = video
    this.portrait = node.part('#portrait')
    this.act = node.part('#act')
    this.film = node.part('#video')
    node.part('#name').text = row.name
    whenResized(node, height => this.lay(height))
    followVideoIcon(v, this.film)
    // The list opens under the finger: a second tap must not buy a teacher.
    v.onShow(() => {
      if (stateOf(row) === 'medal') for (const button of [node, this.act]) lockButton(button, THOUGHT)
    })
    for (const button of [node, this.act, this.film]) v.click(button, () => this.tapped(), 0.1)
  }

  setShowByState() {
    const { node, row, act, film } = this
    const state = stateOf(row)
    node.show(ground(node.height, state === 'using'))
    this.portrait.part('#lock').active = !teachers.checkGetTeacherById(row.id)
    node.part('#medal').active = state === 'medal'
    act.active = state !== 'video'
    film.active = state === 'video'
    setLabel(state === 'video' ? film : act, buttonWords(state, row))
    act.part('#label').x = state === 'medal' ? 26 : 0
    if (state !== 'video') colourButton(act, colours[state])
  }

  /** Taller cards have larger portraits. */
  private lay(height: number) {
    const { portrait } = this
    const size = Math.min(1.4, (height - HEIGHT + FIELD) / FIELD)
    portrait.scale = size
    portrait.x = 22 + (FIELD * size - WIDTH) / 2
    this.node.part('#name').x = portrait.x + (FIELD * size) / 2 + 25
    this.setShowByState()
  }

  private tapped() {
    switch (stateOf(this.row)) {
      case 'use':
        return this.choose()
      case 'classHour':
        return this.v.showTipsUI(`完成${this.row.unlockNum}课时后解锁该皮肤`)
      case 'video':
        return this.watchVideo()
      case 'medal':
        return this.buy()
      case 'upgrade':
        return this.win()
    }
  }

  private watchVideo() {
    const { id, unlockNum } = this.row
    if (this.video.warnIfAdPending()) return
    this.video.watch(() => {
      teachers.addWaitGetTeacherInfoById(id, 1)
      if (!teachers.checkGetTeacherById(id)) tellVideosLeft(this.v, unlockNum - videosWatched(id))
      this.setShowByState()
    })
  }

  private buy() {
    if (pay({ medals: this.row.unlockNum })) this.win()
    else this.v.showTipsUI('奖章不足，可通过教室上课获得')
  }

  private win() {
    teachers.addTeacherToGetList(this.row.id)
    this.choose()
  }

  private choose() {
    const { id, lv = -1 } = this.row
    teachers.setCurTeacherInfo(id, lv)
    gameEvents.emit(MyConstans.msg.changeUseTeacher, id)
  }
}
