/** A new student or teacher steps forward: won already, or to be won with rewarded videos. */
import { buttons, SOFT_INK } from '../art/palette.ts'
import { artOfFigure, pupilFigure, teacherFigure, useFigure } from '../art/people/skeleton.ts'
import { prizeGlitter, prizeLight } from '../art/people/sparks.ts'
import { area, text } from '../art/scene.ts'
import { button, dim, panel, ribbon, roundButton, setLabel } from '../art/ui/index.ts'
import { Cfg, StudentData, TeacherData } from '../data/index.ts'
import { downloads, type Node } from '../engine/index.ts'
import { statsCtl } from '../framework/index.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'
import type { ViewMethods } from '../shell/uiPath.ts'
import { view } from '../shell/view.ts'
import { prefetchArt } from '../shell/waitForArt.ts'
import { offerDialog } from './offerDialog.ts'
import { videoButton } from './videoButton.ts'
import { tellVideosLeft } from './videoReward.ts'

export const FIGURE = { width: 230, height: 350 }
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()

/** Everything in which students and teachers differ. */
export const characters = {
  student: {
    table: Cfg.Student,
    title: '新同学',
    call: '同学',
    figures: Cfg.Student.filter({}).map(({ who }) => useFigure(pupilFigure(who), FIGURE.height)),
    loop: ['yes', 'stand'],
    effects: ['tx02', 'xx02'],
    isOwned: students.checkGetStudentById,
    progress: students.getWaitGetStudentListById,
    addVideo: students.addWaitGetStudentInfoById,
    give: students.addStudentToGetList,
    nextByVideo: students.getVideoNotGetStudentId,
    greeting: '让我加入你们吧！',
    reminder: '让我加入你们吧,仅此一次哦！',
    begun: '领取',
  },
  teacher: {
    table: Cfg.Teacher,
    title: '新老师',
    call: '老师',
    figures: Cfg.Teacher.filter({}).map(({ who }) => useFigure(teacherFigure(who), FIGURE.height)),
    loop: ['x_stand', 'x_yes'],
    effects: ['tx01', 'xx01'],
    isOwned: teachers.checkGetTeacherById,
    progress: teachers.getWaitGetTeacherListById,
    addVideo: teachers.addWaitGetTeacherInfoById,
    give: teachers.addTeacherToGetList,
    nextByVideo: teachers.getVideoNotGetTeacherId,
    greeting: '机不可失，时不再来！',
    reminder: '机不可失，失不再来！',
    begun: '领取 ',
  },
} as const
export type CharacterKind = keyof typeof characters

const TOP = 372
export const offerButton = { width: 380, height: 112, size: 46 }
export const OFFER_Y = -TOP + 118

/** Light, glitter and the figure, on a panel under a ribbon. */
export const characterScene = <const K>(title: string, colour: string, kids: K) => ({
  '#dim': dim(),
  nodeContent: panel(
    { y: -20, width: 620, height: 2 * TOP },
    {
      dragonEffect01: area(0, 132, 480, 480),
      figure: area(0, 132, FIGURE.width, FIGURE.height),
      dragonEffect02: area(0, 132, 420, 420),
      ribbon: ribbon(title, 0, TOP + 3, { width: 370, colour }),
      lbName: text('', 0, -86, 48, { outlineWidth: 0 }),
      lbDes: text('', 0, -146, 32, { colour: SOFT_INK, outlineWidth: 0 }),
      ...kids,
      btnClose: roundButton('close', 300, TOP - 10, { radius: 34 }),
    },
  ),
})

/** Prefetches the figure that a tap may show. */
export function expectCharacter(kind: CharacterKind, id: number) {
  const figure = characters[kind].figures[id - 1]
  if (figure) void prefetchArt(artOfFigure(figure), downloads.soon)
}

/** Plays the character's animations in turn. Does nothing if there is no such character. */
export function playCharacter(kind: CharacterKind, id: number, place: Node) {
  const { figures, loop } = characters[kind]
  const figure = figures[id - 1]
  if (!figure) return
  loadSkeleton(place, figure).then(character => {
    const play = (step: number) => character?.play(loop[step % 2]!, 1, () => play(step + 1))
    play(0)
  })
}

export function showCharacter(kind: CharacterKind, id: number, n: Record<'figure' | 'dragonEffect01' | 'dragonEffect02', Node>) {
  const { effects } = characters[kind]
  loadSkeleton(n.dragonEffect01, prizeLight[kind]).then(light => light?.play(effects[0], 1))
  loadSkeleton(n.dragonEffect02, prizeGlitter[kind]).then(glitter => glitter?.play(effects[1]))
  playCharacter(kind, id, n.figure)
}

export const newCharacter = (kind: CharacterKind) => {
  const is = characters[kind]
  return view(
    `main_${kind === 'student' ? 'getStudentView' : 'getTeacherView'}`,
    characterScene(is.title, kind === 'student' ? buttons.go : buttons.ribbon, {
      btnVideo: videoButton('', 0, OFFER_Y, offerButton),
      btnOk: button('领取奖励', 0, OFFER_Y, offerButton),
      btnCongratulation: button('恭喜获得', 0, OFFER_Y, offerButton),
    }),
    (v, n) => {
      let id = -1
      let isByChapter = false
      let isWon = false
      const { video, btnClick_close, cheer } = offerDialog(v, n)
      for (const node of [n.btnOk, n.btnCongratulation]) v.click(node, btnClick_close)

      const videosSeen = (character = id) => is.progress(character)?.unlockNum
      function showOffer() {
        const isOwned = is.isOwned(id)
        const seen = videosSeen()
        n.btnVideo.active = !isOwned
        n.btnOk.active = isOwned && !isWon
        n.btnCongratulation.active = isOwned && isWon
        if (isOwned) {
          if (isWon) n.lbDes.text = ''
          return
        }
        n.lbDes.text = seen === undefined || isByChapter ? is.greeting : is.reminder
        const count = `${seen === undefined ? '领取 0' : is.begun + seen}/${is.table.get(id)!.unlockNum}`
        setLabel(n.btnVideo, isByChapter ? '马上解锁' : count)
      }

      v.click(n.btnVideo, function btnClick_video() {
        // The player may have won this character in another browser tab.
        if (is.isOwned(id)) return showOffer()
        const offered = id
        const book = isByChapter ? is.give : (character: number) => is.addVideo(character, 1)
        video.watch(
          () => {
            book(offered)
            const { name, unlockNum } = is.table.get(offered)!
            if (is.isOwned(offered)) v.showTipsUI(`恭喜获得${name}${is.call}`)
            else tellVideosLeft(v, unlockNum - (videosSeen(offered) ?? 0))
          },
          () => {
            if (!is.isOwned(id)) return showOffer()
            n.lbDes.text = ''
            cheer(n.figure)
          },
        )
        statsCtl.sendMsg('rewarde_btn035')
      })

      return {
        /** `byChapter`: a chapter offers the character for one video. `congratulation`: he was just won, on another screen. */
        initData(character: number, byChapter = false, congratulation = false) {
          const row = is.table.get(character)
          if (!row) return
          id = character
          isByChapter = byChapter
          isWon = congratulation
          n.lbName.text = `${row.name} ${is.call}`
          showCharacter(kind, id, n)
          showOffer()
        },
      } satisfies ViewMethods['main/main_getStudentView']
    },
  )
}
