/** A head teacher's card. Its button shows whether she is in use, owned, or how to win her; a tap chooses or wins her. */
import { INK } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { box, group, pic, picture, text } from '../../art/scene.ts'
import { button, card, colourButton, padlock, setLabel } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, GameData, MyConstans, pay, TeacherData } from '../../data/index.ts'
import type { Node, NodeOptions, Spec } from '../../engine/index.ts'
import { whenResized } from '../../engine/ui/column.ts'
import { lockButton } from '../../engine/ui/controls.ts'
import { gameEvents } from '../../framework/index.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { tellVideosLeft, type VideoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'

type Row = NonNullable<ReturnType<typeof Cfg.Teacher.get>>

const WIDTH = 682
const HEIGHT = 212
const FACE = 150
/** Seconds for which buying is locked after the list has opened, against an accidental second tap. */
const THOUGHT = 1.2
const fields = ['#c8ecd3', '#ffd4de', '#d5d3f5']
const faces = Cfg.Teacher.filter({}).map(({ who }) => picture(headArt(who, 'smile'), FACE))
const FIELD = 166
/** The teacher in use has a green frame. */
const ground = (height: number, isInUse: boolean) =>
  card({ width: WIDTH, height }, {}, isInUse ? { fill: '#fff3c4', line: '#2fa35a', lineWidth: 8 } : {}).look

export const teacherCard = (i: number, options: NodeOptions): Spec => ({
  ...card(
    { width: WIDTH, height: HEIGHT },
    {
      '#portrait': group(0, 0, {
        '#field': box(0, 0, FIELD, FIELD, { fill: fields[i % fields.length]!, line: INK, lineWidth: 3, round: 22 }),
        '#face': { ...pic('graduation-cap', 0, 0, FACE), look: faces[i]! },
        '#lock': padlock(70, 62, 56),
      }),
      '#name': text('', 0, 0, 44, { anchor: [0, 0.5], outlineWidth: 0 }),
      '#act': button('使用', 198, 0, { width: 226, height: 92, size: 36 }),
      '#video': videoButton('', 198, 0, { width: 226, height: 92, size: 34 }),
      '#medal': pic('sports-medal', 116, 4, 56),
    },
  ),
  options,
})

const state = { using: 1, use: 2, classHour: 3, video: 4, medal: 5, upgrade: 6 } as const
type State = (typeof state)[keyof typeof state]

/** Returns a function that refreshes the card. */
export function followTeacher(v: baseComponent, node: Node, row: Row, video: VideoGuard) {
  const { id, name, lv = -1, unlockKind, unlockNum } = row
  const teachers = TeacherData.GetInstance()
  const game = GameData.GetInstance()
  const child = (path: string) => node.find(path)!
  const [act, film, medal, portrait, lock] = ['#act', '#video', '#medal', '#portrait', '#portrait/#lock'].map(child) as [
    Node,
    Node,
    Node,
    Node,
    Node,
  ]
  child('#name').text = name
  /** Taller cards have larger portraits. */
  whenResized(node, height => {
    const size = Math.min(1.4, (height - HEIGHT + FIELD) / FIELD)
    portrait.scale = size
    portrait.x = 22 + (FIELD * size - WIDTH) / 2
    child('#name').x = portrait.x + (FIELD * size) / 2 + 25
    setShowByState()
  })
  followVideoIcon(v, film)
  const seen = () => teachers.getWaitGetTeacherListById(id)?.unlockNum ?? 0

  function stateOf(): State {
    if (teachers.checkGetTeacherById(id)) return teachers.getCurTeacherInfo().id === id ? state.using : state.use
    const isReached =
      unlockKind === 1 ? ClassroomData.GetInstance().getClassHourCount() >= unlockNum : unlockKind === 2 && seen() >= unlockNum
    if (isReached) return state.upgrade
    return unlockKind === 1 ? state.classHour : unlockKind === 2 ? state.video : state.medal
  }
  const words: Record<State, () => string> = {
    [state.using]: () => '使用中',
    [state.use]: () => '使用',
    [state.classHour]: () => `完成${unlockNum}课时`,
    [state.video]: () => `领取${seen()}/${unlockNum}`,
    [state.medal]: () => `${game.getMedalCount()}/${unlockNum}`,
    [state.upgrade]: () => '升级',
  }
  const colours = {
    [state.using]: '#9ed8ae',
    [state.use]: 'go',
    [state.classHour]: 'back',
    [state.medal]: 'hint',
    [state.upgrade]: 'go',
  } as const

  function setShowByState() {
    const now = stateOf()
    node.show(ground(node.height, now === state.using))
    lock.active = !teachers.checkGetTeacherById(id)
    film.active = now === state.video
    act.active = now !== state.video
    medal.active = now === state.medal
    setLabel(now === state.video ? film : act, words[now]())
    act.child('#label')!.x = now === state.medal ? 26 : 0
    if (now !== state.video) colourButton(act, colours[now])
  }

  function choose() {
    teachers.setCurTeacherInfo(id, lv)
    gameEvents.emit(MyConstans.msg.changeUseTeacher, id)
  }
  const actions: Record<State, () => void> = {
    [state.using]() {},
    [state.use]: choose,
    [state.classHour]: () => v.showTipsUI(`完成${unlockNum}课时后解锁该皮肤`),
    [state.video]() {
      if (video.warnIfAdPending()) return
      video.watch(() => {
        teachers.addWaitGetTeacherInfoById(id, 1)
        if (!teachers.checkGetTeacherById(id)) tellVideosLeft(v, unlockNum - seen())
        setShowByState()
      })
    },
    [state.medal]() {
      if (!pay({ medals: unlockNum })) {
        v.showTipsUI('奖章不足，可通过教室上课获得')
        return
      }
      teachers.addTeacherToGetList(id)
      choose()
    },
    [state.upgrade]() {
      teachers.addTeacherToGetList(id)
      choose()
    },
  }
  // The list opens under the finger: a second tap must not buy a teacher.
  v.onShow(() => {
    if (stateOf() === state.medal) for (const one of [node, act]) lockButton(one, THOUGHT)
  })
  for (const one of [node, act, film]) v.click(one, () => actions[stateOf()](), 0.1)
  return setShowByState
}
